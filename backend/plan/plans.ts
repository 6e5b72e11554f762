/*
 * Keeps the plans and the record of how many pieces each production order took from each of them.
 * Submitting a plan tells the listeners about its request and raises a task. When a production
 * order is saved, the onOrder listener deals its pieces to the plans and settles their tasks. What
 * was cut, stored and sent out is not kept here: planLines works it out at each read from the
 * orders, sharing it out by the recorded numbers. The state PRODUCING is likewise worked out and
 * not stored.
 */
import type { PlanOrderQuery, PlanOrderSave } from '@/areas/plan/planOrders/planOrders.api'
import { PLAN_STATE } from '@/areas/plan/planOrders/planStates'
import type { AttachmentRecord } from '@/common/attachments'
import { accSub, accSum } from '@/common/decimals'
import { Book, type Entry } from '../books/Book'
import { Documents, type Document } from '../books/Documents'
import { lapseTasks, raiseTask, settleTasks, TASK_ITEM } from '../books/tasks'
import { between, fits, search } from '../collection'
import { goodsFacts } from '../goods/facts'
import { skusUsedBy } from '../goods/stock'
import { styles } from '../goods/styles'
import { staffName } from '../organisation/staff'
import { clients } from '../partner/clients'
import { suppliers } from '../partner/suppliers'
import { orders, type StoredOrder } from '../production/orders'
import { orderTypes } from '../production/orderTypes'
import { skuLines } from '../production/record'
import { onOrder, revokeOrder, timeOf } from '../production/saving'
import { refuse } from '../serve'
import { storehouses } from '../warehouses/storehouses'

const { DRAFT, WAITING, PRODUCING, FINISHED, REVOKED } = PLAN_STATE
/**
 * Tasks are raised, settled and lapsed under this number together with the plan's ordersSn; a
 * different one in any of these calls would leave the task open.
 */
const BUSINESS_TYPE = 19

type Header = Omit<PlanOrderSave['order'], 'ordersSn' | 'deliveryTime' | 'contractTime' | 'businessTime'>

export interface StoredPlan extends Document, Header {
  /**
   * Taken from the first line, and used for the name and picture in the header.
   */
  goodsId: number
  deliveryTime: number | ''
  contractTime: number | ''
  businessTime: number
  orderGoodsList: PlanOrderSave['orderGoodsList']
  attachmentList: AttachmentRecord[]
}
export const plans = new Documents<StoredPlan>('计划单')
// Counts plans in every state, drafts and revoked ones included.
skusUsedBy(id => plans.all().some(plan => plan.orderGoodsList.some(({ skuId }) => skuId === id)))

/** What a production order makes of a plan. */
interface Ordered extends Entry {
  planSn: string
  skuId: number
  number: number
}
/**
 * One row for each SKU and plan of a production order; sn is the number of the order.
 */
const ordered = new Book<Ordered>()
const isOrdered = (planSn: string) => ordered.rows({ planSn }).length > 0

/**
 * An order has several rows when it takes several SKUs from the plan, so its number is reduced to
 * one.
 */
export const produceOrdersOf = (planSn: string) => [...new Set(ordered.rows({ planSn }).map(({ sn }) => sn))]

/** Gives each so many pieces as it has room for, and the last one the rest. */
function deal(total: number, rooms: readonly number[]) {
  let left = total
  return rooms.map((room, index) => {
    // With rooms 5 and 15, a total of 22 gives 5 and 17, and a total of 3 gives 3 and 0. A
    // negative room counts as 0. The parts add up to the total unless there are no rooms, which
    // gives an empty list.
    const part = index === rooms.length - 1 ? left : Math.min(left, Math.max(0, room))
    left = accSub(left, part)
    return part
  })
}

const MADE = ['orderNumber', 'cutBedNumber', 'inNumber', 'outNumber'] as const
type Made = Record<(typeof MADE)[number], number>

/** What production has done about a SKU, over all these lines. */
export function madeOf(lines: readonly (Made & { skuId: number })[], skuId: number) {
  const own = lines.filter(line => line.skuId === skuId)
  return Object.fromEntries(MADE.map(field => [field, accSum(own.map(line => line[field]))])) as Made
}

