/*
 * Lays out the purchases of the story as scenes, each with a day, a person and an action. Helpers
 * turn a few numbers into a full purchase form, and others wrap ordering, the owner's consent and
 * arrival at the warehouse. The scenes go through submitting, consent and posting rather than
 * writing finished documents, so each step relies on the one before it: consent and arrival refer
 * to a purchase by the number given when it was ordered.
 */
import type { PurchaseLineSave, PurchaseSave, SubPurchaseSave } from '@/areas/purchase/purchases.api'
import { isKnitByKilo, fabricTypeName, netWeight } from '@/common/fabric'
import { endOfDay } from '@/common/dates'
import { accDiv, accMul } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { now } from '../company'
import { units } from '../dictionaries'
import { materials, materialSkusOf } from '../material/materials'
import { scene, storyDay } from '../story'
import { consent } from './approval'
import { revokePurchase, savePurchase, submitPurchase, submitPurchaseGroup } from './orders'

const BUYER = 'liujianguo'
const OWNER = 'owner'
const STOREKEEPER = 'storekeeper'
/**
 * Storehouse and account that each purchase built here uses.
 */
const MAIN = 1
const BANK = 2

interface Load {
  supplierId: number
  /** So much of every SKU of a material, or of its first ones, in its purchase unit. */
  amounts: Record<number, number | number[]>
  /** The production orders. */
  of?: string[]
  /** Bolts of each fabric. */
  rolls?: number
  /** The day on which it should arrive. */
  due?: number
  remark?: string
}

function lineOf(
  materialId: number,
  materialSkuId: number,
  purchaseUnitNumber: number,
  cloth = 0,
): PurchaseLineSave {
  const material = materials.get(materialId)
  // The first unit conversion is the one used. A material without any gets rate 1 and price 0, so
  // its base quantity equals the quantity bought.
  const [convert = { convertRate: 1, purchaseUnitId: 0, purchasePrice: 0 }] = material.materialUnitConvertList
  const { purchaseUnitId = 0, purchasePrice } = convert
  const { unitId: baseUnitId = 0, paperBucket, emptyGap, fabricWidth, gramWeight, meterOutput } = material
  const isByKilo = isKnitByKilo({
    fabricTypeName: fabricTypeName(material.fabricType),
    purchaseUnitName: units.find(purchaseUnitId)?.name,
    unitName: units.find(baseUnitId)?.name,
  })
  // Rolls matter only for fabric bought by the kilo, where netWeight works from the gross
  // quantity, the roll's paperBucket and emptyGap, and the number of rolls.
  const weight = isByKilo ? netWeight(purchaseUnitNumber, { paperBucket, emptyGap }, cloth) : undefined
  // With a net weight of 95 and a meterOutput of 3 the base quantity is 285. Without a weight the
  // conversion rate decides: 100 at a rate of 2.5 give 250.
  const purchaseNumber = weight
    ? accMul(weight, meterOutput, 4)
    : accMul(purchaseUnitNumber, convert.convertRate, 4)
  const price = Number(purchasePrice)
  const purchaseUnitAmount = accMul(purchaseUnitNumber, price, 2)
  // Price and rate per base unit are derived back from the totals. For 100 units at 20 that make
  // 250 base units, the amount is 2000, originalPrice 8 and convertRate 2.5. For fabric by the
  // kilo the rate thus follows the net weight, not the material's own rate.
  return {
    materialId,
    materialSkuId,
    materialTypeId: material.materialTypeId,
    purchaseNumber,
    originalPrice: accDiv(purchaseUnitAmount, purchaseNumber, 2),
    baseUnitId,
    convertRate: accDiv(purchaseNumber, purchaseUnitNumber, 4),
    purchaseUnitNumber,
    purchasePrice: price,
    purchaseUnitId,
    purchaseUnitAmount,
    fabricWidth,
    ...(material.fabricType && { cloth, paperBucket, emptyGap, weight, gramWeight, meterOutput }),
  }
}

function purchase({ supplierId, amounts, of = [], rolls, due, remark = '' }: Load): SubPurchaseSave {
  // The due day is compared with undefined because 0 is a valid day, used by one of the purchases
  // below; a plain truth test would lose its date.
  return {
    supplierId,
    supplierName: '',
    storehouseId: MAIN,
    accountId: BANK,
    payment: '',
    totalWipeZero: '',
    remark,
    attachmentList: [],
    expectTime: due === undefined ? null : endOfDay(storyDay(due)),
    businessTime: new Date(now()),
    materialPurchaseProduceRelationDTOList: of.map(produceOrdersSn => ({ produceOrdersSn })),
    materialPurchaseDetailDTOList: Object.entries(amounts).flatMap(([id, amount]) =>
      materialSkusOf(Number(id)).flatMap((sku, place) => {
        // A single amount goes to every SKU of the material, a list to its SKUs by position. With
        // [70, 50, 40] the first three get a line each, and a SKU beyond the list, or one with 0,
        // gets none.
        const number = Array.isArray(amount) ? amount[place] : amount
        return number ? [lineOf(Number(id), sku.id, number, rolls)] : []
      }),
    ),
  }
}
const BY_NEED = { countRule: 2, isDirectStoreIn: 0 } as const
/**
 * State 2 goes with a submission; the draft further down overrides it with 1.
 */
