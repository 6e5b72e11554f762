import { accAdd, accSub } from '@/common/decimals'
import { RECOVER_AUDIT_STATE } from '@/common/states/outwardStates'
import type { OutwardSku, RecoveredLine } from './outward'

/** A line that was sent, with what is back of it; what an audit refused is not. */
export type RecoveredSku<Line extends OutwardSku = OutwardSku> = Line & {
  outNumber: number
  /** Passed, waiting, and both. */
  recoverNumberByAudit: number
  recoverNumberByWaitAudit: number
  recoverNumber: number
  /** Still open if only passed pieces count, and if waiting ones do too. */
  numberByAudit: number
  numberByAuditOrWait: number
}

const { WAIT_AUDIT, PASS } = RECOVER_AUDIT_STATE

/** What factories have given back of each line, from the lines of all recoveries. */
export function recoveredSkus<Line extends OutwardSku>(
  received: readonly RecoveredLine[],
  sent: readonly Line[],
): RecoveredSku<Line>[] {
  const sums = { [PASS]: new Map<number, number>(), [WAIT_AUDIT]: new Map<number, number>() }
  for (const { skuId, number, auditState } of received) {
    const sum = auditState === PASS || auditState === WAIT_AUDIT ? sums[auditState] : undefined
    sum?.set(skuId, accAdd(sum.get(skuId), number))
  }
  return sent.map(line => {
    const passed = sums[PASS].get(line.skuId) ?? 0
    const waiting = sums[WAIT_AUDIT].get(line.skuId) ?? 0
    const recoverNumber = accAdd(passed, waiting)
    return {
      ...line,
      outNumber: line.number,
      recoverNumberByAudit: passed,
      recoverNumberByWaitAudit: waiting,
      recoverNumber,
      numberByAudit: Math.max(0, accSub(line.number, passed)),
      numberByAuditOrWait: Math.max(0, accSub(line.number, recoverNumber)),
    }
  })
}
