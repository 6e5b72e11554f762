import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import { REPORT_AUDIT, REPORT_WAY, type ProduceReport } from '@/areas/nodes/report/progressReport'
import { accAdd, accMul, accSub } from '@/common/decimals'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { revoke } from '../books/Book'
import { figures, isFinal, wages, type Wage } from '../books/books'
import { sumOf } from '../books/lines'
import { Collection } from '../collection'
import { now, userId } from '../company'
import { switches } from '../companyConfig'
import { refuse } from '../serve'
import { checkExcess } from './excess'
import { isCutting, mayReport, NODE_FINISHED, orderNodes, orders } from './orders'
import { askForAudit, firstAuditState } from './reportAudit'
import { begin, finish } from './saving'

/** Pieces of a SKU, or of a person. */
export interface Pieces {
  skuId: number
  number: number
}

type Details =
  | 'groupId'
  | 'totalReportNumber'
  | 'totalReportProgress'
  | 'ticketId'
  | 'bedNumber'
  | 'bundleSn'
  | 'outwardOrdersSn'
  | 'remark'
  | 'attachmentList'

/** What was done of a node, whichever way it is told. */
export interface Progress extends Partial<Pick<ProduceReport, Details>> {
  ordersSn: string
  workProcessId: number
  /** See `REPORT_WAY`. */
  type: number
  /** On a node that counts no SKUs their sum counts, unless `totalReportNumber` says otherwise. */
  lines: Pieces[]
  /** Who earns the wage of the node, and for how many pieces. */
  workers: { businessUid: number; number: number }[]
  ticketSn?: string
  businessTime?: number
}

export interface StoredReport extends Omit<Progress, 'lines'> {
  id: number
  reportGoodsList: Pieces[]
  /** Who did it, or most of it. */
  businessUid: number
  handlerId: number
  createTime: number
  businessTime: number
  auditState: number
}

export const reports = new Collection<StoredReport>('汇报记录')

const { WAITPROCESS, PROCESSING, COMPLETE } = ORDER_STATUS
/** As wages name where they come from. */
const ORIGINS: Record<number, { businessType: number; reportType: number }> = {
  [REPORT_WAY.SCANNED]: { businessType: 0, reportType: 0 },
  [REPORT_WAY.WITH_TICKETS]: { businessType: 1, reportType: 4 },
}
const BY_HAND = { businessType: 1, reportType: 0 }

const BOOKED_AS = 'report:'
const bookedAs = ({ id }: StoredReport) => `${BOOKED_AS}${id}`
/** Whether a wage stands for pieces that were reported; others charge for faults or pay for repairs. */
export const isReported = ({ sn }: { sn: string }) => sn.startsWith(BOOKED_AS)
/** The report whose pieces such a wage stands for. */
export const reportIdOf = ({ sn }: { sn: string }) => Number(sn.slice(BOOKED_AS.length))
export const wagesOf = (report: StoredReport) => wages.rows({ sn: bookedAs(report) })

/** Enters what a report that was not refused brings: pieces to the order, wages to the workers. */
function book(report: StoredReport) {
  const { ordersSn, workProcessId, businessTime, reportGoodsList, totalReportNumber } = report
  const node = orderNodes.get(workProcessId)
  const { workProcessName, price = 0, isHidePrice = 0 } = node
  const entry = { sn: bookedAs(report), businessTime }
  if (isCutting(node)) {
    const cut = totalReportNumber === undefined ? reportGoodsList : [{ number: totalReportNumber }]
    for (const pieces of cut)
      if (pieces.number) figures.add({ ...entry, ...pieces, ordersSn, field: 'cutBedNumber' })
  }
  for (const { businessUid, number } of report.workers) {
    if (!number) continue
    wages.credit({
      ...entry,
      ...(ORIGINS[report.type] ?? BY_HAND),
      produceOrdersSn: ordersSn,
      workProcessId,
      workProcessName,
      businessUid,
      handlerId: report.handlerId,
      ticketSn: report.ticketSn,
      bedNumber: report.bedNumber,
      number,
      price,
      isHidePrice,
    })
  }
}

