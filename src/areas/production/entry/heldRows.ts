import { named } from '@/common/lists'

/** What the pickers of an order show, where a document holds only ids and names. */
export const heldStyle = (line: { goodsId: number; goodsName?: string; goodsSn?: string }) => ({
  id: line.goodsId,
  name: line.goodsName ?? '',
  goodsSn: line.goodsSn,
})
export function heldStore(order: {
  storehouseId?: number
  storehouseName?: string
  storehouseType?: number
}) {
  const row = named(order.storehouseId, order.storehouseName)
  return row && { ...row, type: order.storehouseType }
}
