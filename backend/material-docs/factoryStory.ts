/*
 * Plays a sample history of material sent to two factory warehouses and fetched back, running as
 * soon as the module loads. Each scene has a day, somebody acting and an action that goes through
 * the same functions as real requests, so their checks on state apply here too. An issue has to be
 * asked for before it is agreed to, refused or cancelled. The scenes are grouped by story and not
 * by day: -32 stands after -20.
 */
import type { FactoryOrderSave } from '@/areas/material-docs'
import { SOURCE } from '@/areas/warehouse-docs'
import { materialRecords } from '../books/books'
import { now } from '../company'
import { materialSkusOf } from '../material/materials'
import { scene } from '../story'
import { revoke, saveDraft } from './factoryOrders'
import { cancelAudit, consent, reject, submitIssue } from './issues'
import { submitRecovery } from './recoveries'

const STOREKEEPER = 'storekeeper'
const OWNER = 'owner'
const MAIN = 1

/**
 * Describes one movement by its factory; issue and recovery decide which end that warehouse is.
 */
interface Load {
  /** The production order. */
  of?: string
  /** The warehouse of the factory. */
  factory: number
  /** So much of every SKU of a material, or of its first ones, by its id. */
  amounts: Record<number, number | number[]>
  remark?: string
}

/**
 * The steps are spread last in the order, so they override the default isOut of 0.
 */
function body(from: number, into: number, load: Load, steps: Partial<FactoryOrderSave['order']> = {}) {
  const { of: businessSn, amounts, remark = '' } = load
  const places = { outStorehouseId: from, inStorehouseId: into }
  const save: FactoryOrderSave = {
    order: { businessSn, ...places, businessTime: new Date(now()), remark, isOut: 0, ...steps },
    orderMaterialList: Object.entries(amounts).flatMap(([materialId, amount]) =>
      materialSkusOf(Number(materialId)).flatMap(({ id: materialSkuId }, place) => {
        // A plain number goes to every SKU of the material, an array by position. With [100] the
        // first SKU gets 100 and the others find undefined, so they get no line.
        const number = Array.isArray(amount) ? amount[place] : amount
        return number ? [{ materialId: Number(materialId), materialSkuId, number }] : []
      }),
    ),
    orderDeliveryInfo: { deliveryType: 1, completeInfo: '自提' },
    attachmentList: [],
  }
  return save
}
const issue = (load: Load) => body(MAIN, load.factory, load)
/**
 * The same load with the warehouses swapped, and with both steps, out and in, asked for together.
 */
const recovery = (load: Load) => body(load.factory, MAIN, load, { isOut: 1, isIn: 1 })

/** Cloth that has not come yet can neither be sent nor fetched back. */
const isThere = ({ order, orderMaterialList }: FactoryOrderSave) => {
  // Each line is compared by itself with what is available in the warehouse it leaves.
  const available = materialRecords.available(order.outStorehouseId)
  return orderMaterialList.every(({ materialSkuId, number }) => number <= available(materialSkuId))
}

/** Asked for by the storekeeper, agreed to by the owner, and brought there at once. */
function send(day: number, sn: string, load: Load) {
  // The body is built inside the scene, since it reads now() for its business time. If the cloth
  // is short, nothing is submitted.
  scene(day, STOREKEEPER, () => isThere(issue(load)) && submitIssue(issue(load)), sn)
  scene(day, OWNER, () => {
    const agreed = issue(load)
    // Where the first scene submitted nothing there is no order to agree to, so the same check
    // stands here.
    if (!isThere(agreed)) return
    // consent finds the order by this number and takes over the fields of the body, so the flags
    // have to be set on it beforehand.
    Object.assign(agreed.order, { ordersSn: sn, isOut: 1, isRecycle: 1 })
    consent(agreed)
  })
}
const fetch = (day: number, sn: string, load: Load) =>
  scene(day, STOREKEEPER, () => isThere(recovery(load)) && submitRecovery(recovery(load)), sn)

send(-23, 'WLFL260301', { of: 'SC260305', factory: 9, amounts: { 13: 360 } })
fetch(-20, 'WLHL260301', { of: 'SC260305', factory: 9, amounts: { 13: 8 } })
send(-32, 'WLFL260309', { of: 'SC260315', factory: 22, amounts: { 7: 720 } })

/** What the storekeeper has asked for; the owner has still to decide. */
const ask = (day: number, sn: string, load: Load) =>
  scene(day, STOREKEEPER, () => submitIssue(issue(load)), sn)
const agree = (day: number, sn: string, load: Load) =>
  scene(day, OWNER, () => {
    // Unlike in send, isOut stays 0; the trims below go out and come in through scenes of their
    // own.
    const agreed = issue(load)
    agreed.order.ordersSn = sn
    consent(agreed)
  })

const rib = { of: 'SC260315', factory: 22, amounts: { 18: [100] }, remark: '领口下摆罗纹' }
ask(-3, 'WLFL260310', rib)
agree(-2, 'WLFL260310', rib)

const trims = { of: 'SC260315', factory: 22, amounts: { 37: 1_800, 39: 1_800, 41: 1_800 } }
ask(-12, 'WLFL260331', trims)
agree(-12, 'WLFL260331', trims)
scene(-11, STOREKEEPER, () => materialRecords.post('out', 'WLFL260331'))
// A partial arrival: 1,500 of the 1,800 of the first SKU of material 41. The other 300, and all of
// materials 37 and 39, are still to come in.
scene(-10, STOREKEEPER, () => {
  const [tag = 0] = materialSkusOf(41).map(({ id }) => id)
  materialRecords.post('in', 'WLFL260331', {}, [{ skuId: tag, number: 1_500 }])
})

const denim = { of: 'SC260305', factory: 9, amounts: { 21: 960, 35: 960 }, remark: '纽扣随货走' }
ask(-6, 'WLFL260332', denim)
// reject and cancelAudit accept only an issue that still awaits its decision, so neither of these
// two may be agreed to first.
scene(-5, OWNER, () => reject('WLFL260332', '纽扣颜色未确认，待客户回复后再发'))
ask(-5, 'WLFL260333', { ...denim, amounts: { 21: 96 } })
scene(-5, STOREKEEPER, () => cancelAudit('WLFL260333'))
ask(-1, 'WLFL260334', {
  of: 'SC260315',
  factory: 22,
  amounts: { 29: 22.5, 43: 1_800 },
  remark: '胶袋与缝纫线',
})
scene(-1, STOREKEEPER, () => saveDraft(SOURCE.ISSUE, issue({ ...denim, remark: '' })), 'WLFL260335')

fetch(-8, 'WLHL260331', { of: 'SC260315', factory: 22, amounts: { 7: 6.5 }, remark: '余布' })
fetch(-7, 'WLHL260332', { of: 'SC260315', factory: 22, amounts: { 7: [12] } })
// Needs the recovery of the line before to have gone through, which takes 12 of that SKU in
// warehouse 22.
scene(-7, STOREKEEPER, () => revoke('WLHL260332'))
// Uses body directly instead of recovery: isOut stays 0, isIn is left out and the stock is not
// asked beforehand.
scene(
  -1,
  STOREKEEPER,
  () => submitRecovery(body(22, MAIN, { of: 'SC260315', factory: 22, amounts: { 41: 60 } })),
  'WLHL260333',
)
