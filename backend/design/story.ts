/*
 * Tells the demo history of lent samples, of designs as well as styles. lend sets a scene and
 * hands its story back, so that bringBack can work out the same lines again and return all or some
 * of them. Further scenes revoke documents or pass a loan on to somebody else.
 */
import { skusOf } from '../goods/styles'
import { now } from '../company'
import { scene } from '../story'
import { skusOfDesign } from './designs'
import { handOver } from './holders'
import { designLendings, styleLendings } from './lendings'

const KEEPER = 'zhengjiahui'
/**
 * The first is a warehouse and the others are staff, so the two 4s have nothing to do with each
 * other.
 */
const [SAMPLE_ROOM, ZHOU_MIN, HE_XIAOLIN, WU_LIHUA, LIU_JIANGUO, XU_WENJING] = [4, 4, 5, 7, 8, 24]

interface Story {
  sn: string
  day: number
  borrowerId: number
  /** A piece of each of the first SKUs of these designs or styles. */
  of: number[]
  /**
   * Counted per design or style: two designs with 4 make up to eight lines.
   */
  skus: number
  remark?: string
}

/**
 * Loans of designs begin with SJKJH, so the prefix tells the two kinds apart.
 */
const isStyle = (sn: string) => sn.startsWith('YJ')
const lendingOf = (sn: string) => (isStyle(sn) ? styleLendings : designLendings)

/**
 * Lines come design by design, in the sequence of "of"; a partial return relies on this, as it
 * takes them from the front.
 */
const linesOf = ({ sn, of, skus }: Story) =>
  of.flatMap(id =>
    (isStyle(sn) ? skusOf(id) : skusOfDesign(id))
      .slice(0, skus)
      .map(({ id: skuId }) => ({ skuId, number: 1 })),
  )

function lend(story: Story) {
  const { sn, day, borrowerId, remark = '' } = story
  const order = { outStorehouseId: SAMPLE_ROOM, borrowerId, remark }
  // The time is read when the scene acts, not when the story is set up.
  const act = () => lendingOf(sn).lend({ ...order, businessTime: new Date(now()) }, linesOf(story))
  scene(day, KEEPER, act, sn)
  return story
}

/** All of it, or the first pieces. */
function bringBack(story: Story, day: number, backSn: string, pieces?: number) {
  const { sn, borrowerId } = story
  const order = {
    borrowOrdersSn: sn,
    ordersSn: sn,
    inStorehouseId: SAMPLE_ROOM,
    backerId: borrowerId,
    remark: '',
  }
  // The lending is chosen by the number of the loan, since a return's own number begins with YG or
  // SJKGH. Without pieces the slice keeps every line.
  const act = () =>
    lendingOf(sn).giveBack({ ...order, businessTime: new Date(now()) }, linesOf(story).slice(0, pieces))
  scene(day, KEEPER, act, backSn)
}

const toClient = lend({
  sn: 'SJKJH260331',
  day: -20,
  borrowerId: ZHOU_MIN,
  of: [3, 5],
  skus: 4,
  remark: '带去云汀里看版',
})
bringBack(toClient, -17, 'SJKGH260331')

const toFair = lend({
  sn: 'SJKJH260332',
  day: -14,
  borrowerId: HE_XIAOLIN,
  of: [2, 8, 9],
  skus: 3,
  remark: '素野秋季订货会',
})
bringBack(toFair, -10, 'SJKGH260332', 3)
// The first return took three lines, which are design 2 if it has three SKUs. Narrowing "of" to
// design 8 makes the slice start there. This return is then revoked, so its two pieces count as
// lent again.
bringBack({ ...toFair, of: [8] }, -8, 'SJKGH260333', 2)
scene(-8, KEEPER, () => designLendings.revokeReturn('SJKGH260333'))

lend({ sn: 'SJKJH260333', day: -9, borrowerId: LIU_JIANGUO, of: [4], skus: 1, remark: '配面料' })
scene(-7, 'wulihua', () => handOver('SJKJH260333', WU_LIHUA))
scene(-4, KEEPER, () => handOver('SJKJH260333', XU_WENJING))

lend({ sn: 'SJKJH260334', day: -6, borrowerId: ZHOU_MIN, of: [7], skus: 2 })
scene(-6, KEEPER, () => designLendings.revokeLoan('SJKJH260334'))

lend({ sn: 'SJKJH260335', day: -2, borrowerId: HE_XIAOLIN, of: [10], skus: 6, remark: '小麦田拍照' })

const sizeSet = lend({ sn: 'YJ260331', day: -18, borrowerId: WU_LIHUA, of: [1], skus: 4, remark: '核对尺码' })
bringBack(sizeSet, -16, 'YG260331')
const forShoot = lend({ sn: 'YJ260332', day: -5, borrowerId: ZHOU_MIN, of: [19, 22], skus: 2 })
// One of up to four pieces comes back, so the loan stays partly open.
bringBack(forShoot, -3, 'YG260332', 1)
lend({ sn: 'YJ260333', day: -1, borrowerId: XU_WENJING, of: [2], skus: 1, remark: '对版验货' })
