/*
 * Registers scenes in which the storekeeper moves materials from warehouse 1 to warehouse 3 and
 * counts stock. Each scene has a negative offset, an actor, an action and the document numbers
 * that go with it. Later scenes name a transfer by the number listed with an earlier one, so a
 * transfer has to be submitted before it is posted out or in. The first transfer is posted out and
 * in, the second only out, and the third stays submitted.
 */
import { now } from '../company'
import { materialRecords } from '../books/books'
import { materials, materialSkusOf } from '../material/materials'
import { materialChecks } from '../material/stockChecks'
import { refuse } from '../serve'
import { scene } from '../story'
import { submit } from './transfers'

const STOREKEEPER = 'storekeeper'
const MAIN = 1
const CUT_PIECES = 3

/**
 * Takes the first material of this name, and refuses an unknown name so that a misspelt one does
 * not pass as a material without SKUs.
 */
const skusNamed = (name: string) =>
  materialSkusOf((materials.where({ name })[0] ?? refuse(`没有物料 ${name}`)).id)

/** So much of every SKU of these materials, taken to the cutting room. */
function transfer(amounts: Record<string, number>, remark: string) {
  // The amount is not shared out among the SKUs: with 300 for a material of two SKUs, each of them
  // gets a line of 300.
  const orderMaterialList = Object.entries(amounts).flatMap(([name, number]) =>
    skusNamed(name).map(({ id: materialSkuId, materialId }) => ({ materialId, materialSkuId, number })),
  )
  const places = { outStorehouseId: MAIN, inStorehouseId: CUT_PIECES }
  const order = { ...places, businessTime: new Date(now()), remark }
  return submit({ order, orderMaterialList, attachmentList: [] })
}

scene(
  -16,
  STOREKEEPER,
  () => transfer({ 无纺衬: 300, 有纺衬: 120 }, '裁床备衬'),
  'WLDB260331 WLDCK260331 WLDRK260331',
)
scene(-15, STOREKEEPER, () => materialRecords.post('out', 'WLDB260331'), 'WLCK260331')
scene(-15, STOREKEEPER, () => materialRecords.post('in', 'WLDB260331'), 'WLRK260331')
scene(
  -6,
  STOREKEEPER,
  () => transfer({ 松紧带: 800, 织带: 260, 洗水唛: 5_000 }, '下周大货用'),
  'WLDB260332 WLDCK260332 WLDRK260332',
)
scene(-5, STOREKEEPER, () => materialRecords.post('out', 'WLDB260332'), 'WLCK260332')
scene(
  -1,
  STOREKEEPER,
  () => transfer({ 隐形拉链: 400, 人字带: 150.5 }, '连衣裙补料'),
  'WLDB260333 WLDCK260333 WLDRK260333',
)

/** What was found of the SKUs of these materials, one after the other. */
function countOf(storehouseId: number, found: Record<string, number[]>, remark: string) {
  const counts = Object.entries(found).flatMap(([name, numbers]) =>
    skusNamed(name).flatMap(({ id: skuId }, place) => {
      // Numbers belong to SKUs by position. With [1000, 992] and three SKUs the third is left out
      // as not counted, while a 0 in the list would be kept as a count.
      const number = numbers[place]
      return number === undefined ? [] : { skuId, number }
    }),
  )
  return materialChecks.write({ storehouseId, remark }, counts)
}

scene(
  -13,
  STOREKEEPER,
  () => {
    const sn = countOf(CUT_PIECES, { 无纺衬: [298.5], 有纺衬: [121] }, '裁床用完盘点')
    // StockChecks.submit saves the details once more before it posts, and a remark left out would
    // be stored as blank, so the warehouse and remark are given again.
    materialChecks.submit(sn, { storehouseId: CUT_PIECES, remark: '裁床用完盘点' })
  },
  'WLPD260302',
)
/** Under way: the rib and the first fabric are counted. */
scene(
  -1,
  STOREKEEPER,
  () => countOf(MAIN, { '32支精梳棉汗布': [997, 1_000, 1_005.5], '1+1罗纹': [1_000, 992] }, '月度盘点'),
  'WLPD260303',
)
