/*
 * Looks up bundle tickets and credits workers with the pieces scanned on them. Reporting a number,
 * finishing one ticket, finishing many bundles and the automatic check-in all end in register,
 * which refuses more than is open, writes a progress report and may then close the process. How
 * much is open is reckoned afresh from the tickets and their registrations and kept nowhere, so a
 * correction or a withdrawal shows at once. Clearing, the lists of cuts and bundles, and the
 * lending of packages work on the same stored tickets.
 */
import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import { REPORT_WAY } from '@/areas/nodes/report/progressReport'
import {
  cancelLendPackage,
  clearTicketReports,
  finishBundles,
  finishTicket,
  lendPackage,
  lendPackageAllocation,
  queryCutBedList,
  queryRetainNumber,
  queryTicketGoodsList,
  reportOnTicket,
  scanTicketSn,
  scanTicketSnAutoCheckIn,
} from '@/areas/ticket'
import type { WorkTicketReport } from '@/areas/wage'
import { accDiv, accMul, accSum, roundToDecimals } from '@/common/decimals'
import { OPERATE_TYPE } from '@/common/states/operateTypes'
import type { Wage } from '../books/books'
import { writeLog } from '../books/log'
import { page, search } from '../collection'
import { userId } from '../company'
import { switches } from '../companyConfig'
import { shownNodes } from '../nodes/lists'
import { staffName } from '../organisation/staff'
import {
  isCutting,
  mayReport,
  NODE_FINISHED,
  nodesOf,
  orderNodes,
  type OrderNode,
} from '../production/orders'
import { deleteReport, reportIdOf, reportProgress, setNodeState, wagesOf } from '../production/reports'
import { waitingAt } from '../quality/repairs'
import { refuse, serve, Told } from '../serve'
import {
  cutReport,
  cutRow,
  cuts,
  cutWithOrder,
  findTicket,
  piecesOf,
  registered,
  registrations,
  ticketBy,
  ticketRow,
  tickets,
  ticketsOf,
  ticketsOfOrder,
  type StoredTicket,
} from './tickets'

const cutOf = ({ cutId }: StoredTicket) => cuts.get(cutId)

/** As lists of one ticket name people. */
const registrationRow = (wage: Wage): WorkTicketReport => ({
  ...wage,
  businessUser: staffName(wage.businessUid),
  handler: staffName(wage.handlerId),
})

/** Processes that count pieces. */
const processesOf = (ordersSn: string) =>
  nodesOf(ordersSn).filter(({ reportType }) => reportType !== REPORT_TYPE.PERCENT)

/** What of a report on the whole cut falls to one bundle. */
function sharesOf(ticket: StoredTicket, made: readonly Wage[]) {
  // A bundle of 20 in a cut reported with 60 and 40 pieces has a part of 20 / 100 = 0.2, so the
  // two workers show 12 and 8 on it. Shares are for display: nothing is stored.
  const part = accDiv(piecesOf(ticket), accSum(made.map(({ number }) => number)))
  return made.map(wage => ({ ...wage, number: roundToDecimals(accMul(wage.number, part), 2) }))
}

serve(scanTicketSn, ({ query, session }) => {
  const ticket = findTicket(query.ticketSn)
  if (!ticket) return {}
  const { ticketSn } = ticket
  const cut = cutOf(ticket)
  const workProcessList = shownNodes(processesOf(cut.produceOrdersSn), session).map(node => {
    // A report on the whole cut takes precedence, in line with registered, which then counts the
    // bundle as complete. Only without one are the ticket's own registrations listed.
    const whole = cutReport(ticket, node.id)
    const made = whole ? sharesOf(ticket, wagesOf(whole)) : registrations(ticketSn, node.id)
    const workTicketReportList = made.map(registrationRow)
    return {
      ...node,
      ticketReportNumber: registered(ticket, node.id),
      ticketTotalReportNumber: piecesOf(ticket),
      repairNoFinishNumber: waitingAt(ticketSn, node.id),
      workTicketReportList,
      ticketReportBusinessUser: workTicketReportList[0]?.businessUser,
      hasWorkProcessEditPermission: mayReport(node),
    }
  })
  // One entry can cover several registrations, so its number is listed once; registrations without
  // one drop out through the empty array.
  const made = workProcessList.flatMap(({ workTicketReportList }) => workTicketReportList)
  return {
    workTicket: { ...cutWithOrder(cut), workTicketGoodsList: [ticketRow(ticket)] },
    workProcessList,
    accountRecordBusinessSnList: [...new Set(made.flatMap(({ businessSn }) => businessSn ?? []))],
  }
})