/** Keeps a report that may pass; gives its id. One that replaces another has the id of that. */
export function keepReport({ lines, ...progress }: Progress, replaced?: StoredReport) {
  const { ordersSn, workProcessId, type, workers } = progress
  // Factories bring back what they have done also when an order is closed.
  orders.mustBe(ordersSn, WAITPROCESS, PROCESSING, ...(type === REPORT_WAY.RECOVERED ? [COMPLETE] : []))
  const node = orderNodes.get(workProcessId)
  const isOwnWork = type === REPORT_WAY.BY_HAND || type === REPORT_WAY.SCANNED
  if (isOwnWork && !mayReport(node)) refuse(`您不是「${node.workProcessName}」的负责人，不能汇报`)
  const isWhole = node.reportType === REPORT_TYPE.WHOLE
  const fields = {
    ...progress,
    totalReportNumber: isWhole ? (progress.totalReportNumber ?? sumOf(lines)) : undefined,
    reportGoodsList: lines,
    businessUid: workers[0]?.businessUid ?? userId(),
    handlerId: userId(),
    createTime: now(),
    businessTime: progress.businessTime ?? now(),
    auditState: firstAuditState(node, type),
  }
  const report = replaced ? reports.put({ ...fields, id: replaced.id }) : reports.insert(fields)
  book(report)
  begin(ordersSn)
  if (report.auditState === REPORT_AUDIT.WAITING) askForAudit(node)
  return report.id
}

/**
 * Somebody has done a part of a node. It is refused beyond the node's limit, unless that only warns and he goes on.
 * Pieces, wages and the state of the order follow; gives the id of the report.
 */
export function reportProgress({ continueReport, ...progress }: Progress & { continueReport?: boolean }) {
  checkExcess(progress.workProcessId, [progress], continueReport)
  return keepReport(progress)
}

/** Takes back pieces and wages; refused once these are settled. */
export const unbook = (report: StoredReport) => revoke(bookedAs(report))

export function deleteReport(id: number, isReplaced = false) {
  const report = reports.get(id)
  const { workProcessId } = report
  unbook(report)
  reports.delete(id)
  // What was finished has to be done again once nothing of it is left.
  const isFinished = orderNodes.find(workProcessId)?.state === NODE_FINISHED
  if (!isReplaced && isFinished && !reports.where({ workProcessId }).length)
    orderNodes.update(workProcessId, { state: 1 })
}

/** Takes a change off wages, or adds it: the last one's first, and what he does not have from the one before him. */
function recount(earned: readonly Wage[], change: number) {
  let left = change
  const counted = earned.toReversed().map(({ id, price, ...wage }) => {
    const number = Math.max(0, accAdd(wage.number, left))
    left = accSub(left, accSub(number, wage.number))
    return wages.update(id, { number, amount: accMul(number, price) })
  })
  return counted.toReversed()
}

/** A report said so many pieces of a SKU, and they were others: what it has brought to order and workers follows. */
export function correctReport(report: StoredReport, wrong: Pieces, number: number) {
  const isWrong = (line: Partial<Pieces>) => line.skuId === wrong.skuId && line.number === wrong.number
  const change = accSub(number, wrong.number)
  const at = report.reportGoodsList.findIndex(isWrong)
  const earned = recount(wagesOf(report), change)
  reports.update(report.id, {
    reportGoodsList: report.reportGoodsList.with(at, { ...wrong, number }),
    totalReportNumber: report.totalReportNumber && accAdd(report.totalReportNumber, change),
    workers: earned.map(({ businessUid, number }) => ({ businessUid, number })),
  })
  const booked = figures.rows({ sn: bookedAs(report) })
  const figure = booked.find(isWrong) ?? booked.find(({ skuId }) => skuId === undefined)
  if (figure) figures.update(figure.id, { number: accAdd(figure.number, change) })
}

/** Nobody pays for faults in pieces, or earns on their repair, once their reports were taken back. */
export function forgetFaults(of: Partial<Wage>) {
  for (const wage of wages.rows(of)) if (!isReported(wage) && !isFinal(wage)) wages.delete(wage.id)
}

/** With its order; what wages were settled on stays. */
export function revokeReports(ordersSn: string) {
  for (const report of reports.where({ ordersSn })) if (!isSettled(report)) deleteReport(report.id)
  forgetFaults({ produceOrdersSn: ordersSn })
}

export function judgeReport(id: number, auditState: number) {
  const wasRefused = reports.get(id).auditState === REPORT_AUDIT.REFUSED
  const isRefused = auditState === REPORT_AUDIT.REFUSED
  const judged = reports.update(id, { auditState })
  // What has counted already stays as it was registered, with its price.
  if (isRefused && !wasRefused) unbook(judged)
  if (wasRefused && !isRefused) book(judged)
}

export const isSettled = (report: StoredReport) => wagesOf(report).some(isFinal)

/** Opens or finishes a node; the order may end with its last one. */
export function setNodeState(id: number, state: number) {
  const { ordersSn } = orderNodes.update(id, { state })
  const isOver = orderNodes.where({ ordersSn }).every(node => node.state === NODE_FINISHED)
  const isRunning = orders.bySn(ordersSn).state === PROCESSING
  if (isOver && isRunning && switches().autoFinishProduceOrder) finish(ordersSn)
}
