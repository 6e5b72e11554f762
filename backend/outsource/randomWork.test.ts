/*
 * Plays 300 random steps on one outward order and compares the backend with a small model after
 * each of them. The model keeps for each SKU how many pieces are out, waiting, passed or faulty,
 * and an act changes the backend first and then moves the same pieces in the model. The detail of
 * the order must then show the same numbers, and the supplier's debt must have grown by exactly
 * the price of what passed. An act that finds nothing to work on returns early, and the comparison
 * still runs.
 */
import { expect, it } from 'vitest'
import { RESULT } from '@/areas/quality/results/counts'
import { OUTWARD_REPAIR_STATE } from '@/areas/outsource/repair/outwardRepair'
import { accMul, accSum } from '@/common/decimals'
import { RECOVER_AUDIT_STATE } from '@/common/states/outwardStates'
import '../index'
import { debtOf } from '../partner/debts'
import { defectsOf } from '../quality/inspections'
import { recoveries } from './recovered'
import { deleteRecovered } from './recoveries'
import { reportResult } from './repairResults'
import { outwardRepairs } from './repairs'
import { outwardDetail } from './rows'
import { comeBack, judge, piecesOf, sendOut } from './testing'

const PRICE = 1.35
const SKU_IDS = [1, 2]
const { PASS, REJECT, WAIT_AUDIT } = RECOVER_AUDIT_STATE

/** Where the pieces of one SKU are; together they are always those that were sent. */
const newPlaces = () => ({ out: 200, waiting: 0, passed: 0, faulty: 0 })

/**
 * The seed stands in the test's title, so a failing run can be repeated by setting SEED to it.
 */
const seed = Number(process.env.SEED ?? Date.now() % 1_000_000)

it(`knows where each piece is that was sent out, and pays for what passed (SEED=${seed})`, () => {
  // One is added because a state of 0 would stay 0 for ever.
  let state = seed + 1
  const chance = (limit: number) => {
    // The product stays far below 2^53, so the arithmetic is exact and a seed gives the same run
    // everywhere.
    state = (state * 48_271) % 2_147_483_647
    return state % limit
  }
  // Read before anything is sent, as the supplier may already be owed something; the steps are
  // measured against it.
  const owed = debtOf(1)
  const sn = sendOut(
    SKU_IDS.map(skuId => ({ skuId, number: 200 })),
    PRICE,
  )
  const places = new Map(SKU_IDS.map(skuId => [skuId, newPlaces()]))
  const placesOf = (skuId: number) => places.get(skuId) ?? newPlaces()
  const own = (auditState: number) => recoveries.where({ ordersSn: sn, auditState })

  /** How much of a line came back in order. */
  const found = (skuId: number, all: number, good: number) => {
    const line = { ...piecesOf({ skuId, number: good }), workProcessList: [] }
    return [
      { ...line, type: RESULT.GOOD },
      { ...line, type: RESULT.DEFECT, number: all - good },
    ].filter(({ number }) => number)
  }

  const acts = [
    function receive() {
      // Slicing at 0 gives the first SKU, slicing at 1 the second.
      const [skuId = 0] = SKU_IDS.slice(chance(2))
      const at = placesOf(skuId)
      // Between 1 and 20 pieces, but no more than are still out; 0 means that there is nothing
      // left to bring.
      const number = Math.min(at.out, 1 + chance(20))
      if (!number) return
      comeBack(sn, [{ skuId, number }])
      at.out -= number
      at.waiting += number
    },
    function pass() {
      const [recovery] = own(WAIT_AUDIT)
      const [line] = recovery?.lines ?? []
      if (!recovery || !line) return
      const at = placesOf(line.skuId)
      // At most three pieces are faulty and at least one is good: a line of 2 loses 0 or 1, a line
      // of 1 loses none.
      const good = line.number - chance(Math.min(4, line.number))
      judge(recovery.id, PASS, found(line.skuId, line.number, good))
      at.waiting -= line.number
      at.passed += good
      at.faulty += line.number - good
    },
    function reject() {
      const [recovery] = own(WAIT_AUDIT)
      const [line] = recovery?.lines ?? []
      // Goes on one time in three, so that most waiting recoveries are left for the other acts.
      if (!recovery || !line || chance(3)) return
      judge(recovery.id, REJECT)
      placesOf(line.skuId).waiting -= line.number
      placesOf(line.skuId).out += line.number
    },
    function mend() {
      const [repair] = outwardRepairs.where({ outwardOrdersSn: sn, state: OUTWARD_REPAIR_STATE.WAITING })
      const [defect] = repair ? defectsOf(repair.businessKey) : []
      if (!repair || !defect) return
      const skuId = Number(defect.skuId)
      // Anything from none to all of the defect's pieces; with 0 no recovery is reported, only the
      // inspection.
      const good = chance(defect.number + 1)
      reportResult({
        continueReport: true,
        outwardRepairOrdersSn: repair.ordersSn,
        recover: { ordersSn: sn, remark: '' },
        inspectionOrderDts: found(skuId, defect.number, good),
        recoverGoodsList: good ? [piecesOf({ skuId, number: good })] : [],
        attachmentList: [],
      })
      // Mended pieces wait for an audit of their own before they are paid; the rest stay faulty.
      placesOf(skuId).faulty -= good
      placesOf(skuId).waiting += good
    },
    function forget() {
      // What waits can go without leaving a trace; mended pieces would be faulty again.
      const [recovery] = own(WAIT_AUDIT).filter(
        ({ id }) => !outwardRepairs.where({ resultRecoverId: id }).length,
      )
      const [line] = recovery?.lines ?? []
      if (!recovery || !line || chance(3)) return
      deleteRecovered(recovery.id)
      placesOf(line.skuId).waiting -= line.number
      placesOf(line.skuId).out += line.number
    },
  ]

  for (let step = 0; step < 300; step++) {
    acts[chance(acts.length)]?.()
    const { order, orderGoodsList } = outwardDetail(sn)
    // The places that are out are not compared here; they only limit what receive can bring.
    expect(
      orderGoodsList.map(line => ({
        waiting: line.recoverNumberWaitAudit,
        passed: line.recoverNumberConsent,
        faulty: line.repairDeductNumber,
      })),
    ).toEqual([...places.values()].map(({ waiting, passed, faulty }) => ({ waiting, passed, faulty })))
    const passed = accSum([...places.values()].map(at => at.passed))
    expect(order.recoverPrice).toBe(accMul(passed, PRICE))
    expect(debtOf(1)).toBe(accSum([owed, accMul(passed, PRICE)]))
  }
})
