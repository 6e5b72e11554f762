import { command, endpoint, listEndpoint } from '@/api/endpoint'
import { QUIET } from '@/api/orNothing'
import type { AttachmentRecord } from '@/common/attachments'
import type { ProduceReport, ReportReview, WorkProcessReportRequest } from './progressReport'

/** All reports on a node, whoever made them. */
export const queryProduceReportList = listEndpoint<ProduceReport, { workProcessId: number }>(
  'order/produce/queryProduceReportList',
)
export const saveProgressReport = command<WorkProcessReportRequest>(
  'order/produce/workProcessReportForMultiUser',
)
/** The same, for pieces that go on to a factory. */
export const queryWorkProcessReportList = listEndpoint<ProduceReport, void, { workProcessId: number }>(
  'order/produce/queryWorkProcessReportList',
)

interface ById {
  reportId: number
}

export const deleteReport = command<void, ById>('order/produce/reportDelete')
export const deleteReportGroup = command<void, { reportGroupId: number }>(
  'order/produce/reportDeleteForMultiUser',
)
/** Of a bundle that was scanned on a node which counts whole quantities. */
export const deleteScannedReport = command<void, ById>('order/workTicket/deleteWorkProcessReportById')

/** 1 once wages were settled on the report, which then stays as it is. */
export const checkReportIsSettle = endpoint<number, void, ById>('order/produce/checkReportIsSettle', {
  always: QUIET,
})

export const queryReportReviewList = listEndpoint<ReportReview, ById>('order/produce/queryReportReviewList')

/** How the pieces of one colour and size stand with an audit. */
export interface ReportedNumbers {
  colorName: string
  sizeName: string
  orderNumber: number
  reportedNumber: number
  waitAuditNumber: number
  finishAuditNumber: number
  failAuditNumber: number
  reportNumber: number
}
export const listReportNumber = endpoint<
  { list: ReportedNumbers[] },
  { reportIds: number[]; workProcessId: number }
>('order/produce/listReportNumber', { always: { hideLoading: true } })

/** The report that is audited, as its node's page knows it. */
export interface AuditedReport {
  reportId: number
  /** All of its group. */
  reportIds: number[]
  handlerId: number
  ordersSn: string
  workProcessId: number
  core?: number
  reportType?: number
}
export const reviewReport = command<
  AuditedReport & { state: number; remark: string; auditAttachmentList: AttachmentRecord[] }
>('order/produce/reportReview')
