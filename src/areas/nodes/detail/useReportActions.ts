/*
 * Builds the list of actions for a report and holds the openings for its review, its log and its
 * history. Deleting goes through a check, a question, the request that fits the kind of report and
 * then a reload, while the other actions only open something or navigate. The node and its
 * auditors are passed as functions and read when needed, so what was loaded later counts too.
 */
import type { DocumentAction } from '@/kit/document/documentAction'
import { useDocumentEditor } from '@/kit/document/useDocumentEditor'
import { useOpening } from '@/kit/overlay/useOpening'
import { navigate } from '@/navigation/router'
import { useUserStore } from '@/store/user'
import type { OrderNode } from '../record/workProcessNode'
import { REPORT_TYPE } from '../record/workProcessNode'
import { REPORT_AUDIT, REPORT_WAY } from '../report/progressReport'
import {
  deleteReport,
  deleteReportGroup,
  deleteScannedReport,
  type AuditedReport,
} from '../report/progressReports.api'
import { areSettled } from '../reviews/settled'
import type { ReportRecord } from './reportRecords'

interface Page {
  node: () => OrderNode | undefined
  auditorIds: () => readonly number[]
  /** Shows the reports as they are now. */
  reload: () => Promise<unknown>
}

/** What can be done with a report on the page of its node, and what that opens. */
export function useReportActions({ node, auditorIds, reload }: Page) {
  const user = useUserStore()
  const review = useOpening<{ record: ReportRecord; report: AuditedReport }>()
  const log = useOpening<number>()
  const history = useOpening<number[]>()
  const { run } = useDocumentEditor({ load: reload })

  function openReview(record: ReportRecord) {
    const { id: reportId, reportIds, handlerId, ordersSn } = record
    const { id: workProcessId = 0, core, reportType } = node() ?? {}
    // For a group, reportId is that of the member that stands for it, while reportIds has those of
    // all members.
    const report = { reportId, reportIds, handlerId, ordersSn, workProcessId, core, reportType }
    review.open({ record, report })
  }

  const edit = ({ id: reportId, groupId, ordersSn }: ReportRecord) =>
    navigate('reportProgress', { params: { ordersSn, workProcessId: node()?.id, reportId, groupId } })

  async function remove({ id: reportId, reportIds, groupId, type, ticketId }: ReportRecord) {
    // A scanned bundle of a node that is reported as a whole skips the check on its reportIds, and
    // is deleted by a request of its own.
    const isBundle = type === REPORT_WAY.SCANNED && node()?.reportType === REPORT_TYPE.WHOLE
    if (!isBundle && (await areSettled(reportIds, () => history.open(reportIds)))) return
    const isRecovery = type === REPORT_WAY.RECOVERED && !ticketId
    await run({
      question: isRecovery ? '删除该汇报记录会同步删除外发回收记录' : '确定删除该记录吗？',
      confirmText: '删除',
      request: () => {
        // The group goes first: a merged record carries the id of one member, and a request by
        // that id would name this one alone.
        if (groupId) return deleteReportGroup({ query: { reportGroupId: groupId } })
        return (isBundle ? deleteScannedReport : deleteReport)({ query: { reportId } })
      },
      done: '删除成功',
      duration: 600,
      next: reload,
    })
  }

  function actionsFor(report: ReportRecord): DocumentAction[] {
    const { auditState, reportAuditList } = report
    // Passed without a single audit entry: such a report offers neither the log nor another
    // review, even to an auditor.
    const isPassedUnseen = auditState === REPORT_AUDIT.PASSED && !reportAuditList?.length
    const wasJudged = auditState === REPORT_AUDIT.PASSED || auditState === REPORT_AUDIT.REFUSED
    const isAuditor = auditorIds().includes(user.userLoginInfo.id ?? 0)
    return [
      { text: '删除', danger: true, rights: ['workProcessReportDelete'], act: () => remove(report) },
      ...(wasJudged && !isPassedUnseen ? [{ text: '审核记录', act: () => log.open(report.id) }] : []),
      ...(auditState === REPORT_AUDIT.WAITING
        ? [{ text: '编辑', rights: ['workProcessReportGet'] as const, act: () => edit(report) }]
        : []),
      ...(isAuditor && !isPassedUnseen ? [{ text: '审核', act: () => openReview(report) }] : []),
    ]
  }

  return { actionsFor, review, log, history }
}
