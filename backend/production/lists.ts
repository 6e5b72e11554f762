/*
 * Serves the order lists, the counts on their tabs and the single orders. Lists and counts both
 * start from found, which turns all orders into rows, filters them by the query and puts the
 * newest first. The counts then narrow those rows once more with the conditions of each tab, so a
 * tab shows what the list would hold under the same filters. Single orders bypass the rows and
 * come from orderRecord.
 */
import {
  countProduceOrders,
  getProduceOrder,
  getSeveralProduceOrders,
  getWholeProduceOrder,
  listProduceOrdersForChoose,
  needsMaterial,
  queryProduceOrderList,
  type OrderListQuery,
} from '@/areas/production/record/orders.api'
import { startOfDay } from '@/common/dates'
import { ORDER_STATUS, PROCESS_FEE_AUDIT_STATE } from '@/common/states/productionStates'
import { page } from '../collection'
import { customFields } from '../customFields'
import { styles } from '../goods/styles'
import { serve } from '../serve'
import type { Session } from '../session'
import { matching } from './matching'
import { orders } from './orders'
import { orderTypes } from './orderTypes'
import { orderRecord } from './record'
import { orderRow } from './rows'

const { WAITPROCESS, PROCESSING, WAITACCEPT, REJECTACCEPT } = ORDER_STATUS
const { WAIT_SUBMIT, WAIT_AUDIT, REJECT } = PROCESS_FEE_AUDIT_STATE

/** The newest first. */
const found = (query: OrderListQuery) =>
  matching(orders.all().map(orderRow), query).toSorted((a, b) => b.id - a.id)

for (const list of [queryProduceOrderList, listProduceOrdersForChoose])
  serve(list, ({ body, query }) => {
    // The remaining time is not sorted by itself; since now is the same for all rows, the delivery
    // time gives the same order.
    const sidx = query.sidx === 'remainDeliveryTime' ? 'deliveryTime' : query.sidx
    // These fields are added for sorting and display. stateSort is the negative id, so that
    // sorting it upwards brings the newest first.
    const rows = found(body).map(row => ({
      ...row,
      stateSort: -row.id,
      goodsBlandId: styles.get(row.goodsId).blandId,
    }))
    return page(rows, { ...query, sidx })
  })

/** The tabs that have a number of their own, each with what it asks for. */
function tabConditions(): Record<string, OrderListQuery> {
  // Orders being made or waiting to be made; tabs for late orders and for order types count just
  // these.
  const open = { stateList: [PROCESSING, WAITPROCESS] }
  // Late means due before today began, so an order due today is not late yet. The tabs at the end
  // depend on data: an order type with id 3 is counted as 3orderTypeOrderCount, and a custom
  // field, under its bare id, counts the orders whose current node bears its name.
  return {
    timeoutOrderCount: { ...open, timeOutDeliveryTime: startOfDay() },
    waitAcceptCount: { state: WAITACCEPT },
    rejectAcceptCount: { state: REJECTACCEPT },
    produceWaitOrderCount: { state: WAITPROCESS },
    produceInOrderCount: { state: PROCESSING },
    cutBedOrderCount: { isCutBed: 1 },
    waitCutBedOrderCount: { isCutBed: 0 },
    processFeeWaiSubmit: { processFeeAuditState: WAIT_SUBMIT },
    processFeeWaiAudit: { processFeeAuditState: WAIT_AUDIT },
    processFeeReject: { processFeeAuditState: REJECT },
    waitIssueCount: { isWaitIssue: 1 },
    ableIssueCount: { isAbleIssue: 1 },
    ...Object.fromEntries(
      orderTypes.all().map(({ id }) => [`${id}orderTypeOrderCount`, { ...open, orderType: id }]),
    ),
    ...Object.fromEntries(
      customFields
        .where({ configKey: 'produceOrderListTab' })
        .map(({ id, fieldName }) => [id, { currentWorkProcessName: fieldName }]),
    ),
  }
}

serve(countProduceOrders, ({ body }) => {
  // Filtered once for all tabs. A condition in the query also holds inside each tab, so asking for
  // one state leaves the tabs of other states at 0.
  const rows = found(body)
  return Object.fromEntries(
    Object.entries(tabConditions()).map(([name, conditions]) => [name, matching(rows, conditions).length]),
  )
})

/**
 * The session goes along because the record depends on who is asking.
 */
const record = (ordersSn: string, session: Session) => orderRecord(orders.bySn(ordersSn), session)
// Both endpoints give the same answer.
for (const get of [getWholeProduceOrder, getProduceOrder])
  serve(get, ({ query, session }) => record(query.ordersSn, session))
serve(getSeveralProduceOrders, ({ body, session }) => ({
  orderDetails: body.ordersSns.map(sn => record(sn, session)),
}))
serve(needsMaterial, ({ query }) => orders.bySn(query.ordersSn).content.materialList.length > 0)