/** Pieces that are still to be registered. */
const openOn = (ticket: StoredTicket, workProcessId: number) =>
  Math.max(0, piecesOf(ticket) - registered(ticket, workProcessId))

/** Closes a process once all tickets of the order are through it, if the company wants that. */
function closeIfOver({ id, ordersSn, state }: OrderNode) {
  const { autoFinishProcessByTicketOver, cutBedNoFinishNotEnd } = switches()
  if (!autoFinishProcessByTicketOver || state === NODE_FINISHED) return
  // While a cutting process is unfinished, more tickets may still join the order, so "all tickets
  // are through" would be premature. The switch decides whether that holds the closing back.
  const stillCuts = nodesOf(ordersSn).some(node => isCutting(node) && node.state !== NODE_FINISHED)
  if (cutBedNoFinishNotEnd && stillCuts) return
  // Every ticket of the order counts, whichever cut it belongs to: a single piece still open on
  // one of them keeps the process open.
  if (ticketsOfOrder(ordersSn).every(ticket => !openOn(ticket, id))) setNodeState(id, NODE_FINISHED)
}

/** Credits somebody with pieces of a bundle. */
export function register(ticketSn: string, workProcessId: number, number: number, businessUid: number) {
  const ticket = ticketBy(ticketSn)
  const left = openOn(ticket, workProcessId)
  // Zero also comes out where the whole cut was reported on this process, as that counts for each
  // of its tickets.
  if (!left) refuse('该扎菲票已登记完成')
  // With 15 of 20 pieces registered, 5 are left: 5 passes, 6 is refused and the message names the
  // 5.
  if (number <= 0 || number > left) refuse(`该扎菲票剩余可登记件数为${left}`)
  const { produceOrdersSn: ordersSn, bedNumber } = cutOf(ticket)
  // The whole number goes to one worker, so line and worker carry the same figure. A businessUid
  // of 0 or NaN, as Number gives for a missing query value, falls back to whoever is logged in.
  reportProgress({
    ordersSn,
    workProcessId,
    type: REPORT_WAY.SCANNED,
    lines: [{ skuId: ticket.skuId, number }],
    workers: [{ businessUid: businessUid || userId(), number }],
    ticketId: ticket.cutId,
    ticketSn: ticket.ticketSn,
    bedNumber,
    bundleSn: ticket.bundleSn,
    // Whoever scans cannot be asked.
    continueReport: true,
  })
  // Has to follow the report, because closeIfOver asks openOn again and must find the pieces just
  // registered.
  closeIfOver(orderNodes.get(workProcessId))
}

/**
 * Registers whatever is left. On a completed ticket that is 0, and register refuses it as done.
 */
const finish = (ticketSn: string, workProcessId: number, businessUid: number) =>
  register(ticketSn, workProcessId, openOn(ticketBy(ticketSn), workProcessId), businessUid)

const bundlesOfBed = ({ bedNumber, produceOrdersSn }: { bedNumber?: string; produceOrdersSn?: string }) =>
  cuts.where({ bedNumber: String(bedNumber), produceOrdersSn }).flatMap(({ id }) => ticketsOf(id))

const right = { right: 'scanTicketReport' } as const
serve(
  reportOnTicket,
  ({ body }) => register(body.ticketSn, body.workProcessId, Number(body.number), body.businessUid),
  right,
)
serve(
  finishTicket,
  ({ query }) => finish(query.ticketSn, Number(query.workProcessId), Number(query.businessUid)),
  right,
)
serve(
  finishBundles,
  ({ body }) => {
    const { workProcessId, businessUid, isSelectAllTicket, ticketIdList = [], ticketSnList } = body
    // Several cuts can bear the number of a bed: those that he is not at come last.
    const ofBed = isSelectAllTicket ? bundlesOfBed(body) : []
    // Order matters because a limited total is handed out from the front. Despite its name,
    // ticketIdList is matched against cut ids: with [7], bundles of cut 7 come before those of cut
    // 4, and within a cut the order stays.
    const chosen = isSelectAllTicket
      ? ofBed.toSorted(
          (a, b) => Number(ticketIdList.includes(b.cutId)) - Number(ticketIdList.includes(a.cutId)),
        )
      : ticketSnList.map(ticketBy)
    // Bundles that are through are dropped first, since register would refuse them and stop the
    // loop midway.
    const open = chosen.filter(one => openOn(one, workProcessId))
    if (!open.length) refuse('所选菲票已全部登记')
    // Without a total each open bundle is registered in full. With 30 for three bundles of 20,
    // they get 20, 10 and 0.
    let left = body.totalReportNumber ?? Infinity
    for (const ticket of open) {
      // Asked anew in each round, so a ticket that is listed twice has nothing open the second
      // time. A 0 is skipped because register refuses it.
      const number = Math.min(left, openOn(ticket, workProcessId))
      if (number) register(ticket.ticketSn, workProcessId, number, businessUid)
      left -= number
    }
  },
  { right: 'scanTicketReportForBunbles' },
)
serve(
  clearTicketReports,
  ({ body }) => {
    const workProcessId = Number(body.workProcessId)
    const { ticketSn, cutId } = ticketBy(body.ticketSn)
    // Goes by the ticket's number and the process, so registrations of the bundle on other
    // processes stay.
    const made = registrations(ticketSn, workProcessId)
    if (!made.length) refuse('没有可清除的扫菲登记')
    for (const wage of made) deleteReport(reportIdOf(wage))
    const { produceOrdersSn } = cuts.get(cutId)
    const { workProcessName } = orderNodes.get(workProcessId)
    writeLog(
      OPERATE_TYPE.clearWorkTicketRegist,
      `清除${produceOrdersSn} ${workProcessName} 菲票${ticketSn}的扫菲登记`,
      ticketSn,
    )
  },
  { right: 'deleteScanTicketReportScope' },
)

