/*
 * Takes production orders from draft to completion or withdrawal. Drafts and submitted orders
 * share `save`, which fills in materials, writes the order and lays down its nodes anew; `submit`
 * adds the checks, the company's switches and the call to the listeners. The later steps only
 * change the state, and most of them first have `orders.mustBe` check where the order stands. The
 * `serve` calls at the end tie all this to requests and the rights they need.
 */
import { orderMaterials } from '@/areas/goods/editor/orderMaterials'
import {
  deleteProduceOrderDraft,
  finishProduceOrder,
  renewProduceOrder,
  revokeProduceOrder,
  saveProduceOrderDraft,
  submitProduceOrder,
} from '@/areas/production/record/orderSaving.api'
import { PRODUCE_TYPE, type OrderTime } from '@/areas/production/record/produceOrder'
import type { ConvertedOrder, ProduceOrderSave } from '@/areas/production/record/produceOrderSave'
import { accMul } from '@/common/decimals'
import { ORDER_STATUS, PROCESS_FEE_AUDIT_STATE } from '@/common/states/productionStates'
import { revoke } from '../books/Book'
import { switches } from '../companyConfig'
import { revokeDebtsOf } from '../finance/debts'
import { revokeStoreInsOf } from '../finished/storeIns'
import { styleNodes } from '../goods/nodes'
import { materialLinks } from '../goods/records'
import { skus } from '../goods/styles'
import { inOrder, keepNodes } from '../nodes/lists'
import { outwardsOf, revokeSending } from '../outsource/outwards'
import { refuse, serve } from '../serve'
import { orderNodes, orders, type StoredOrder } from './orders'
import { revokeReports } from './reports'

const { DRAFT, WAITPROCESS, PROCESSING, COMPLETE, WITHDRAW, WAITACCEPT, REJECTACCEPT } = ORDER_STATUS

/**
 * A missing time becomes an empty string, which `Number` turns into 0 where `save` needs a number
 * for `businessTime`.
 */
export const timeOf = (time: OrderTime | undefined) => (time ? new Date(time).getTime() : '')

type Needs = Pick<ProduceOrderSave, 'orderGoodsList'> &
  Partial<Pick<ProduceOrderSave, 'materialList' | 'produceOrderGoodsMaterialList'>>

/**
 * An order that does not say what it needs goes by its style. What is not said of a material stays as it was, such as
 * prices that the user may not see.
 */
export function withMaterials(needs: Needs, goodsId: number, ordersSn = '') {
  const usual = orderMaterials(materialLinks(goodsId), needs.orderGoodsList)
  // A list that is given replaces the usual one as a whole, even when it is empty. To fall back on
  // the style, the key has to be left out.
  const { materialList, produceOrderGoodsMaterialList } = { ...usual, ...needs }
  // This reads the order as last stored, so it has to run before `orders.save` writes the new
  // content.
  const before = orders.where({ ordersSn }).flatMap(({ content }) => content.materialList)
  // Later entries win in a Map: what the order held before goes over what the style says of the
  // same SKU.
  const known = new Map([...usual.materialList, ...before].map(line => [line.materialSkuId, line]))
  return {
    materialList: materialList.map(line => {
      // The known amount is dropped, as it belonged to the old quantity. If a line goes from 10 to
      // 20 pieces at a known price of 3 and brings no amount, it gets 60, not the former 30.
      const whole = { ...known.get(line.materialSkuId), amount: undefined, ...line }
      return { ...whole, amount: whole.amount ?? accMul(whole.number, whole.price) }
    }),
    produceOrderGoodsMaterialList: produceOrderGoodsMaterialList.map(link => {
      // Only the prices are filled in here, and those the link brings itself go over them.
      const { price, purchasePrice } = known.get(link.materialSkuId) ?? {}
      return { price, purchasePrice, ...link }
    }),
  }
}

/** Only some ways of production have these: a draft that is to be made in another way loses them. */
const OF_TYPE = {
  supplierId: undefined,
  purchasePrice: undefined,
  departmentId: undefined,
  managerId: undefined,
}

