import { hasRight } from '@/store/authority'
import type { Goods } from '../goodsLists.api'

/** What is in stock and in production, and the cost for those who may see it. */
export function stockFigures(goods: Pick<Goods, 'storedNumber' | 'produceNumber' | 'costPrice'>) {
  const figures: [caption: string, figure: number | string][] = [
    ['库存', goods.storedNumber ?? 0],
    ['生产中', goods.produceNumber ?? 0],
  ]
  if (hasRight('goodsCostPriceGet')) figures.push(['成本', `￥${goods.costPrice ?? 0}`])
  return figures
}
