/*
 * Records the verdicts of auditors on progress reports and lists the piece counts that go with
 * them. A verdict runs through judge, which moves the report to its new state, keeps a review of
 * it and then settles the audit of its node. The review list reads those kept reviews back. The
 * counts are computed afresh from the stored reports on each request.
 */
import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import { REPORT_AUDIT } from '@/areas/nodes/report/progressReport'
import {
  listReportNumber,
  queryReportReviewList,
  reviewReport,
  type ReportedNumbers,
} from '@/areas/nodes/report/progressReports.api'
import { reportedBySku, reportedTotal } from '@/areas/nodes/report/reported'
import type { AttachmentRecord } from '@/common/attachments'
import { Collection } from '../collection'
import { now, userId } from '../company'
import { staffName } from '../organisation/staff'
import { named } from '../production/excess'
import { orderNodes, orders, sumNumber } from '../production/orders'
import { auditorsOf, settleAudit } from '../production/reportAudit'
import { judgeReport, reports, type StoredReport } from '../production/reports'
import { refuse, serve } from '../serve'

interface Review {
  id: number
  reportId: number
  /** 0 passed, 1 refused. */
  state: number
  remark: string
  auditAttachmentList: AttachmentRecord[]
  handlerId: number
  createTime: number
}

const reviews = new Collection<Review>('审核记录')

/** The latest first. */
export const reviewsOf = (reportId: number) =>
  reviews
    .where({ reportId })
    .toReversed()
    .map(review => ({ ...review, handler: staffName(review.handlerId) }))

export function judge(
  reportIds: readonly number[],
  { state, remark, auditAttachmentList }: Omit<Review, 'id' | 'reportId' | 'handlerId' | 'createTime'>,
) {
  // The node is looked up for each report, as one request may name reports of several nodes. The
  // user has to be an auditor of that very node before anything about the report changes.
  for (const reportId of reportIds) {
    const node = orderNodes.get(reports.get(reportId).workProcessId)
    if (!auditorsOf(node).includes(userId())) refuse('您不在该节点的审核人范围内')
    // A state of 0 passes the report, another number refuses it.
    judgeReport(reportId, state ? REPORT_AUDIT.REFUSED : REPORT_AUDIT.PASSED)
    reviews.insert({ reportId, state, remark, auditAttachmentList, handlerId: userId(), createTime: now() })
    // Comes last, so that the node is settled with the report's new state and its review in place.
    settleAudit(node.id)
  }
}

serve(reviewReport, ({ body }) => judge(body.reportIds, body))
serve(queryReportReviewList, ({ body }) => reviewsOf(body.reportId))

serve(listReportNumber, ({ body: { reportIds, workProcessId } }) => {
  const { ordersSn, reportType } = orderNodes.get(workProcessId)
  const order = orders.bySn(ordersSn)
  const isBySku = reportType === REPORT_TYPE.BY_SKU
  const made = reports.where({ workProcessId })
  // The asked reports stay out of the waiting, passed and refused counts, as they have their own
  // in reportNumber. With 10 pieces asked and waiting and 30 others passed, reportedNumber is 40,
  // finishAuditNumber 30, waitAuditNumber 0 and reportNumber 10.
  const others = made.filter(({ id }) => !reportIds.includes(id))
  const inState = (...states: number[]) => others.filter(({ auditState }) => states.includes(auditState))
  /** Refused pieces are counted here too. */
  const counter = (of: readonly StoredReport[]) => {
    // Copies, so the stored reports keep their real state.
    const counted = of.map(report => ({ ...report, auditState: 0 }))
    const bySku = new Map(reportedBySku(counted).map(({ skuId, number }) => [skuId, number]))
    const whole = reportedTotal(counted, reportType)
    // Without a SKU it gives the whole; a SKU that has no reported pieces gives 0.
    return (skuId?: number) => (skuId === undefined ? whole : (bySku.get(skuId) ?? 0))
  }
  const counters = {
    reportedNumber: counter(made.filter(({ auditState }) => auditState !== REPORT_AUDIT.REFUSED)),
    waitAuditNumber: counter(inState(REPORT_AUDIT.WAITING)),
    finishAuditNumber: counter(inState(0, REPORT_AUDIT.PASSED)),
    failAuditNumber: counter(inState(REPORT_AUDIT.REFUSED)),
    reportNumber: counter(made.filter(({ id }) => reportIds.includes(id))),
  }
  const row = (orderNumber: number, skuId?: number) => ({
    orderNumber,
    ...(Object.fromEntries(Object.entries(counters).map(([field, count]) => [field, count(skuId)])) as Record<
      keyof typeof counters,
      number
    >),
  })
  // By SKU there is one row per order line; otherwise a single row sets the order's sum against
  // the whole counts.
  const list: ReportedNumbers[] = isBySku
    ? order.content.orderGoodsList.map(line => {
        const { colorName = '', sizeName = '' } = named(line)
        return { colorName, sizeName, ...row(line.number, line.skuId) }
      })
    : [{ colorName: '', sizeName: '', ...row(sumNumber(order)) }]
  return { list }
})
