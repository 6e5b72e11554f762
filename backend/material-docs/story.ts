import { PICK_ORDER_TYPE } from '@/common/states/documentStates'
import { materialRecords, materialStock } from '../books/books'
import { now } from '../company'
import { materialSkusOf } from '../material/materials'
import { scene } from '../story'
import { makePicking, saveDraft } from './pickings'

const STOREKEEPER = 'storekeeper'
const MAIN = 1

/** So much of every SKU of these materials, by their ids. */
const lines = (amounts: Record<number, number>) =>
  Object.entries(amounts).flatMap(([id, number]) =>
    materialSkusOf(Number(id)).map(({ id: skuId, materialId }) => ({ skuId, materialId, number })),
  )

interface Move {
  day: number
  /** Its own number, and those of its store records. */
  sn: string
  of: string
  amounts: Record<number, number>
  /** What the storekeeper has not handed out, or taken in, yet. */
  waits?: true
}

function move(type: 'LL' | 'TL', { day, sn, of: businessSn, amounts, waits }: Move) {
  scene(
    day,
    STOREKEEPER,
    () => makePicking({ type, businessSn, storehouseId: MAIN, lines: lines(amounts), post: !waits }),
    sn,
  )
}
const take = (picking: Move) => move('LL', picking)
const giveBack = (rest: Move) => move('TL', rest)

export { take }