/** As the entry saves: a new order, or the draft whose number it holds; gives its number. */
function save(whole: ConvertedOrder, state: number) {
  const { order, ...content } = whole
  const [draft] = orders.where({ ordersSn: order.ordersSn ?? '' })
  // A draft made from a request or plan keeps that tie when the entry does not send it again.
  const { requestOrdersSn, producePlanOrdersSnList } = { ...draft?.content, ...content }
  // The first line decides the style of the whole order.
  const goodsId = skus.get(content.orderGoodsList[0]?.skuId).goodsId
  // The order of the spreads matters: `OF_TYPE` clears, the body then sets what it has, and the
  // converted times replace those of the body.
  const { ordersSn } = orders.save('SC', state, {
    ...OF_TYPE,
    ...order,
    content: {
      ...content,
      requestOrdersSn,
      producePlanOrdersSnList,
      ...withMaterials(whole, goodsId, order.ordersSn),
    },
    goodsId,
    deliveryTime: timeOf(order.deliveryTime),
    contractTime: timeOf(order.contractTime),
    payTime: timeOf(order.payTime),
    businessTime: Number(timeOf(order.businessTime)),
  })
  // The nodes of an earlier save go and those of the style come in, so changes to a draft's nodes
  // do not outlast the next save.
  for (const { id } of orderNodes.where({ ordersSn })) orderNodes.delete(id)
  keepNodes(orderNodes, { ordersSn, state: 1 }, inOrder(styleNodes.where({ goodsId })))
  return ordersSn
}

/** Plans and requests hear of the orders that are made of them. */
const listeners: ((order: StoredOrder) => void)[] = []
export const onOrder = (listener: (order: StoredOrder) => void) => void listeners.push(listener)

export function submit(body: ConvertedOrder) {
  // One line with a quantity is enough: 0, 0 and 5 pass. It is checked before anything is written.
  if (!body.orderGoodsList.some(({ number }) => number > 0)) refuse('请填写生产数量')
  const isOutsourced = body.order.type === PRODUCE_TYPE.OUTSOURCED
  const { factoryAffirmProduce, processFeeAudit } = switches()
  // Only an outsourced order waits for the factory, and only while the switch is on.
  const ordersSn = save(body, isOutsourced && factoryAffirmProduce ? WAITACCEPT : WAITPROCESS)
  if (isOutsourced && processFeeAudit)
    orders.change(ordersSn, { feeState: PROCESS_FEE_AUDIT_STATE.WAIT_SUBMIT })
  // Comes last and reads the order again, so that listeners also see the `feeState` set just
  // above. Drafts never get here.
  listeners.forEach(listener => listener(orders.bySn(ordersSn)))
  return ordersSn
}

export const saveDraft = (body: ConvertedOrder) => save(body, DRAFT)

/** The first cut or report brings an order into production. */
export function begin(ordersSn: string) {
  // In any other state nothing happens, so a second cut changes nothing and a completed order is
  // not reopened.
  if (orders.bySn(ordersSn).state === WAITPROCESS) orders.change(ordersSn, { state: PROCESSING })
}

export function finish(ordersSn: string) {
  // An order may be finished without ever having begun.
  orders.mustBe(ordersSn, WAITPROCESS, PROCESSING)
  orders.change(ordersSn, { state: COMPLETE })
}

export function revokeOrder(ordersSn: string) {
  // Of the states named above, only drafts and orders already withdrawn are left out; drafts are
  // deleted instead.
  orders.mustBe(ordersSn, WAITPROCESS, PROCESSING, COMPLETE, WAITACCEPT, REJECTACCEPT)
  // What hangs on the order is revoked before the order itself. If one of these steps throws, the
  // order has not yet been marked as withdrawn.
  for (const sent of outwardsOf(ordersSn)) revokeSending(sent.ordersSn)
  revokeStoreInsOf(ordersSn)
  revokeDebtsOf(ordersSn)
  revoke(ordersSn)
  revokeReports(ordersSn)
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
    // Goes back to PROCESSING even if the order was finished straight from WAITPROCESS.
    orders.mustBe(query.ordersSn, COMPLETE)
    orders.change(query.ordersSn, { state: PROCESSING })
  },
  { right: 'produceOrderSubmit' },
)
serve(deleteProduceOrderDraft, ({ query }) => orders.deleteDraft(query.ordersSn), {
  right: 'produceOrderDeleteDraft',
})
