/*
 * Carries piecework wages from open to settled to paid, and back when a settlement is cancelled.
 * Settling creates a document and stamps its number on the wages as settleSn; paying makes a
 * bookkeeping entry and stamps its number as businessSn. These two numbers are the only links, so
 * lists, states and cancelling all look wages up by them. The amount to pay is worked out by due
 * for a query or by dueOf for one settlement, and both the preview endpoints and pay add it up
 * with total.
 */
import type { NewBookkeeping } from '@/areas/finance'
import {
  cancelSettle,
  getSalaryTotalAmount,
  getSalaryTotalAmountByOrder,
  getSalaryTotalAmountByProduce,
  paySalaryByMonth,
  paySalaryByProduceOrder,
  paySalaryBySettleOrder,
  querySettleOrderList,
  settleByMonth,
  settleByOrder,
  type WageQuery,
} from '@/areas/wage'
import { formatTime } from '@/common/dates'
import { accSum } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import { OPERATE_TYPE } from '@/common/states/operateTypes'
import { wages, type Wage } from '../books/books'
import { Documents, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { writeLog } from '../books/log'
import { between, page } from '../collection'
import { revokeBooking, keepAccounts } from '../finance/bookkeeping'
import { staffName } from '../organisation/staff'
import { isReported, reportIdOf } from '../production/reports'
import { refuse, serve } from '../serve'
import { itemsOf } from './items'
import { amountOf, madeFor, wagesFor, workersFor } from './registrations'
import { salaryItems } from './salaryItems'

interface Settlement extends Document {
  settleScope: string
}
const settlements = new Documents<Settlement>('结算单')

export function settle(query: WageQuery) {
  const open = wagesFor(query).filter(({ settleState }) => !settleState)
  if (!open.length) refuse('没有需要结算的计件工资')
  const { businessBeginTime, businessEndTime, workTicketVOList: chosen } = query
  const days = [businessBeginTime, businessEndTime].map(time => formatTime(time, 'YYYY-MM-DD')).join(' 至 ')
  // The scope is the text shown in the list: the chosen order numbers, or the first and last day
  // when the query went by time.
  const settleScope = chosen?.length ? chosen.map(one => one.produceOrdersSn).join('、') : days
  // The document comes first because the wages need its number.
  const { ordersSn } = settlements.create('JS', SUBMITTED, { settleScope })
  for (const { id } of open) wages.update(id, { settleState: 1, settleSn: ordersSn })
  return ordersSn
}

/**
 * Gives 0 when nothing is paid, 1 when everything is and 2 when only a part is: of three wages,
 * one paid gives 2 and three paid give 1. Without wages it is 0.
 */
const stateOf = (own: readonly Wage[]) => {
  const paid = own.filter(({ payState }) => payState).length
  return paid ? (paid < own.length ? 2 : 1) : 0
}

export function cancel(ordersSn: string) {
  settlements.mustBe(ordersSn, SUBMITTED)
  const own = wages.rows({ settleSn: ordersSn })
  // One booking may have paid many of these wages, so the set revokes it once. This has to come
  // before the wages lose their settleSn, and the state check above comes before any change.
  for (const sn of new Set(own.flatMap(({ businessSn }) => businessSn ?? []))) revokeBooking(sn)
  for (const { id } of own) wages.update(id, { settleState: 0, settleSn: undefined })
  settlements.change(ordersSn, { state: REVOKED })
  writeLog(OPERATE_TYPE.cancelSettlementRecord, `取消结算${ordersSn}`)
}

/** What is to be paid: settled pieces, and what people get in the month beside them. */
function due({ payScopeList = [], ...query }: WageQuery, inMonth = false) {
  // Scope 1 asks for settled pieces not yet paid, scope 0 for salary items; with neither, nothing
  // is due. The workers are taken from all wages found and not from the payable pieces, so
  // somebody whose pieces are open or already paid still gets his items.
  const all = wagesFor(query)
  const pieces = payScopeList.includes(1) ? all.filter(one => one.settleState && !one.payState) : []
  const workers = payScopeList.includes(0) ? workersFor(query, all, inMonth) : []
  const items = workers
    .flatMap(id => itemsOf(id, query.month))
    .filter(item => item.id && !item.payState && item.amount)
  return { pieces, items }
}
/**
 * Has the shape that due returns, so total and pay take either. A settlement covers pieces only,
 * hence no items.
 */
const dueOf = (settleSn: string) => ({
  pieces: wages.rows({ settleSn }).filter(({ payState }) => !payState),
  items: [],
})
const total = ({ pieces, items }: ReturnType<typeof due>) =>
  accSum([amountOf(pieces), ...items.map(({ amount }) => amount)])

export function pay(wanted: ReturnType<typeof due>, record: NewBookkeeping) {
  if (!total(wanted)) refuse('没有需要支付的工资')
  // The sum is worked out anew at the moment of paying. If 300 was shown and a wage of 20 has been
  // paid meanwhile, 280 is due and the payment is refused before anything is booked.
  if (Number(record.outAmount) !== total(wanted)) refuse('应付工资已变动，请重新支付')
  const businessSn = keepAccounts(record)
  for (const { id } of wanted.pieces) wages.update(id, { payState: 1, businessSn })
  for (const { id } of wanted.items) if (id) salaryItems.update(id, { payState: 1, businessSn })
  return businessSn
}

const submit = { right: 'remunerationSettlementSubmit' } as const
for (const endpoint of [settleByMonth, settleByOrder])
  serve(endpoint, ({ body }) => ({ businessSn: settle(body) }), submit)
serve(cancelSettle, ({ query }) => cancel(query.ordersSn), submit)

// The month flag must agree with the one used for paySalaryByMonth below. Otherwise the amount
// shown would miss or add people without pieces, and pay would refuse it.
serve(getSalaryTotalAmount, ({ body }) => ({ totalAmount: total(due(body, true)) }))
serve(getSalaryTotalAmountByProduce, ({ body }) => ({ totalAmount: total(due(body)) }))
serve(getSalaryTotalAmountByOrder, ({ body }) => ({ totalAmount: total(dueOf(body.settleOrderSn)) }))
// The three ways of paying differ only in how they find what is due: a settleOrderSn in the query
// means one settlement, and anything else is a filter. The booking number is dropped from the
// reply.
for (const endpoint of [paySalaryByMonth, paySalaryByProduceOrder, paySalaryBySettleOrder])
  serve(
    endpoint,
    ({ body: { settlementQueryVO: query, accountRecordCompanyQueryVO: record } }) =>
      void pay(
        'settleOrderSn' in query ? dueOf(query.settleOrderSn) : due(query, endpoint === paySalaryByMonth),
        record,
      ),
    { right: 'accountRecordPay' },
  )

serve(querySettleOrderList, ({ body, query }) => {
  const { businessBeginTime, businessEndTime, workTicketReportId, reportIds = [], businessKey } = body
  const rows = settlements
    .where({ state: SUBMITTED })
    .filter(({ ordersSn, createTime }) => {
      // Looking for one wage replaces the time range, so its settlement is found whatever its
      // date. The other conditions hold as soon as one wage of the settlement meets them.
      const own = wages.rows({ settleSn: ordersSn })
      return (
        (workTicketReportId
          ? own.some(({ id }) => id === workTicketReportId)
          : between(createTime, businessBeginTime, businessEndTime)) &&
        (!reportIds.length || own.some(one => isReported(one) && reportIds.includes(reportIdOf(one)))) &&
        (!businessKey || own.some(one => one.businessKey === businessKey))
      )
    })
    .toReversed()
    .map(({ ordersSn, settleScope, createTime, handlerId }) => {
      const own = wages.rows({ settleSn: ordersSn })
      // Makes one line for each order and bed, whatever the number of wages. The first wage of a
      // group can speak for it, since order and bed are the key; its time is used only when the
      // order gives none.
      const lines = groupBy(own, one => `${one.produceOrdersSn}:${one.bedNumber ?? ''}`)
      return {
        settleOrderVO: {
          ordersSn,
          payState: stateOf(own),
          settleScope,
          amount: amountOf(own),
          businessTime: createTime,
        },
        handlerName: staffName(handlerId),
        settleOrderDtList: [...lines.values()].flatMap(([first]) => {
          if (!first) return []
          const { produceOrdersSn, bedNumber } = first
          const { goodsSn = '', produceBatchSn, businessTime = first.businessTime } = madeFor(produceOrdersSn)
          return { goodsSn, produceOrdersSn, produceBatchSn, bedNumber, businessTime }
        }),
      }
    })
  return page(rows, query)
})
