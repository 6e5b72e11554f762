import {
  getLastProduceOrder,
  getUsualOrderType,
  suggestBatchNumber,
} from '@/areas/production/record/orderDefaults.api'
import { saveProduceOrderDrafts, submitProduceOrders } from '@/areas/production/record/orderSaving.api'
import type { BatchSaveMessage } from '@/areas/production/record/produceOrderSave'
import { allOrNothing, userId } from '../company'
import { switches } from '../companyConfig'
import { styles } from '../goods/styles'
import { Refusal, serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { orders } from './orders'
import { orderTypes } from './orderTypes'
import { saveDraft, submit } from './saving'

serve(getLastProduceOrder, () => {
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
  const type = orderTypes.find(orders.where({ goodsId: Number(query.goodsId) }).at(-1)?.orderType) ?? usual
  return type ? { orderType: type.id, oderTypeName: type.name } : null
})

serve(suggestBatchNumber, ({ body: { goodsId } }) => {
  const { prefix, length } = switches().produceBatchSnGenerate
  const begin = goodsId ? `${styles.get(goodsId).goodsSn}-` : prefix
  const taken = orders.all().filter(({ produceBatchSn }) => produceBatchSn?.startsWith(begin)).length
  return { produceBatchSn: `${begin}${String(taken + 1).padStart(length, '0')}` }
})

/** Each order of a batch is saved or refused on its own. */
for (const [endpoint, save, right] of [
  [saveProduceOrderDrafts, saveDraft, 'produceOrderDraft'],
  [submitProduceOrders, submit, 'produceOrderSubmit'],
] as const)
  serve(
    endpoint,
    async ({ body }) => {
      const messages: BatchSaveMessage[] = []
      for (const order of body.produceOrderSaveList) {
        try {
          const ordersSn = await allOrNothing(() => save(order))
          messages.push({ state: 1, ordersSn, ordersBatchSn: order.order.produceBatchSn })
        } catch (error) {
          if (!(error instanceof Refusal)) throw error
          messages.push({ state: 0, message: error.message })
        }
      }
      return { messages }
    },
    { right },
  )
