/*
 * Closes an outward repair, by revoking it or by entering what the factory has made of it. A
 * result first brings the mended pieces back as a new recovery, which waits for its audit like any
 * other, then records an inspection of all the pieces, and last links both to the repair. The
 * checks on the repair, its outward order and its first recovery come before any of this is
 * written.
 */
import { OUTWARD_REPAIR_STATE, type OutwardRepairResultRequest } from '@/areas/outsource/repair/outwardRepair'
import { CHECK_IN, INSPECTED } from '@/areas/quality/inspections/inspection'
import { RECOVER_AUDIT_STATE } from '@/common/states/outwardStates'
import { SUBMITTED } from '../books/Documents'
import { now } from '../company'
import { makeInspection } from '../quality/inspections'
import { refuse } from '../serve'
import { outwards } from './outwards'
import { recoveries } from './recovered'
import { receive } from './recoveries'
import { outwardRepairs } from './repairs'
import { origin } from './rows'

const { WAITING, FINISHED, REVOKED } = OUTWARD_REPAIR_STATE

/**
 * A repair that was already revoked is refused.
 */
export function revokeRepair(sn: string) {
  outwardRepairs.mustBe(sn, WAITING, FINISHED)
  outwardRepairs.change(sn, { state: REVOKED })
}

/** Good pieces come back; what still has a fault goes to the factory once more. */
export function reportResult(body: OutwardRepairResultRequest) {
  // Only a waiting repair takes a result, so the same pieces cannot be brought back twice.
  const { id, ordersSn, outwardOrdersSn, recoverId } = outwardRepairs.mustBe(
    body.outwardRepairOrdersSn,
    WAITING,
  )
  const { produceOrdersSn, recoverState } = outwards.mustBe(outwardOrdersSn, SUBMITTED)
  // Without the recovery its pieces are still expected from the factory, and come back like any others.
  const { auditState } = recoveries.find(recoverId) ?? refuse('关联的回收记录已被删除')
  // The detail of the outward order leaves rejected recoveries out, and with them what was mended
  // of their pieces.
  if (auditState === RECOVER_AUDIT_STATE.REJECT) refuse('关联的回收记录已被拒绝')
  const { recover, recoverGoodsList, continueReport } = body
  // Taken once, so that the recovery and the inspection carry the same time.
  const businessTime = now()
  const resultRecoverId = recoverGoodsList.length
    ? receive({
        continueReport,
        // An order that has ended stays so.
        recoverState,
        recover: { ...recover, businessTime: new Date(businessTime) },
        recoverGoodsList,
        attachmentList: body.attachmentList,
      })
    : undefined
  const resultSn = makeInspection({
    order: {
      businessItem: INSPECTED.OUTWARD_REPAIR,
      businessSn: ordersSn,
      businessId: id,
      type: 8,
      rounds: 1,
      reportType: CHECK_IN.BY_HAND,
      goodsId: origin(produceOrdersSn).goodsId,
      businessTime,
      remark: recover.remark,
    },
    orderGoodsList: body.inspectionOrderDts.map(line => ({ ...line, attachmentList: [] })),
    attachmentList: [],
  })
  // Done last, as it needs the numbers of both records; resultRecoverId stays undefined when
  // nothing was mended.
  outwardRepairs.change(ordersSn, { state: FINISHED, resultSn, resultRecoverId })
}
