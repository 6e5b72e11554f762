import { editProduceOrder } from '@/areas/production/record/orderEdits.api'
import {
  deleteProduceOrderDraft,
  finishProduceOrder,
  renewProduceOrder,
  revokeProduceOrder,
  saveProduceOrderDraft,
  submitProduceOrder,
} from '@/areas/production/record/orderSaving.api'
import { PRODUCE_TYPE, type OrderTime } from '@/areas/production/record/produceOrder'
import type { ProduceOrderSave } from '@/areas/production/record/produceOrderSave'
import { ORDER_STATUS, PROCESS_FEE_AUDIT_STATE } from '@/common/states/productionStates'
import { revoke } from '../books/Book'
import { switches } from '../companyConfig'
import { styleNodes } from '../goods/nodes'
import { skus } from '../goods/styles'
import { inOrder, keepNodes } from '../nodes/lists'
import { refuse, serve } from '../serve'
import { noteFees } from './fees'
import { orderNodes, orders } from './orders'

const { DRAFT, WAITPROCESS, PROCESSING, COMPLETE, WITHDRAW, WAITACCEPT, REJECTACCEPT } = ORDER_STATUS

const timeOf = (time: OrderTime | undefined) => (time ? new Date(time).getTime() : '')

/** As the entry saves: a new order, or the draft whose number it holds; gives its number. */
function save({ order, ...content }: ProduceOrderSave, state: number) {
  const goodsId = skus.get(content.orderGoodsList[0]?.skuId).goodsId
  const { ordersSn } = orders.save('SC', state, {
    ...order,
    content,
    goodsId,
    deliveryTime: timeOf(order.deliveryTime),
    contractTime: timeOf(order.contractTime),
    payTime: timeOf(order.payTime),
    businessTime: Number(timeOf(order.businessTime)),
  })
  for (const { id } of orderNodes.where({ ordersSn })) orderNodes.delete(id)
  keepNodes(orderNodes, { ordersSn, state: 1 }, inOrder(styleNodes.where({ goodsId })))
  return ordersSn
}

export function submit(body: ProduceOrderSave) {
  if (!body.orderGoodsList.some(({ number }) => number > 0)) refuse('请填写生产数量')
  const isOutsourced = body.order.type === PRODUCE_TYPE.OUTSOURCED
  const { factoryAffirmProduce, processFeeAudit } = switches()
  const ordersSn = save(body, isOutsourced && factoryAffirmProduce ? WAITACCEPT : WAITPROCESS)
  if (isOutsourced && processFeeAudit)
    orders.change(ordersSn, { feeState: PROCESS_FEE_AUDIT_STATE.WAIT_SUBMIT })
  return ordersSn
}

export const saveDraft = (body: ProduceOrderSave) => save(body, DRAFT)

/** The first cut or report brings an order into production. */
export function begin(ordersSn: string) {
  if (orders.bySn(ordersSn).state === WAITPROCESS) orders.change(ordersSn, { state: PROCESSING })
}

export function finish(ordersSn: string) {
  orders.mustBe(ordersSn, WAITPROCESS, PROCESSING)
  orders.change(ordersSn, { state: COMPLETE })
}

export function revokeOrder(ordersSn: string) {
  orders.mustBe(ordersSn, WAITPROCESS, PROCESSING, WAITACCEPT, REJECTACCEPT)
  revoke(ordersSn)
  orders.change(ordersSn, { state: WITHDRAW, feeState: undefined })
}

const saved = (ordersSn: string) => ({ order: { ordersSn } })
serve(saveProduceOrderDraft, ({ body }) => saved(saveDraft(body)), { right: 'produceOrderDraft' })
serve(submitProduceOrder, ({ body }) => saved(submit(body)), { right: 'produceOrderSubmit' })
serve(finishProduceOrder, ({ query }) => void finish(query.ordersSn), { right: 'produceOrderSubmit' })
serve(revokeProduceOrder, ({ query }) => void revokeOrder(query.ordersSn), { right: 'produceOrderDestroy' })
serve(
  renewProduceOrder,
  ({ query }) => {
    orders.mustBe(query.ordersSn, COMPLETE)
    orders.change(query.ordersSn, { state: PROCESSING })
  },
  { right: 'produceOrderSubmit' },
)
serve(deleteProduceOrderDraft, ({ query }) => orders.delete(orders.mustBe(query.ordersSn, DRAFT).id), {
  right: 'produceOrderDeleteDraft',
})
serve(
  editProduceOrder,
  ({ body: { order, ...content } }) => {
    const { deliveryTime, contractTime, payTime, businessTime, ...fields } = order
    const times = Object.entries({ deliveryTime, contractTime, payTime, businessTime })
    const changed = times.filter(([, time]) => time !== undefined).map(([name, time]) => [name, timeOf(time)])
    orders.change(order.ordersSn, {
      ...fields,
      ...Object.fromEntries(changed),
      content: { ...orders.bySn(order.ordersSn).content, ...content },
    })
    if (content.processList) noteFees(order.ordersSn)
  },
  { right: 'produceOrderSubmit' },
)