/** The lines of a plan, each with what production has done about it. */
export function planLines({ ordersSn, orderGoodsList }: StoredPlan) {
  const made = produceOrdersOf(ordersSn).flatMap(sn => {
    const own = ordered.rows({ sn })
    return skuLines(orders.bySn(sn)).map(line => {
      // An order knows only its totals for a SKU, so they are dealt to the plans that share it. If
      // two plans took 5 and 17 and 20 pieces are cut, the first shows 5 and the second 15.
      const plansOfSku = own.filter(({ skuId }) => skuId === line.skuId)
      const place = plansOfSku.findIndex(({ planSn }) => planSn === ordersSn)
      const rooms = plansOfSku.map(({ number }) => number)
      // If this plan took none of the SKU, place is -1, nothing is found there and the share is 0.
      const share = (total: number) => deal(total, rooms)[place] ?? 0
      return {
        skuId: line.skuId,
        orderNumber: rooms[place] ?? 0,
        cutBedNumber: share(line.cutBedNumber),
        inNumber: share(line.storeInNumber),
        outNumber: share(line.outNumber),
      }
    })
  })
  // What is left to order stops at 0 when more was ordered than planned. onOrder uses this number
  // as the room of the plan.
  return orderGoodsList.map(({ skuId, number }) => {
    const done = madeOf(made, skuId)
    return {
      ...goodsFacts(skuId),
      ...done,
      ordersSn,
      number,
      suggestOrderNumber: Math.max(0, accSub(number, done.orderNumber)),
    }
  })
}

/** Names for what a plan or a request refers to by its id. */
export function planNames(header: Header & Pick<Document, 'handlerId' | 'lastHandlerId'>) {
  const storehouse = storehouses.find(header.storehouseId)
  return {
    orderTypeName: orderTypes.find(header.orderType)?.name,
    storehouseName: storehouse?.name,
    storehouseType: storehouse?.type,
    clientName: clients.find(header.clientId)?.clientName,
    handlerName: staffName(header.handlerId),
    lastHandlerName: staffName(header.lastHandlerId),
  }
}

export function planHeader(plan: StoredPlan) {
  // A plan with orders is still stored as WAITING and only shown as PRODUCING, so checks for
  // WAITING let it pass. Who revoked it and when are read from its last change, which holds as
  // long as a revoked plan is not changed again.
  const style = styles.get(plan.goodsId)
  const isRevoked = plan.state === REVOKED
  return {
    ...plan,
    orderGoodsList: undefined,
    attachmentList: undefined,
    ...planNames(plan),
    state: plan.state === WAITING && isOrdered(plan.ordersSn) ? PRODUCING : plan.state,
    storehouseId: plan.storehouseId ?? 0,
    goodsName: style.name,
    goodsSn: style.goodsSn,
    goodsImgUrl: style.goodsImgUrl,
    supplierName: suppliers.find(plan.supplierId)?.supplierName,
    destroyHandler: isRevoked ? staffName(plan.lastHandlerId) : undefined,
    destroyTime: isRevoked ? plan.updateTime : undefined,
  }
}

export function planRow(plan: StoredPlan) {
  const lines = planLines(plan)
  const sum = (field: 'number' | 'orderNumber' | 'cutBedNumber') => accSum(lines.map(line => line[field]))
  return {
    ...planHeader(plan),
    number: sum('number'),
    orderNumber: sum('orderNumber'),
    cutBedNumber: sum('cutBedNumber'),
  }
}

/** The newest first. */
export function findPlans({
  searchKey,
  stateList,
  remark = '',
  outerOrdersSn = '',
  ...query
}: PlanOrderQuery) {
  // The rows are built before they are filtered, because the shown state and the names exist only
  // there; a filter on the stored state would never find PRODUCING. Any query with an
  // outerOrdersSn comes back empty.
  const rows = plans.all().map(planRow).toReversed()
  return search(rows, searchKey, 'ordersSn', 'goodsName', 'goodsSn', 'remark').filter(
    row =>
      fits(row, query, 'ordersSn', 'state', 'orderType', 'storehouseId', 'clientId', 'handlerId') &&
      (!stateList || stateList.includes(row.state)) &&
      row.remark.includes(remark) &&
      !outerOrdersSn &&
      between(row.businessTime, query.businessTimeBegin, query.businessTimeEnd) &&
      between(Number(row.deliveryTime), query.deliveryTimeBegin, query.deliveryTimeEnd),
  )
}

