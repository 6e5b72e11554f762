import { OUTWARD_REPAIR_STATE } from '@/areas/outsource/repair/outwardRepair'
import { RESULT } from '@/areas/quality/results/counts'
import { supplierBills } from '../books/books'
import { Documents, type Document } from '../books/Documents'
import { sumOf, Tally } from '../books/lines'
import { now } from '../company'
import { defectsOf, linesOf } from '../quality/inspections'
import { refuse } from '../serve'

export interface StoredOutwardRepair extends Document {
  outwardOrdersSn: string
  /** Of the recovery that brought the pieces. */
  recoverId: number
  /** The inspection that found them; its defects are what is mended. */
  businessKey: string
  businessTime: number
  /** The inspection and the recovery that its result has made. */
  resultSn?: string
  resultRecoverId?: number
}

const { WAITING, REVOKED } = OUTWARD_REPAIR_STATE
export const outwardRepairs = new Documents<StoredOutwardRepair>('外发返修单')

export const repairNumber = ({ businessKey }: Pick<StoredOutwardRepair, 'businessKey'>) =>
  sumOf(defectsOf(businessKey))

/** Pieces that the factory has given back in order, by SKU. */
export function mendedOf(recoverIds: readonly number[]) {
  const mended = new Tally<number>()
  const results = recoverIds.flatMap(recoverId => outwardRepairs.where({ recoverId }))
  for (const { resultSn } of results)
    for (const { type, skuId, number } of resultSn ? linesOf(resultSn) : [])
      if (type === RESULT.GOOD) mended.add(Number(skuId), number)
  return mended
}

/** The factory mends what an inspection of its work has found. */
export function sendToRepair(businessKey: string, source: { outwardOrdersSn: string; recoverId: number }) {
  if (repairNumber({ businessKey }))
    outwardRepairs.create('HX', WAITING, { ...source, businessKey, businessTime: now() })
}

/** The inspection was revoked. */
export function giveUpRepair(businessKey: string) {
  for (const { ordersSn, state, resultSn } of outwardRepairs.where({ businessKey })) {
    if (resultSn) refuse(`外发返修单${ordersSn}已完成，不能撤销`)
    if (state === WAITING) outwardRepairs.change(ordersSn, { state: REVOKED })
  }
}

/** What an inspection has brought to the factory. */
export const broughtBy = (inspectionSn: string) => ({
  outwardDeductionRecordCount: supplierBills.rows({ sn: inspectionSn, isRevoke: 0 }).length,
  outwardRepairOrderCount: outwardRepairs.where({ businessKey: inspectionSn }).length,
})
