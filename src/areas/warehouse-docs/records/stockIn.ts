import { selectMaterialStoredInfoList } from '@/areas/material'

/** What the warehouse holds of these SKUs, by their ids. */
export async function stockIn(storehouseId: number, materialSkuIds: number[]) {
  if (!storehouseId || !materialSkuIds.length) return new Map<number, number>()
  const body = { materialSkuIds, storehouseId }
  const { data } = await selectMaterialStoredInfoList({ body, hideLoading: true })
  return new Map(data.map(({ materialSkuId, number }) => [materialSkuId, number]))
}