function save({ order, orderGoodsList, attachmentList }: PlanOrderSave, state: number) {
  // A plan without lines has no goods and is refused, even as a draft.
  const [line] = orderGoodsList
  return plans.save('JH', state, {
    ...order,
    goodsId: line?.goodsId ?? refuse('请选择商品'),
    deliveryTime: timeOf(order.deliveryTime),
    contractTime: timeOf(order.contractTime),
    businessTime: Number(timeOf(order.businessTime)),
    orderGoodsList,
    attachmentList,
  })
}

/**
 * A draft may have quantities of 0; it tells no listener and raises no task.
 */
export const savePlan = (body: PlanOrderSave) => save(body, DRAFT)

/** The requests that wait for an answer get one with their first plan. */
const listeners: ((requestSn: string) => void)[] = []
export const onPlan = (listener: (requestSn: string) => void) => void listeners.push(listener)

export function submitPlan(body: PlanOrderSave) {
  // One line above 0 is enough, and the others may stay empty.
  if (!body.orderGoodsList.some(({ number }) => number > 0)) refuse('计划数量不能全部为空')
  const plan = save(body, WAITING)
  const { ordersSn, businessSn, handlerId } = plan
  // The plan is in the book by now, so a listener that looks up the plans of the request finds it.
  if (businessSn) listeners.forEach(listener => listener(businessSn))
  raiseTask({
    taskItem: TASK_ITEM.生产计划单,
    executorIds: [handlerId],
    source: { item: BUSINESS_TYPE, key: ordersSn },
  })
  return plan
}

export function finishPlan(ordersSn: string) {
  plans.mustBe(ordersSn, WAITING)
  plans.change(ordersSn, { state: FINISHED })
  settleTasks(BUSINESS_TYPE, ordersSn)
}

export function renewPlan(ordersSn: string) {
  // Orders made earlier still count, so the plan may show as PRODUCING at once.
  plans.mustBe(ordersSn, FINISHED)
  plans.change(ordersSn, { state: WAITING })
}

/** With the production orders that were made of it. */
export function revokePlan(ordersSn: string) {
  // Checked first, so that a refusal leaves the production orders alone. An order shared with
  // other plans is revoked whole, and those lose their pieces too.
  plans.mustBe(ordersSn, WAITING, FINISHED)
  produceOrdersOf(ordersSn).forEach(revokeOrder)
  plans.change(ordersSn, { state: REVOKED })
  lapseTasks(BUSINESS_TYPE, ordersSn)
}

/**
 * Stored times go back to dates here, since submitPlan takes a form and save turns them into
 * numbers again.
 */
const dateOf = (time: number | ''): Date | '' => (time ? new Date(time) : '')

/** An order straight from a request makes the plan between them, too. */
function planBetween({ content, ...order }: StoredOrder) {
  const { requestOrdersSn: businessSn, orderGoodsList } = content
  // An order with neither plan nor request belongs to no plan, and nothing is recorded for it.
  if (!businessSn) return []
  const { orderType, storehouseId, supplierId, clientId, remark = '' } = order
  const dates = {
    deliveryTime: dateOf(order.deliveryTime),
    contractTime: dateOf(order.contractTime),
    businessTime: dateOf(order.businessTime),
  }
  const header = { businessSn, orderType, storehouseId, supplierId, clientId, remark, ...dates }
  return [submitPlan({ order: header, orderGoodsList, attachmentList: [] }).ordersSn]
}

onOrder(order => {
  const planSns = order.content.producePlanOrdersSnList ?? planBetween(order)
  // All plans are checked and their lines read before any row is added, so the rooms are those
  // from before this order.
  const lines = planSns.map(sn => planLines(plans.mustBe(sn, WAITING)))
  for (const { skuId, number } of order.content.orderGoodsList) {
    // Only plans that have the SKU take part. If none has it, its pieces are not recorded.
    const holding = planSns.flatMap((planSn, index) => {
      const line = lines[index]?.find(own => own.skuId === skuId)
      return line ? [{ planSn, room: line.suggestOrderNumber }] : []
    })
    const parts = deal(
      number,
      holding.map(({ room }) => room),
    )
    // A plan whose part is 0 gets a row as well and so counts as ordered.
    for (const [index, { planSn }] of holding.entries())
      ordered.add({ sn: order.ordersSn, planSn, skuId, number: parts[index] ?? 0 })
  }
  // Also settles the task that planBetween has just raised through submitPlan.
  for (const planSn of planSns) settleTasks(BUSINESS_TYPE, planSn)
})
