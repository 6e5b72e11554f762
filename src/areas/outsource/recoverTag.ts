/*
 * Picks the label and colour for an order's progress. The first match wins, so a revoked order
 * stays grey even if pieces came back.
 */
import type { TagColor } from '@/common/states/tagColors'
import { OUTWARD_REVOKED, RECOVER_STATE, type OutwardOrder } from './outward'

type Received = Pick<
  OutwardOrder,
  'state' | 'recoverState' | 'sumRecoverNumber' | 'sumRecoverWaitAuditNumber'
>

/** How much of an order is back. */
export function recoverTag(order: Received): { text: string; color: TagColor } {
  if (order.state === OUTWARD_REVOKED) return { text: '已撤销', color: 'gray' }
  if (order.recoverState === RECOVER_STATE.ENDED) return { text: '结束回收', color: 'green' }
  // Pieces still waiting for their audit are enough to count as partly back.
  if (order.sumRecoverNumber || order.sumRecoverWaitAuditNumber) return { text: '部分回收', color: 'yellow' }
  return { text: '待回收', color: 'gray' }
}
