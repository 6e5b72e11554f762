import { showFailToast } from 'vant'
import { queryGoodsListForOrder, selectGoodsSkuList, type Goods, type GoodsSku } from '@/areas/goods'
import { SCANNED } from '@/api/orNothing'
import { scanCode } from '@/platform/scanner'

/** Reads the label of a SKU, or that of a whole style; nothing when there is none, which the user is told. */
export async function scanGoods(
  storehouseId: number,
  noun: string,
): Promise<{ sku: GoodsSku; goods?: undefined } | { sku?: undefined; goods: Goods } | undefined> {
  const code = await scanCode('扫码失败')
  if (!code) return undefined
  const one = { query: { page: 1, limit: 20 }, hideLoading: true, ...SCANNED }
  const [skus, styles] = await Promise.all([
    selectGoodsSkuList({ body: { skuBarCode: code, storehouseId }, ...one }),
    queryGoodsListForOrder({ body: { barCode: code, storehouseId }, ...one }),
  ])
  const [sku] = skus.data.list
  if (sku) return { sku }
  const [goods] = styles.data.list
  if (goods) return { goods }
  showFailToast(`找不到${code}的${noun}`)
  return undefined
}
