/*
 * Gives the order form its defaults and saves what it sends. Three endpoints only read: the
 * choices of the user's last order, the type last used for a style and a suggested batch number.
 * Drafts and submitted orders then share one loop and differ in the save function and the right.
 */
import {
  getLastProduceOrder,
  getUsualOrderType,
  suggestBatchNumber,
} from '@/areas/production/record/orderDefaults.api'
import { saveProduceOrderDrafts, submitProduceOrders } from '@/areas/production/record/orderSaving.api'
import { userId } from '../company'
import { switches } from '../companyConfig'
import { styles } from '../goods/styles'
import { saveEach } from '../saveEach'
import { serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { orders } from './orders'
import { orderTypes } from './orderTypes'
import { saveDraft, submit } from './saving'

serve(getLastProduceOrder, () => {
  // The last match stands for the latest order; a user without orders gets null.
  const last = orders.where({ handlerId: userId() }).at(-1)
  if (!last) return null
  const { type, storehouseId, materialStorehouseId } = last
  return {
    type,
    storehouseId,
    storehouseName: storehouses.find(storehouseId)?.name,
    materialStorehouseId,
    materialStorehouseName: storehouses.find(materialStorehouseId)?.name,
  }
})

serve(getUsualOrderType, ({ query }) => {
  const [usual] = orderTypes.all()
  // Falls back to the first type if the style has no order yet or the type of its last order is no
  // longer found.
  const type = orderTypes.find(orders.where({ goodsId: Number(query.goodsId) }).at(-1)?.orderType) ?? usual
  return type ? { orderType: type.id, oderTypeName: type.name } : null
})

serve(suggestBatchNumber, ({ body: { goodsId } }) => {
  const { prefix, length } = switches().produceBatchSnGenerate
  const begin = goodsId ? `${styles.get(goodsId).goodsSn}-` : prefix
  // Counts the batch numbers that begin alike: with two under A12- and a length of 3, the
  // suggestion is A12-003.
  const taken = orders.all().filter(({ produceBatchSn }) => produceBatchSn?.startsWith(begin)).length
  return { produceBatchSn: `${begin}${String(taken + 1).padStart(length, '0')}` }
})

// Each order of the list is saved on its own through saveEach and answers with its new ordersSn
// and the batch number it was sent with.
for (const [endpoint, save, right] of [
  [saveProduceOrderDrafts, saveDraft, 'produceOrderDraft'],
  [submitProduceOrders, submit, 'produceOrderSubmit'],
] as const)
  serve(
    endpoint,
    ({ body }) =>
      saveEach(body.produceOrderSaveList, whole => ({
        ordersSn: save(whole),
        ordersBatchSn: whole.order.produceBatchSn,
      })),
    { right },
  )
