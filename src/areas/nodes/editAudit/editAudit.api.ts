import { command } from '@/api/endpoint'

interface ByProcess {
  /** Of the audit. */
  processId: number
}

export const submitNodeAudit = command<void, ByProcess>('approvalProcess/workProcessEdit/audit/submit')
export const cancelNodeAudit = command<void, ByProcess>('approvalProcess/workProcessEdit/audit/cancel')
/** Takes a consent back; the server spells it so. */
export const revokeNodeAudit = command<void, ByProcess>('approvalProcess/workProcessEdit/audit/destory')
/** For nodes that are older than audits. */
export const startStyleNodeAudit = command<void, { goodsId: number }>(
  'approvalProcess/workProcessEdit/audit/startForGoods',
)
export const startOrderNodeAudit = command<void, { produceOrdersSn: string }>(
  'approvalProcess/workProcessEdit/audit/startForProduceOrder',
)