/**
 * The cast lets a handler return a message along with its data while its declared type stays that
 * of the data.
 */
const told = (message: string, data: { bundleSn: number; number: number } | null = null) =>
  new Told(message, data) as unknown as typeof data

serve(scanTicketSnAutoCheckIn, ({ query: { ticketSn, businessUid } }) => {
  const ticket = ticketBy(ticketSn)
  const worker = Number(businessUid) || userId()
  // A process without leaders belongs to nobody here and is passed over.
  const own = processesOf(cutOf(ticket).produceOrdersSn).filter(({ leaders = [] }) =>
    leaders.some(({ leaderId }) => leaderId === worker),
  )
  if (!own.length) refuse('该员工没有负责的工序，无法自动登记', 411)
  const open = own.filter(({ id }) => openOn(ticket, id))
  if (!open.length) return told('已登记，不用重复扫菲')
  // Others may have done a part of it.
  const number = Math.max(...open.map(({ id }) => openOn(ticket, id)))
  // Each process gets its own remainder: with 20 and 15 open, 20 and 15 are registered and the
  // answer names 20. That maximum has to be taken before this loop, which brings what is open down
  // to 0.
  for (const { id } of open) finish(ticket.ticketSn, id, worker)
  return told('登记成功', { bundleSn: ticket.bundleSn, number })
})

serve(queryCutBedList, ({ body, query }) =>
  page(search(cuts.all().map(cutRow).toReversed(), body.searchKey, 'bedNumber', 'goodsSn'), query),
)
serve(queryTicketGoodsList, ({ body: { id, bundleSn, workProcessId }, query }) => {
  // The bundle number matches in part: 1 finds 1, 10 and 21.
  const rows = ticketsOf(id)
    .filter(ticket => !bundleSn || String(ticket.bundleSn).includes(String(bundleSn)))
    .toSorted((a, b) => a.bundleSn - b.bundleSn)
  const { list, pager } = page(rows, query)
  return {
    pager,
    list: list.map(ticket => ({
      ...ticketRow(ticket),
      totalNumber: piecesOf(ticket),
      ...(workProcessId && { workProcessTicketReportNumber: registered(ticket, workProcessId) }),
    })),
  }
})
// What is open never goes below 0 for a bundle, so one adjusted to 18 after 20 were registered
// adds 20 to the reported and 0 to the rest.
serve(queryRetainNumber, ({ query: { workProcessId, bedNumber, produceOrdersSn } }) => {
  const bundles = bundlesOfBed({ bedNumber, produceOrdersSn })
  return {
    totalBundleNumber: bundles.length,
    reportedNumber: accSum(bundles.map(one => registered(one, Number(workProcessId)))),
    notReportedNumber: accSum(bundles.map(one => openOn(one, Number(workProcessId)))),
  }
})

/**
 * Left out, the user becomes undefined, which is what ticketRow reads as not lent.
 */
const take = (ticketSn: string, lendPackageUserId?: number) =>
  void tickets.update(ticketBy(ticketSn).id, { lendPackageUserId })
serve(lendPackage, ({ query }) => take(query.ticketSn, userId()), { right: 'scanTicketLendPackage' })
serve(cancelLendPackage, ({ query }) => take(query.ticketSn), { right: 'scanTicketLendPackage' })
serve(lendPackageAllocation, ({ query }) => take(query.ticketSn, Number(query.lendPackageUserId)), {
  right: 'scanTicketLendPackageAllocation',
})
