/*
 * Plays the storekeeper's part of the demo data: pickings (LL) that take material for production
 * orders, and returns (TL) that give some of it back. Each scene decides when it is played, from
 * the stock and pickings found then, whether it does anything. A picking skipped for lack of stock
 * therefore also silences the return that names it.
 */
import { materialRecords, materialStock } from '../books/books'
import { materialSkusOf } from '../material/materials'
import { scene } from '../story'
import { makePicking, pickings, revoke } from './pickings'

const STOREKEEPER = 'storekeeper'
const MAIN = 1

interface Move {
  /** The production order; of what is given back, the picking. */
  of: string
  /** So much of every SKU of a material, by its id. */
  amounts: Record<number, number>
  storehouseId?: number
  /** It lies ready, and nobody has fetched it yet. */
  waits?: true
}

/**
 * The amount is not shared out: with 300 for a material of two SKUs, each SKU gets a line of 300.
 */
const linesOf = ({ amounts }: Move) =>
  Object.entries(amounts).flatMap(([id, number]) =>
    materialSkusOf(Number(id)).map(({ id: skuId }) => ({ skuId, number })),
  )

function move(type: 'LL' | 'TL', goods: Move) {
  const { of: businessSn, storehouseId = MAIN, waits } = goods
  makePicking({ type, businessSn, storehouseId, lines: linesOf(goods), post: !waits })
}

/** Cloth that has not come yet cannot be taken. */
function take(day: number, sn: string, picking: Move) {
  const { storehouseId = MAIN } = picking
  // Every line must be covered in the picking's own warehouse; one short SKU drops the whole
  // picking, even one that only waits.
  const isThere = () =>
    linesOf(picking).every(
      ({ skuId, number }) => materialStock.sum('number', { skuId, storehouseId }) >= number,
    )
  scene(day, STOREKEEPER, () => isThere() && move('LL', picking), sn)
}
const giveBack = (day: number, sn: string, rest: Move) =>
  scene(day, STOREKEEPER, () => pickings.where({ ordersSn: rest.of }).length && move('TL', rest), sn)

take(-72, 'LL260301', { of: 'SC260303', amounts: { 8: 300 } })
giveBack(-70, 'TL260301', { of: 'LL260301', amounts: { 8: 12 } })
take(-22, 'LL260302', { of: 'SC260305', amounts: { 13: 352 }, storehouseId: 9 })
take(-21, 'LL260303', { of: 'SC260310', amounts: { 2: 240 } })
take(-70, 'LL260304', { of: 'SC260304', amounts: { 12: 210, 29: 12, 35: 900, 39: 900 } })

take(-10, 'LL260331', { of: 'SC260313', amounts: { 4: 220 } })
take(-9, 'LL260332', { of: 'SC260322', amounts: { 14: 300 } })
take(-8, 'LL260333', { of: 'SC260322', amounts: { 29: 12, 35: 960, 39: 960 } })
take(-6, 'LL260334', { of: 'SC260313', amounts: { 35: 1_200 } })
scene(-6, STOREKEEPER, () => revoke('LL260334'))
giveBack(-5, 'TL260331', { of: 'LL260332', amounts: { 14: 6.5 } })
take(-3, 'LL260335', { of: 'SC260313', amounts: { 29: 15, 35: 1_200, 39: 1_200, 41: 1_200 }, waits: true })
// Fetches part of a waiting picking: all 15 of material 29 but 800 of the 1,200 of material 35, so
// 400 of that are left, and materials 39 and 41 are untouched. Only the first SKU of each material
// is posted.
scene(-2, STOREKEEPER, () => {
  const [thread = 0, label = 0] = [29, 35].map(id => materialSkusOf(id)[0]?.id)
  materialRecords.post('out', 'LL260335', {}, [
    { skuId: thread, number: 15 },
    { skuId: label, number: 800 },
  ])
})
take(-1, 'LL260336', { of: 'SC260321', amounts: { 17: 5.2 }, waits: true })
giveBack(-1, 'TL260332', { of: 'LL260331', amounts: { 4: 3 }, waits: true })
