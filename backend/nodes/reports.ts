/*
 * Shows, saves and deletes the reports of progress on a node. Saving by hand never changes a
 * stored report's figures in place: the old one is withdrawn and a new one kept, which takes over
 * the ties to its ticket. Deletions of one report or of a group meet in removeReports, which also
 * sees to the node's audit and the log.
 */
import { getWorkProcessInfo } from '@/areas/nodes/detail/nodeDetail.api'
import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import {
  REPORT_AUDIT,
  REPORT_WAY,
  type ProduceReport,
  type ReportSave,
  type WorkProcessReportRequest,
} from '@/areas/nodes/report/progressReport'
import {
  checkReportIsSettle,
  deleteReport as deleteOne,
  deleteReportGroup,
  deleteScannedReport,
  queryProduceReportList,
  queryWorkProcessReportList,
  saveProgressReport,
} from '@/areas/nodes/report/progressReports.api'
import { toFileRecords } from '@/common/attachments'
import { accSum } from '@/common/decimals'
import { OPERATE_TYPE } from '@/common/states/operateTypes'
import { writeLog } from '../books/log'
import { staffName } from '../organisation/staff'
import { outwardsOfNode } from '../outsource/nodeFigures'
import { outwardRow } from '../outsource/rows'
import { deleteReported } from '../outsource/recoveries'
import { checkExcess, named } from '../production/excess'
import { orderNodes } from '../production/orders'
import { auditorsOf, settleAudit } from '../production/reportAudit'
import {
  deleteReport,
  isSettled,
  keepReport,
  reports,
  setNodeState,
  type Progress,
  type StoredReport,
} from '../production/reports'
import { refuse, serve } from '../serve'
import { reviewsOf } from './reviews'

export const reportRow = (report: StoredReport): ProduceReport => ({
  ...report,
  reportGoodsList: report.reportGoodsList.map(named),
  businessUser: staffName(report.businessUid),
  handler: staffName(report.handlerId),
  reportAuditList: reviewsOf(report.id),
})

/** A bundle that was scanned where SKUs do not count stands alone, with its own colour and size. */
serve(getWorkProcessInfo, ({ query }) => {
  const node = orderNodes.get(query.workProcessId)
  const made = reports.where({ workProcessId: node.id })
  // Both conditions count: a scanned report on a node that reports by SKU stays in the ordinary
  // list.
  const isBundle = ({ type }: StoredReport) =>
    type === REPORT_WAY.SCANNED && node.reportType === REPORT_TYPE.WHOLE
  return {
    produceOrder: { ordersSn: node.ordersSn },
    outWardOrderList: outwardsOfNode(node).map(outwardRow),
    reportRecordList: made.filter(report => !isBundle(report)).map(reportRow),
    reportByTotalTicketReportList: made.filter(isBundle).map(report => ({
      ...named(report.reportGoodsList[0] ?? { skuId: 0, number: 0 }),
      ...reportRow(report),
    })),
    auditorIds: auditorsOf(node),
  }
})

// The body itself is the filter, so its fields have to be named like those of a stored report.
serve(queryProduceReportList, ({ body }) => reports.where(body).map(reportRow))
serve(queryWorkProcessReportList, ({ query }) =>
  // What nobody has to audit has passed.
  reports
    .where({ workProcessId: Number(query.workProcessId) })
    .map(report => ({ ...reportRow(report), auditState: report.auditState || REPORT_AUDIT.PASSED })),
)

/** What one person reports by hand. */
function progressOf(request: WorkProcessReportRequest, { report, reportGoodsList }: ReportSave): Progress {
  const { ordersSn, workProcessId, businessTime, remark } = request
  const lines = reportGoodsList.map(({ skuId, number }) => ({ skuId, number: Number(number) }))
  const whole = Number(report.totalReportNumber ?? 0)
  const isBySku = orderNodes.get(workProcessId).reportType === REPORT_TYPE.BY_SKU
  // Where SKUs count, the worker is credited with the sum of the lines and not with the total that
  // was sent: lines of 3 and 4 give 7.
  const number = isBySku ? accSum(lines.map(line => line.number)) : whole
  return {
    ordersSn,
    workProcessId,
    type: REPORT_WAY.BY_HAND,
    lines,
    totalReportNumber: whole,
    totalReportProgress: Number(report.totalReportProgress ?? 0),
    workers: [{ businessUid: Number(report.businessUid), number }],
    businessTime,
    remark,
    attachmentList: toFileRecords(request.attachmentList),
  }
}

