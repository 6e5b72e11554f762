/*
 * Finds the piecework wages that a query is about, lists them with ticket facts and a total, and
 * takes unsettled ones back. Two filters do the finding: inScope starts from one order or business
 * key, while wagesFor goes over the whole book and also serves settling and paying. What they find
 * goes either to listed, which sorts, sums and pages it, or to clear, which passes over final
 * wages. Taking a wage back also changes the progress report that its workers share.
 */
import {
  clearRegistrations,
  clearRegistrationsByOrder,
  queryTicketReport,
  queryTicketReportByOrder,
  queryTicketReportByProduceSn,
  type RegistrationQuery,
  type WageQuery,
  type WorkTicketReport,
} from '@/areas/wage'
import { accSum } from '@/common/decimals'
import { OPERATE_TYPE } from '@/common/states/operateTypes'
import { writeLog } from '../books/log'
import { isFinal, wages, type Wage } from '../books/books'
import { between, newestFirst, page } from '../collection'
import { styles } from '../goods/styles'
import { staff, staffName, type StoredStaff } from '../organisation/staff'
import { named } from '../production/excess'
import { orders } from '../production/orders'
import { deleteReport, isReported, reportIdOf, reports } from '../production/reports'
import { refuse, serve } from '../serve'
import type { Session } from '../session'
import { findTicket } from '../ticket/tickets'

export const amountOf = (found: readonly Wage[]) => accSum(found.map(({ amount }) => amount))

/** What is hidden from somebody counts for him only once it is settled or paid. */
export const seenBy =
  ({ permissions }: Session) =>
  (wage: Wage) =>
    !wage.isHidePrice || permissions.includes('workProcessAllowLook') || isFinal(wage)

/** The order that a wage was earned on, with its style; whoever mends pieces of no order has earned it all the same. */
export function madeFor(produceOrdersSn: string) {
  const [order] = orders.where({ ordersSn: produceOrdersSn })
  const style = styles.find(order?.goodsId)
  return {
    produceBatchSn: order?.produceBatchSn,
    businessTime: order?.businessTime,
    goodsSn: style?.goodsSn,
    goodsName: style?.name,
  }
}

function row(wage: Wage): WorkTicketReport {
  const ticket = findTicket(wage.ticketSn)
  const { colorName, sizeName } = ticket ? named(ticket) : {}
  return {
    ...wage,
    bundleSn: ticket?.bundleSn,
    colorName,
    sizeName,
    handler: staffName(wage.businessUid),
    trueHandler: staffName(wage.handlerId),
  }
}

/**
 * The total is summed before paging, so it covers everything found and not just the page shown. It
 * leaves out the amounts that seenBy keeps from this session.
 */
const listed = (found: readonly Wage[], query: object, session: Session) => {
  const newest = found.toSorted(newestFirst)
  return page(newest.map(row), query, { totalAmount: amountOf(found.filter(seenBy(session))) })
}

function inScope(query: RegistrationQuery) {
  const { produceOrdersSn, businessBeginTime: from, businessEndTime: to, businessKey, bedNumber } = query
  // A business key takes the place of the order: when both are given, the order number is not
  // looked at. The conditions below only narrow this start, and one that is missing lets
  // everything through. A wage without a bed counts as bed '0', so bedNumber 0 finds it and
  // bedNumber 3 does not.
  const start = businessKey ? wages.rows({ businessKey }) : wages.rows({ produceOrdersSn })
  return start.filter(
    wage =>
      between(wage.businessTime, from, to) &&
      (query.userId === undefined || wage.businessUid === Number(query.userId)) &&
      (bedNumber === undefined || (wage.bedNumber ?? '0') === String(bedNumber)) &&
      (query.businessDtId === undefined || wage.businessDtId === query.businessDtId) &&
      (!query.workProcessNameList?.length || query.workProcessNameList.includes(wage.workProcessName)),
  )
}

/**
 * A missing or empty list sets no limit. Once there is a list, a missing id turns into NaN and
 * matches no real id, so a worker without a department drops out of a query by department.
 */
const isOneOf = (ids: readonly number[] | undefined, id?: number | '') =>
  !ids?.length || ids.includes(Number(id))

type Asked = WageQuery & { userId?: number }
/**
 * Takes the query first and the worker second, so that wagesFor and workersFor test people by the
 * same conditions.
 */