const order = (load: Load): PurchaseSave => ({ ...purchase(load), ...BY_NEED, state: 2 })

/**
 * The form is built inside the callback, so the business time it takes from now() is read when the
 * action runs, not when the scene is set up.
 */
const ask = (day: number, sn: string, load: Load) => scene(day, BUYER, () => submitPurchase(order(load)), sn)

/** The buyer orders, and the owner agrees on the same day. The documents that follow have its digits. */
function buy(day: number, digits: string, load: Load, winDigits = digits) {
  const sn = `WLCG${digits}`
  // winDigits is for a store record whose digits differ from the purchase's: '260308' with
  // '260312' gives WLCG260308, WLDRK260312 and DFH260308. Both scenes get the whole list of
  // numbers.
  const following = `${sn} WLDRK${winDigits} DFH${digits}`
  ask(day, following, load)
  scene(day, OWNER, () => consent(sn), following)
}
const arrive = (day: number, digits: string, part?: { materialId: number; number: number }) =>
  scene(
    day,
    STOREKEEPER,
    () => {
      // Without a part, lines is undefined and post is given no quantities. With one, every SKU of
      // that material is listed with the same number.
      const lines =
        part && materialSkusOf(part.materialId).map(({ id: skuId }) => ({ skuId, number: part.number }))
      materialRecords.post('in', `WLCG${digits}`, {}, lines)
    },
    `WLRK${digits}`,
  )

// The cloth of the three orders that are told to their end.
buy(-76, '260303', { supplierId: 19, of: ['SC260303'], amounts: { 8: 350 }, due: -75 })
arrive(-75, '260303')
buy(-26, '260302', { supplierId: 20, of: ['SC260305'], amounts: { 13: 400 }, due: -24 })
arrive(-24, '260302')
buy(-24, '260304', { supplierId: 17, of: ['SC260310'], amounts: { 2: 100 }, rolls: 4, due: -22 })
arrive(-22, '260304')

/**
 * Marks purchases for stock, which name no production order.
 */
const stock = '备货'
// Uses ask and not buy: no scene here has the owner consent to this purchase, nor to WLCG260306
// below.
ask(-3, 'WLCG260301', { supplierId: 17, amounts: { 1: 320 }, rolls: 13, due: 6, remark: stock })
buy(-14, '260305', {
  supplierId: 23,
  of: ['SC260314'],
  amounts: { 39: 6_000, 40: 6_000, 41: 5_400 },
  due: -4,
})
// A partial arrival: 4,000 of the 6,000 ordered for each SKU of material 39. Materials 40 and 41
// of the same purchase are not in the posted lines.
arrive(-8, '260305', { materialId: 39, number: 4_000 })
// A list of one amount orders the first SKU of the material alone.
ask(-2, 'WLCG260306', { supplierId: 18, of: ['SC260316'], amounts: { 19: [3_600] }, due: 4 })
buy(-7, '260307', { supplierId: 24, of: ['SC260311'], amounts: { 43: 2_400, 44: [60] }, due: 2 })
buy(
  -9,
  '260308',
  { supplierId: 17, amounts: { 18: [70, 50, 40] }, rolls: 2, due: 0, remark: stock },
  '260312',
)

const sizes = { supplierId: 23, amounts: { 40: 3_200 } }
// The state comes after the spread and so replaces the 2 set by order. The purchase is saved as a
// draft, and no consent follows.
scene(-1, BUYER, () => savePurchase({ ...order({ ...sizes, of: ['SC260316'] }), state: 1 }), 'WLCG260331')
buy(-12, '260332', { supplierId: 18, amounts: { 23: [12, 20] }, due: -5 }, '260336')
// Needs the purchase of the line above, ordered and agreed to a day earlier.
scene(-11, BUYER, () => revokePurchase('WLCG260332'))

/** For one order, from three suppliers. */
scene(
  -6,
  BUYER,
  () => {
    // All three purchases name the same production order, so the group's detail lists it once.
    const of = ['SC260316']
    submitPurchaseGroup({
      ...BY_NEED,
      state: 2,
      materialPurchaseDTOList: [
        purchase({ supplierId: 22, of, amounts: { 16: 1_300 }, due: 8 }),
        purchase({ supplierId: 18, of, amounts: { 22: 6_400, 29: 64 }, due: 5 }),
        purchase({ supplierId: 23, of, amounts: { 38: 3_200, 39: 3_200 }, due: 3 }),
      ],
    })
  },
  'ZCG260331 WLCG260333 WLCG260334 WLCG260335',
)
// One consent under the group's number stands for all three purchases; none of them is agreed to
// separately.
scene(-6, OWNER, () => consent('ZCG260331'))
