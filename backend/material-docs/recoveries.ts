/*
 * Moves material by recovery: a submitted order is checked against the outgoing warehouse, saved
 * and put into effect in one go, and its number is returned.
 */
import type { FactoryOrderSave } from '@/areas/material-docs'
import { SOURCE } from '@/areas/warehouse-docs'
import { SUBMITTED } from '../books/Documents'
import { linesOf, save, takeEffect } from './factoryOrders'
import { limitToStock, mustBeAvailable } from './stockLimits'

limitToStock(SOURCE.RECOVERY)

export function submitRecovery(body: FactoryOrderSave) {
  const { order, orderMaterialList } = body
  // Comes first, so that a shortage is refused before a document exists.
  mustBeAvailable(order.outStorehouseId, linesOf(orderMaterialList), '部分物料库存不足无法回料')
  const recovery = save(SOURCE.RECOVERY, SUBMITTED, body)
  takeEffect(recovery)
  return recovery.ordersSn
}