const isAsked =
  ({ userId, userState, userIds, departmentIdList, positionIdList }: Asked) =>
  (worker: StoredStaff) =>
    (userId === undefined || worker.id === Number(userId)) &&
    (userState === undefined || worker.status === userState) &&
    isOneOf(userIds, worker.id) &&
    isOneOf(departmentIdList, worker.departmentId) &&
    isOneOf(positionIdList, worker.positionId)

/** Registrations that a query of wages is about. */
export function wagesFor(query: Asked) {
  const { businessBeginTime: from, businessEndTime: to, workTicketVOList: chosen } = query
  const { settleState, workProcessNameList: names = [] } = query
  const isMeant = isAsked(query)
  // Chosen orders replace the time range: their wages count whenever they were earned, and an
  // entry without a bed takes in the whole order. A settleState of 1 sets no limit, just like a
  // missing one; 0 keeps unsettled wages, and 2 keeps settled ones, since Number(2 > 0) is 1.
  return wages
    .rows()
    .filter(
      wage =>
        (chosen?.length
          ? chosen.some(
              ({ produceOrdersSn, bedNumber }) =>
                produceOrdersSn === wage.produceOrdersSn && (!bedNumber || bedNumber === wage.bedNumber),
            )
          : between(wage.businessTime, from, to)) &&
        isMeant(staff.get(wage.businessUid)) &&
        (!names.length || names.includes(wage.workProcessName)) &&
        (settleState === undefined || settleState === 1 || wage.settleState === Number(settleState > 0)),
    )
}

/** Whose wages these are; in a month also of those who get something without any pieces. */
export function workersFor(query: WageQuery, pieces: readonly Wage[], inMonth: boolean) {
  // Staff without pieces join only when the query names no settle state and no process, as they
  // have no wage that could meet either. With pieces of 7, 7 and 9 and staff 9 and 12, the result
  // is 7, 9, 12.
  const hasAll = inMonth && query.settleState === undefined && !query.workProcessNameList?.length
  const others = hasAll ? staff.where({ status: query.userState ?? 1 }).filter(isAsked(query)) : []
  return [...new Set([...pieces.map(({ businessUid }) => businessUid), ...others.map(({ id }) => id)])]
}

serve(queryTicketReport, ({ body, query, session }) => {
  const found = wages.rows({ ticketSn: body.ticketSn, workProcessId: Number(body.workProcessId) })
  const { list, ...reply } = listed(found, query, session)
  // Here the worker is the user, and whoever entered it the handler.
  return {
    ...reply,
    list: list.map(one => ({ ...one, businessUser: one.handler, handler: one.trueHandler ?? '' })),
  }
})
serve(queryTicketReportByProduceSn, ({ body, query, session }) => listed(inScope(body), query, session))
serve(queryTicketReportByOrder, ({ body, query, session }) => listed(wagesFor(body), query, session))

/** Takes a wage back, with the progress that it stands for; who else has done a part of that keeps his own. */
function takeBack({ id, businessUid, ...wage }: Wage) {
  // The report is found without the wage's id and worker, because several workers can share one
  // report.
  const report = reports.find(reportIdOf(wage))
  if (!report) return
  const workers = report.workers.filter(worker => worker.businessUid !== businessUid)
  const [first] = workers
  if (!first) return deleteReport(report.id)
  // The report needs a worker of its own, so the first one left takes over: when 7 of workers 7
  // and 9 is taken back, 9 stays and becomes its businessUid.
  reports.update(report.id, { workers, businessUid: first.businessUid })
  wages.delete(id)
}

/** The unsettled ones go. */
function clear(found: readonly Wage[]) {
  const open = found.filter(wage => !isFinal(wage))
  if (!open.length) refuse('没有可清除的上报明细')
  // The list is complete before the first wage is taken back, so deletions on the way cannot upset
  // it.
  open.filter(isReported).forEach(takeBack)
  const orderSns = [...new Set(open.map(one => one.produceOrdersSn))]
  writeLog(OPERATE_TYPE.clearWorkTicketRegist, `清除${orderSns.join('、')}的扫菲登记`)
}
const right = { right: 'deleteScanTicketReportScope' } as const
serve(clearRegistrations, ({ body }) => clear(inScope(body)), right)
serve(clearRegistrationsByOrder, ({ body }) => clear(wagesFor(body)), right)
