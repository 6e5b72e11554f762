/*
 * Keeps production requests and works out how far each has got from the plans and orders made for
 * it. Waiting, rejected and revoked are stored; the states between them are derived at each read.
 * A new request raises a task for the followers of its styles, and planning, rejecting or revoking
 * it closes that task. The header and row builders add names and quantities, and the search
 * filters the finished rows.
 */
import { PLAN_STATE } from '@/areas/plan/planOrders/planStates'
import type { RequestOrderQuery } from '@/areas/plan/requests/requests.api'
import type { AttachmentRecord } from '@/common/attachments'
import { accSum } from '@/common/decimals'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { Documents, type Document } from '../books/Documents'
import { sumOf } from '../books/lines'
import { lapseTasks, raiseTask, settleTasks, TASK_ITEM } from '../books/tasks'
import { between, fits, search } from '../collection'
import { goodsFacts, styleNames } from '../goods/facts'
import { skusUsedBy } from '../goods/stock'
import { skus, styles } from '../goods/styles'
import { orders } from '../production/orders'
import { madeOf, onPlan, planLines, planNames, plans, produceOrdersOf } from './plans'

const WAITING = 2
/**
 * This and the next three are not written to a request here; stateOf returns them.
 */
const PLANNED = 3
const ORDERED = 4
const PRODUCING = 5
const FINISHED = 6
export const REJECTED = 7
export const REVOKED = 8
/**
 * Together with the request's number this identifies its task, so raising and closing have to use
 * the same value.
 */
const BUSINESS_TYPE = 17

export interface StoredRequest extends Document {
  businessItem: number
  businessKey: string
  orderType: number
  storehouseId: number
  clientId: number
  wishDeliveryTime: number
  businessTime: number
  remark: string
  lines: { skuId: number; number: number }[]
  rejection?: { rejectCause: string; attachments: AttachmentRecord[] }
}
export const requests = new Documents<StoredRequest>('请求单')
// A SKU counts as used while a request has a line for it, even if that request was rejected or
// revoked.
skusUsedBy(id => requests.all().some(({ lines }) => lines.some(({ skuId }) => skuId === id)))

/** Drafts and revoked plans answer nothing. */
export const plansOf = (businessSn: string) =>
  plans
    .where({ businessSn })
    .filter(({ state }) => state === PLAN_STATE.WAITING || state === PLAN_STATE.FINISHED)

/**
 * A request may have several plans and a plan several orders; the result is one flat list.
 */
export const ordersOf = (requestSn: string) =>
  plansOf(requestSn).flatMap(({ ordersSn }) => produceOrdersOf(ordersSn).map(sn => orders.bySn(sn)))

/** It follows from what was made of the request. */
function stateOf({ ordersSn, state }: StoredRequest) {
  // A rejected or revoked request keeps its state whatever plans exist.
  if (state !== WAITING) return state
  if (!plansOf(ordersSn).length) return WAITING
  const states = ordersOf(ordersSn).map(order => order.state)
  // Has to come before the next check: `every` is true for an empty list, so a plan without orders
  // would count as finished.
  if (!states.length) return PLANNED
  if (states.every(own => own === ORDER_STATUS.COMPLETE)) return FINISHED
  // One order complete and one processing give PRODUCING; one complete and another in neither of
  // these states give ORDERED.
  return states.includes(ORDER_STATUS.PROCESSING) ? PRODUCING : ORDERED
}

export function requestLines({ ordersSn, lines }: StoredRequest) {
  // The lines of all answering plans are pooled first, so madeOf can work out a SKU's figures
  // across them.
  const planned = plansOf(ordersSn).flatMap(planLines)
  return lines.map(({ skuId, number }) => {
    const { orderNumber, cutBedNumber, inNumber, outNumber } = madeOf(planned, skuId)
    return {
      ...goodsFacts(skuId),
      ordersSn,
      number,
      produceNumber: orderNumber,
      cutBedNumber,
      produceStoreInNumber: inNumber,
      produceStoreOutNumber: outNumber,
    }
  })
}

/**
 * The overrides must follow the spread: the derived state replaces the stored one, and the lines
 * and the rejection are blanked out of the header.
 */
export function requestHeader(request: StoredRequest) {
  return {
    ...request,
    ...planNames(request),
    state: stateOf(request),
    lines: undefined,
    rejection: undefined,
  }
}

function requestRow(request: StoredRequest) {
  const lines = requestLines(request)
  // Several SKUs can belong to one style, which should appear once in goodsList.
  const goodsIds = new Set(lines.map(({ goodsId }) => goodsId))
  return {
    ...requestHeader(request),
    sumRequestNumber: sumOf(lines),
    sumProduceOrderNumber: accSum(lines.map(({ produceNumber }) => produceNumber)),
    sumCutBedNumber: accSum(lines.map(({ cutBedNumber }) => cutBedNumber)),
    goodsList: [...goodsIds].map(id => {
      const { name: goodsName, goodsSn } = styles.get(id)
      return { goodsName, goodsSn }
    }),
    goodsNames: styleNames(lines.map(({ skuId }) => skuId)),
  }
}

/** The newest first. */
export function findRequests({ searchKey, remark = '', businessKey = '', ...query }: RequestOrderQuery) {
  // Every row is built before filtering, since the goods names and the derived state exist only
  // there. A filter on PLANNED therefore finds requests whose stored state is still WAITING.
  const rows = requests.all().map(requestRow).toReversed()
  return search(rows, searchKey, 'ordersSn', 'goodsNames', 'remark').filter(
    row =>
      fits(row, query, 'ordersSn', 'state', 'orderType', 'storehouseId', 'handlerId') &&
      row.remark.includes(remark) &&
      row.businessKey.includes(businessKey) &&
      between(row.businessTime, query.businessTimeBegin, query.businessTimeEnd) &&
      between(row.wishDeliveryTime, query.wishDeliveryTimeBegin, query.wishDeliveryTimeEnd),
  )
}

/** As a linked system sends it. */
export function ask(fields: Omit<StoredRequest, keyof Document>) {
  const { ordersSn } = requests.create('SCQQ', WAITING, fields)
  // SKUs of one style share its follower, and a style may have none; the Set and the filter below
  // see to both, so each person is named once.
  const followers = fields.lines.map(({ skuId }) => styles.get(skus.get(skuId).goodsId).followerId)
  raiseTask({
    taskItem: TASK_ITEM.生产请求单,
    executorIds: [...new Set(followers)].filter(id => id !== undefined),
    source: { item: BUSINESS_TYPE, key: ordersSn },
  })
  return ordersSn
}

/** Only what nobody has planned yet can be refused. */
export function end(
  ordersSn: string,
  state: typeof REJECTED | typeof REVOKED,
  rejection?: StoredRequest['rejection'],
) {
  // Tests the derived state, because a planned request is still stored as WAITING. The caller
  // learns from false that nothing was changed.
  if (stateOf(requests.bySn(ordersSn)) !== WAITING) return false
  requests.change(ordersSn, { state, rejection })
  // Rejecting settles the followers' task, while revoking makes it lapse.
  if (state === REJECTED) settleTasks(BUSINESS_TYPE, ordersSn)
  else lapseTasks(BUSINESS_TYPE, ordersSn)
  return true
}
// Planning writes nothing to the request itself; the task is settled here and stateOf picks up the
// plan at the next read.
onPlan(requestSn => settleTasks(BUSINESS_TYPE, requestSn))
