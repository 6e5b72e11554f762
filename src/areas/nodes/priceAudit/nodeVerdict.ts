import type { Verdict } from '@/kit/audit/audit'
import type { NodeAudit } from '../record/workProcessNode'
import type { NodeVerdict } from './nodeAudits.api'

const OF_ORDER = 2

/** Whose wages follow new prices: those of reports and tickets, and those of quality checks and repairs. */
export const SCOPES = [
  { value: 'reports', text: '进度汇报/扫菲计件' },
  { value: 'quality', text: '质检单/次品返修单' },
] as const
export type Scope = (typeof SCOPES)[number]['value']

/** Only an order has been reported on. */
export const scopesOf = ({ businessSource }: NodeAudit) =>
  SCOPES.filter(({ value }) => value !== 'reports' || businessSource === OF_ORDER)

/** What is sent; the scopes are those that wages are to be updated in, if at all. */
export function nodeVerdict(
  { id: processId, businessSource }: NodeAudit,
  { agreed, remark, attachments }: Verdict,
  scopes: readonly Scope[],
): NodeVerdict {
  const follows = (scope: Scope) => (agreed && scopes.includes(scope) ? 1 : 0)
  return {
    processId,
    operateType: agreed ? 5 : 9,
    remark,
    attachments,
    isSynSalaryReport: follows('quality'),
    ...(businessSource === OF_ORDER
      ? { isSyncReportPrice: follows('reports') }
      : { isSyncProduceOrder: 0 as const }),
  }
}
