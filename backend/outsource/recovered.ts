/*
 * Stores what came back from outward work and tells the good pieces from the faulty ones. A
 * recovery keeps the full count, and faults are subtracted from its finished inspections at each
 * reading, so a change there shows at once without touching the recovery. This module and the one
 * of the outward orders import each other, so outwards may be used inside functions but not while
 * the module loads.
 */
import { OUTWARD_TYPE } from '@/areas/outsource/outward'
import type { LastRecoverAudit, RecoverSave } from '@/areas/outsource/recovery'
import { INSPECTED, INSPECTION_ORDER_STATUS } from '@/areas/quality/inspections/inspection'
import { RESULT } from '@/areas/quality/results/counts'
import type { AttachmentRecord } from '@/common/attachments'
import { accSub, accSum } from '@/common/decimals'
import { sumOf, Tally } from '../books/lines'
import { Collection } from '../collection'
import type { Pieces } from '../production/reports'
import { inspections, linesOf } from '../quality/inspections'
import { outwards } from './outwards'

export interface StoredRecovery {
  id: number
  /** The outward order. */
  ordersSn: string
  auditState: number
  recoverState: number
  /** All that came back, whatever is found of it. */
  lines: Pieces[]
  /**
   * Stays 0 unless the outward order is of type WHOLE.
   */
  wholeNumber: number
  materials: NonNullable<RecoverSave['materials']>
  /** The return that brought them into the warehouse. */
  returnSn?: string
  /** On the nodes that were sent out, once it has passed. */
  reportIds: number[]
  handlerId: number
  lastHandlerId: number
  businessTime: number
  createTime: number
  updateTime: number
  remark: string
  attachmentList: AttachmentRecord[]
  audit?: Omit<LastRecoverAudit, 'approverName'> & { approverId: number }
}

export const recoveries = new Collection<StoredRecovery>('外发回收记录')
export const recoveriesOf = (ordersSn: string) => recoveries.where({ ordersSn })

/**
 * The inspection names the outward order as its business, so the recovery is told apart by
 * businessId, which is made a number before the strict comparison.
 */
export const inspectionsOf = ({ id, ordersSn }: StoredRecovery) =>
  inspections
    .where({
      businessSn: ordersSn,
      businessItem: INSPECTED.RECOVERY,
      state: INSPECTION_ORDER_STATUS.FINISHED,
    })
    .filter(({ businessId }) => Number(businessId) === id)

/** Pieces that an inspection did not let pass, by SKU. */
export function faultyOf(inspectionSns: readonly string[]) {
  const faulty = new Tally<number>()
  for (const { type, skuId, number } of inspectionSns.flatMap(linesOf))
    if (type !== RESULT.GOOD) faulty.add(Number(skuId), number)
  return faulty
}

/** What came back without a fault. */
export function goodLines(recovery: StoredRecovery): Pieces[] {
  // Ten pieces back with three faulty give seven. The result stops at 0 if an inspection found
  // more faults than the line has pieces.
  const faulty = faultyOf(inspectionsOf(recovery).map(({ ordersSn }) => ordersSn))
  return recovery.lines.map(({ skuId, number }) => ({
    skuId,
    number: Math.max(0, accSub(number, faulty.of(skuId))),
  }))
}

export function goodNumber(recovery: StoredRecovery) {
  // A whole order is counted by its one number, and faults by SKU do not lower it.
  const isWhole = outwards.bySn(recovery.ordersSn).outwardType === OUTWARD_TYPE.WHOLE
  return isWhole ? recovery.wholeNumber : accSum(goodLines(recovery).map(({ number }) => number))
}

export const materialNumber = ({ materials }: Pick<StoredRecovery, 'materials'>) => sumOf(materials)
