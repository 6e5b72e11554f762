/*
 * Changes the piece count of one ticket, either as cut or as finished, and carries the change into
 * what was reported on it. `adjust` first refuses if wages are paid or settled, then corrects the
 * reports and the ticket, and finally writes a log entry with an adjustment that points to it. The
 * listing starts from the log and joins the adjustments back by `logId`.
 */
import { REPORT_WAY } from '@/areas/nodes/report/progressReport'
import { adjustTicketNumber, listTicketAdjustments, type TicketAdjustment } from '@/areas/ticket'
import { OPERATE_TYPE } from '@/common/states/operateTypes'
import type { Wage } from '../books/books'
import { log, writeLog } from '../books/log'
import { Collection, page } from '../collection'
import { staffName } from '../organisation/staff'
import { correctReport, reportIdOf, reports, wagesOf } from '../production/reports'
import { refuse, serve } from '../serve'
import { cuts, piecesOf, registered, registrations, ticketBy, tickets, type StoredTicket } from './tickets'

const CUT = 2

/**
 * Who and when are left out, because the log entry under `logId` has them.
 */
interface Adjustment extends Omit<TicketAdjustment, 'handlerName' | 'businessTime'> {
  logId: number
}
const adjustments = new Collection<Adjustment>('调整记录')

/** Pieces of a bundle that somebody has registered. */
function correct(wage: Wage, number: number) {
  const report = reports.get(reportIdOf(wage))
  const [line] = report.reportGoodsList
  if (line) correctReport(report, line, number)
}

/** Where the cut was reported with its tickets, the pieces that this one said. */
const cutReportOf = ({ cutId, skuId, number }: StoredTicket) =>
  reports
    .where({ ticketId: cutId, type: REPORT_WAY.WITH_TICKETS })
    .find(({ reportGoodsList }) =>
      reportGoodsList.some(line => line.skuId === skuId && line.number === number),
    )

export function adjust(ticketSn: string, type: number, number: number, remark?: string) {
  const ticket = ticketBy(ticketSn)
  const made = registrations(ticketSn)
  const cutReport = type === CUT ? cutReportOf(ticket) : undefined
  const earned = [...made, ...(cutReport ? wagesOf(cutReport) : [])]
  // This and the two checks below come before the first write, so a refusal changes nothing.
  if (earned.some(({ payState }) => payState)) refuse('该扎的扫菲记录已支付，无法修改')
  if (earned.some(({ settleState }) => settleState)) refuse('该扎的扫菲记录已结算，无法修改')
  if (type === CUT && !number) refuse('调整后数量不能为0')

  const before = type === CUT ? ticket.number : piecesOf(ticket)
  for (const workProcessId of new Set(made.map(wage => wage.workProcessId))) {
    const own = made.filter(wage => wage.workProcessId === workProcessId)
    const done = registered(ticket, workProcessId)
    // With a ticket of 20 cut down to 18, a process registered at 20 follows to 18 and one at 15
    // stays; cut down to 12, both drop to 12. A finished count moves only the processes that stood
    // at exactly the old count.
    const follows = type === CUT ? done === ticket.number || done > number : done === before
    let change = follows ? number - done : 0
    // Where several have shared a bundle, the last takes the difference; what he does not have, the one before him.
    for (const wage of own.toReversed()) {
      // Shares of 12 and 8 with a change of -10: the last drops to 0 and leaves -2, then the first
      // drops to 10.
      const left = Math.max(0, wage.number + change)
      change -= left - wage.number
      if (left !== wage.number) correct(wage, left)
    }
  }
  if (cutReport) correctReport(cutReport, { skuId: ticket.skuId, number: ticket.number }, number)
  // Without registrations this is undefined, and a new cut count then clears a finished count set
  // earlier.
  const done = made.length ? Math.min(number, piecesOf(ticket)) : undefined
  tickets.update(
    ticket.id,
    type === CUT
      ? { number, afterNumber: ticket.afterNumber === undefined ? undefined : done }
      : { afterNumber: number },
  )
  const { produceOrdersSn } = cuts.get(ticket.cutId)
  const [operation, what] =
    type === CUT ? (['adjustCutBedNum', '裁床数'] as const) : (['adjustGoodsNum', '成品数'] as const)
  writeLog(
    OPERATE_TYPE[operation],
    `${produceOrdersSn} ${ticketSn} ${what}由${before}调整为${number}`,
    ticketSn,
  )
  // Takes the newest log entry as its own, so nothing may write to the log between `writeLog` and
  // here.
  adjustments.insert({
    type,
    beforeNumber: before,
    afterNumber: number,
    remark,
    logId: log.all().at(-1)?.id ?? 0,
  })
}

serve(
  adjustTicketNumber,
  ({ body }) => adjust(body.ticketSn, Number(body.type), Number(body.number), body.remark),
  { right: 'adjustTicketNumber' },
)
serve(listTicketAdjustments, ({ body, query }) => {
  const rows = log
    .where({ tag: body.tag })
    .flatMap(({ id, handlerId, businessTime }) =>
      adjustments
        .where({ logId: id })
        .map(one => ({ ...one, handlerName: staffName(handlerId), businessTime })),
    )
  return page(rows.toReversed(), query)
})
