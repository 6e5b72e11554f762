/*
 * Registers what can be inspected of an outward order, a recovery and a repair, and what follows
 * from the result. Each description gives goods, supplier and lines for a number. For recoveries
 * and repairs, a judged step sends defects to be mended, or gives the repair up when the
 * inspection was revoked; for a recovery it also corrects the bills and the report.
 */
import { INSPECTED, INSPECTION_ORDER_STATUS } from '@/areas/quality/inspections/inspection'
import { RECOVER_AUDIT_STATE } from '@/common/states/outwardStates'
import { SUBMITTED } from '../books/Documents'
import { merged } from '../books/lines'
import { orders } from '../production/orders'
import { defectsOf, inspections } from '../quality/inspections'
import { describeInspected, type Inspectable } from '../quality/sources'
import { deduct } from './bills'
import { outwards } from './outwards'
import { recoveries, recoveriesOf } from './recovered'
import { report } from './recoveries'
import { giveUpRepair, outwardRepairs, sendToRepair } from './repairs'

/**
 * Its lines are all that was sent; the descriptions below lay their own over them.
 */
function sent(sn: string): Inspectable {
  const { produceOrdersSn: ordersSn, supplierId, lines } = outwards.bySn(sn)
  return { goodsId: orders.bySn(ordersSn).goodsId, ordersSn, supplierId, lines }
}

const isRevoked = (inspectionSn: string) =>
  inspections.bySn(inspectionSn).state === INSPECTION_ORDER_STATUS.REVOKE

/** Defects go back to the factory. */
function repair(inspectionSn: string, source: Parameters<typeof sendToRepair>[1]) {
  // Giving up comes before the check of the order, which applies only to a new repair.
  if (isRevoked(inspectionSn)) return giveUpRepair(inspectionSn)
  outwards.mustBe(source.outwardOrdersSn, SUBMITTED)
  sendToRepair(inspectionSn, source)
}

/** It has done the less. */
function correct(inspectionSn: string, recoverId: number) {
  // The recovery may be deleted by now, and one that has not passed has nothing to correct.
  const recovery = recoveries.find(recoverId)
  if (recovery?.auditState !== RECOVER_AUDIT_STATE.PASS) return
  // Revoked, the order has taken back all that it had brought.
  if (outwards.bySn(recovery.ordersSn).state !== SUBMITTED) return
  // Only a standing inspection deducts, but the report is made again in both cases, since the
  // number of good pieces changes either way.
  if (!isRevoked(inspectionSn)) deduct(recovery, inspectionSn)
  report(recovery, true)
}

describeInspected(INSPECTED.OUTWARD_ORDER, sn => {
  // Recoveries that wait for audit count as back; only rejected ones are left out.
  const back = recoveriesOf(sn).filter(({ auditState }) => auditState !== RECOVER_AUDIT_STATE.REJECT)
  return { ...sent(sn), lines: merged(back.flatMap(({ lines }) => lines)) }
})
// For a deleted recovery the conditional spread adds nothing, and the lines of the order stay.
describeInspected(INSPECTED.RECOVERY, (sn, id) => ({
  ...sent(sn),
  // Its inspections outlive a recovery that is deleted.
  ...(recoveries.find(id) && { lines: recoveries.get(id).lines }),
  judged(inspectionSn) {
    repair(inspectionSn, { outwardOrdersSn: sn, recoverId: id })
    correct(inspectionSn, id)
  },
}))
describeInspected(INSPECTED.OUTWARD_REPAIR, sn => {
  const { outwardOrdersSn, businessKey, recoverId } = outwardRepairs.bySn(sn)
  // Only the pieces found faulty by the inspection behind the repair can be inspected again.
  const lines = defectsOf(businessKey).map(({ skuId, number }) => ({ skuId: Number(skuId), number }))
  // Passes the same recoverId on, so pieces that fail again still belong to the first recovery.
  // correct is not called, so no further deduction is booked from here.
  const judged = (inspectionSn: string) => repair(inspectionSn, { outwardOrdersSn, recoverId })
  return { ...sent(outwardOrdersSn), lines, judged }
})