/** Stored reports make room for those that replace them. */
function withdraw(id: number) {
  // Fetched before the deletion, because the caller still needs the ticket and the way of
  // reporting.
  const report = reports.get(id)
  // A report that has been decided on stays as it is; only one that is still waiting can be
  // replaced.
  if (report.auditState !== REPORT_AUDIT.WAITING) refuse('该汇报已审核，不能修改，请刷新后再试')
  deleteReport(id, true)
  return report
}

export function saveByHand(request: WorkProcessReportRequest) {
  const { workProcessId, workProcessState, reportSaves, delReportIds = [] } = request
  // Withdrawing comes before checkExcess, so the old reports are no longer stored beside those
  // that replace them. Of the removed ones, the first alone hands on its ticket.
  const [removed] = delReportIds.map(withdraw)
  // Keeps the places of reportSaves, with undefined for a new report, so that the index finds the
  // predecessor below.
  const edited = reportSaves.map(({ report }) => (report.id ? withdraw(report.id) : undefined))
  const progress = reportSaves.map(save => progressOf(request, save))
  // Whoever reports by hand has seen the warning.
  checkExcess(workProcessId, progress, true)
  const ids = progress.map((one, index) => {
    // A bundle stays that of its ticket: it would be open there, and earned once more.
    const { type, ticketId, ticketSn, bedNumber, bundleSn } = edited[index] ?? removed ?? one
    // The spread comes first and the ties to the ticket overrule it: a scanned report that is
    // edited by hand stays SCANNED, although progressOf has set BY_HAND.
    return keepReport({ ...one, type, ticketId, ticketSn, bedNumber, bundleSn }, edited[index])
  })
  // Reports saved together share the id of the first as their group: ids 7 and 8 both get groupId
  // 7. A single report gets no group here.
  if (ids.length > 1) for (const id of ids) reports.update(id, { groupId: ids[0] })
  // Done after the reports are kept, and skipped if the node is already in the wanted state.
  if (orderNodes.get(workProcessId).state !== workProcessState) setNodeState(workProcessId, workProcessState)
}

serve(saveProgressReport, ({ body }) => saveByHand(body), { right: 'workProcessReportSubmit' })

/** How the log calls the deletion of a report, by the way in which it came. */
const DELETION: Record<number, number> = {
  [REPORT_WAY.SCANNED]: OPERATE_TYPE.delWorkTicketReport,
  [REPORT_WAY.RECOVERED]: OPERATE_TYPE.delRecoveryReport,
}

/**
 * Takes a list, so that one report and a whole group go the same way, with a log entry for each
 * report.
 */
export function removeReports(found: readonly StoredReport[]) {
  for (const { id, ordersSn, workProcessId, type } of found) {
    // For a recovered report deleteReported is tried first, and if it answers true nothing more is
    // deleted here. Reports of other kinds never reach it.
    if (type !== REPORT_WAY.RECOVERED || !deleteReported(id)) deleteReport(id)
    // Runs once the report is gone, for the node that it was on.
    settleAudit(workProcessId)
    const { workProcessName } = orderNodes.get(workProcessId)
    writeLog(
      DELETION[type] ?? OPERATE_TYPE.delManualReport,
      `删除生产单${ordersSn}节点「${workProcessName}」的汇报记录`,
    )
  }
}

const right = { right: 'workProcessReportDelete' } as const
for (const one of [deleteOne, deleteScannedReport])
  serve(one, ({ query }) => removeReports([reports.get(query.reportId)]), right)
serve(
  deleteReportGroup,
  ({ query }) => removeReports(reports.where({ groupId: Number(query.reportGroupId) })),
  right,
)
// The answer is a number: 1 for settled, 0 for not.
serve(checkReportIsSettle, ({ query }) => Number(isSettled(reports.get(query.reportId))))
