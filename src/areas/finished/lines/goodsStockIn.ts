import { listGoodsStored } from '../records/records.api'

/** What the warehouse holds of these SKUs, by their ids. */
export async function goodsStockIn(storehouseId: number, skuIds: number[]) {
  if (!storehouseId || !skuIds.length) return new Map<number, number>()
  const { data } = await listGoodsStored({ body: { skuIds, storehouseId } })
  return new Map(data.map(({ skuId, number }) => [skuId, number]))
}
