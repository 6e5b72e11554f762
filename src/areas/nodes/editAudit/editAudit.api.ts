import { command } from '@/api/endpoint'

interface ByProcess {
  /** Of the audit. */
  processId: number
}

const path = (step: string) => `approvalProcess/workProcessEdit/audit/${step}`

export const submitNodeAudit = command<void, ByProcess>(path('submit'))
export const cancelNodeAudit = command<void, ByProcess>(path('cancel'))
/** Takes a consent back; the server spells it so. */
export const revokeNodeAudit = command<void, ByProcess>(path('destory'))
/** For nodes that are older than audits. */
export const startStyleNodeAudit = command<void, { goodsId: number }>(path('startForGoods'))
export const startOrderNodeAudit = command<void, { produceOrdersSn: string }>(path('startForProduceOrder'))
