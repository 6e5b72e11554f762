import { accAdd, accSub } from '@/common/decimals'
import { RECOVER_AUDIT_STATE } from '@/common/states/outwardStates'
import type { RecoveredLine, SentSku } from '../outward'

const { WAIT_AUDIT, PASS } = RECOVER_AUDIT_STATE

/** What came back of the pieces of a colour and size. */
export interface OpenPieces {
  /** Passed, and waiting for the audit. */
  passed: number
  waiting: number
  /** What is still expected, with and without those that wait. */
  open: number
  openWithWaiting: number
}

/**
 * For each line that went out, how far it is; what was refused counts nowhere. Pieces that were spoilt, or are being
 * repaired, come with no other delivery.
 */
export function openPieces<Sku extends Pick<SentSku, 'skuId' | 'number' | 'repairDeductNumber'>>(
  received: readonly RecoveredLine[],
  sent: readonly Sku[],
): (Sku & OpenPieces)[] {
  const sums = new Map<string, number>()
  const keyOf = (skuId: number, state: number) => `${skuId} ${state}`
  for (const { skuId, auditState, number } of received) {
    const key = keyOf(skuId, auditState)
    sums.set(key, accAdd(sums.get(key) ?? 0, number || 0))
  }
  return sent.map(sku => {
    const passed = sums.get(keyOf(sku.skuId, PASS)) ?? 0
    const waiting = sums.get(keyOf(sku.skuId, WAIT_AUDIT)) ?? 0
    const back = accAdd(passed, sku.repairDeductNumber ?? 0)
    const openWithWaiting = Math.max(0, accSub(sku.number, back))
    return { ...sku, passed, waiting, openWithWaiting, open: Math.max(0, accSub(openWithWaiting, waiting)) }
  })
}
