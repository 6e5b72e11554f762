import { accSub } from '@/common/decimals'
import { goodsRecords, goodsStock } from '../books/books'
import { sumOf } from '../books/lines'
import { hasSku, orders } from '../production/orders'
import { storehouses } from '../warehouses/storehouses'
import { skus } from './styles'

/** Without a warehouse: in all of the company's own; -1 stands for the stalls. */
export function stockOf(skuId: number, storehouseId = 0) {
  if (storehouseId > 0) return goodsStock.sum('number', { skuId, storehouseId })
  const type = storehouseId < 0 ? 2 : 1
  const held = goodsStock.rows({ skuId }).filter(entry => storehouses.get(entry.storehouseId).type === type)
  return sumOf(held)
}

/** What can still be promised, by SKU; ask once for a whole style. Of the stalls nothing is known but their stock. */
export function availableIn(storehouseId = 0) {
  if (storehouseId > 0) return goodsRecords.available(storehouseId)
  const available = goodsRecords.available()
  return (skuId: number) => accSub(available(skuId), stockOf(skuId, -1))
}

const uses: ((skuId: number) => boolean)[] = []
/** Other areas tell which SKUs stand in their documents: those cannot be deleted. */
export const skusUsedBy = (isUsed: (skuId: number) => boolean) => void uses.push(isUsed)

export const isSkuUsed = (skuId: number) =>
  goodsStock.rows({ skuId }).length > 0 ||
  orders.where({ goodsId: skus.find(skuId)?.goodsId }).some(order => hasSku(order, skuId)) ||
  uses.some(isUsed => isUsed(skuId))

storehouses.usedBy('商品库存', ({ id }) => goodsStock.rows({ storehouseId: id }).length > 0)
