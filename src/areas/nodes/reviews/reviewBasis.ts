import { orNothing } from '@/api/orNothing'
import type { Verdict } from '@/kit/audit/audit'
import { NODE_CORE, REPORT_TYPE } from '../record/workProcessNode'
import {
  listReportNumber,
  queryReportReviewList,
  type AuditedReport,
  type ReportedNumbers,
} from '../report/progressReports.api'

/** What an auditor sees before he decides. */
export interface ReviewBasis {
  /** What was said of the report the last time. */
  last?: Verdict
  /** How much is cut so far; of cutting nodes alone. */
  numbers?: ReportedNumbers[]
}

export async function loadReviewBasis(report: AuditedReport): Promise<ReviewBasis> {
  const { reportId, reportIds, workProcessId, core, reportType } = report
  const isCut = core === NODE_CORE.CUTTING && reportType !== REPORT_TYPE.PERCENT
  const [reviews, numbers] = await Promise.all([
    orNothing(queryReportReviewList, { body: { reportId } }),
    isCut ? orNothing(listReportNumber, { body: { reportIds, workProcessId } }) : undefined,
  ])
  const [last] = reviews ?? []
  return {
    last: last && {
      agreed: last.state === 0,
      remark: last.remark ?? '',
      attachments: last.auditAttachmentList ?? [],
    },
    numbers: numbers?.list,
  }
}
