import { now } from '../company'
import { materialRecords } from '../books/books'
import { materials, materialSkusOf } from '../material/materials'
import { refuse } from '../serve'
import { scene } from '../story'
import { submit } from './transfers'

const STOREKEEPER = 'storekeeper'
const MAIN = 1
const CUT_PIECES = 3

/** So much of every SKU of these materials, taken to the cutting room. */
function transfer(amounts: Record<string, number>, remark: string) {
  const orderMaterialList = Object.entries(amounts).flatMap(([name, number]) => {
    const { id: materialId } = materials.where({ name })[0] ?? refuse(`没有物料 ${name}`)
    return materialSkusOf(materialId).map(({ id: materialSkuId }) => ({ materialId, materialSkuId, number }))
  })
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
