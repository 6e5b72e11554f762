/*
 * Replays a made-up history of requests and plans through the ordinary functions, so that states
 * and tasks come about as they do in use. Each action is handed to scene with a day and a user,
 * and for a new document also with its number. A request comes before the plan that answers it,
 * and a rejection, revocation or finish comes after the document it concerns.
 */
import { now } from '../company'
import { skusOf } from '../goods/styles'
import { scene, storyDay } from '../story'
import { finishPlan, revokePlan, savePlan, submitPlan } from './plans'
import { ask, end, REJECTED, REVOKED } from './requests'

const TRADE_SYSTEM = 2

/**
 * Every SKU of the goods gets the full number: 60 means 60 pieces of each, not 60 shared among
 * them.
 */
const each = (goodsId: number, number: number) =>
  skusOf(goodsId).map(({ id: skuId }) => ({ skuId, goodsId, number }))

interface Wish {
  day: number
  /**
   * The part after the first four characters also goes into the client's key, so SCQQ260335 is
   * asked for under BH260335.
   */
  sn: string
  goods: [goodsId: number, piecesOfEachSku: number][]
  due: number
  remark?: string
  clientId?: number
}

/** The client's shops ask for goods through their own system. */
const wish = ({ day, sn, goods, due, remark = '', clientId = 1 }: Wish) =>
  scene(
    day,
    'hexiaolin',
    () =>
      ask({
        businessItem: TRADE_SYSTEM,
        businessKey: `BH${sn.slice(4)}`,
        orderType: 1,
        storehouseId: 2,
        clientId,
        wishDeliveryTime: storyDay(due),
        businessTime: now(),
        remark,
        lines: goods.flatMap(([goodsId, number]) => each(goodsId, number)),
      }),
    sn,
  )

interface Told {
  day: number
  sn: string
  /**
   * A plan in this story covers one style, whereas a wish may list several.
   */
  goods: [goodsId: number, piecesOfEachSku: number]
  due: number
  /**
   * Ties the plan to the request it answers and must equal that request's number; without it the
   * plan answers none.
   */
  businessSn?: string
  isDraft?: boolean
}
/**
 * The action is passed as a function, so now() is read when scene runs it and not while the story
 * is being put together.
 */
const plan = ({ day, sn, goods, due, businessSn, isDraft }: Told) =>
  scene(
    day,
    'zhoumin',
    () =>
      (isDraft ? savePlan : submitPlan)({
        order: {
          businessSn,
          orderType: 1,
          storehouseId: 2,
          clientId: 1,
          remark: '',
          deliveryTime: new Date(storyDay(due)),
          contractTime: '',
          businessTime: new Date(now()),
        },
        orderGoodsList: each(...goods),
        attachmentList: [],
      }),
    sn,
  )

// Asked for on day -88 and planned on day -86 with the same goods, pieces and due day. The shared
// number is what takes the request beyond waiting.
wish({ day: -88, sn: 'SCQQ260335', goods: [[24, 60]], due: -45, clientId: 2 })
plan({ day: -86, sn: 'JH260334', goods: [24, 60], due: -45, businessSn: 'SCQQ260335' })
wish({ day: -36, sn: 'SCQQ260334', goods: [[2, 160]], due: -1, remark: '国庆前到店' })
plan({ day: -34, sn: 'JH260333', goods: [2, 160], due: -1, businessSn: 'SCQQ260334' })

wish({ day: -12, sn: 'SCQQ260331', goods: [[9, 20]], due: 25 })
plan({ day: -11, sn: 'JH260331', goods: [9, 20], due: 25, businessSn: 'SCQQ260331' })
wish({ day: -10, sn: 'SCQQ260332', goods: [[14, 200]], due: 5, remark: '请于一周内交货' })
// Works only because no plan answers this request; otherwise `end` would return false and leave it
// unchanged.
scene(-9, 'zhoumin', () =>
  end('SCQQ260332', REJECTED, { rejectCause: '一周内无法完成，面料需从外地调拨', attachments: [] }),
)
wish({ day: -8, sn: 'SCQQ260333', goods: [[11, 30]], due: 30 })
scene(-7, 'hexiaolin', () => end('SCQQ260333', REVOKED))
// No plan here names this request or the two after it, so they are left to be planned or refused.
wish({ day: -3, sn: 'SCQQ260336', goods: [[4, 10]], due: 28, remark: '旗舰店补货', clientId: 0 })
wish({ day: -2, sn: 'SCQQ260337', goods: [[4, 30]], due: 28 })
wish({
  day: -1,
  sn: 'SCQQ260338',
  goods: [
    [1, 25],
    [3, 15],
  ],
  due: 35,
})

// The plans from here on name no request; one is finished, one revoked and one remains a draft.
plan({ day: -20, sn: 'JH260332', goods: [18, 40], due: 15 })
scene(-15, 'zhoumin', () => finishPlan('JH260332'))
plan({ day: -14, sn: 'JH260335', goods: [12, 50], due: 20 })
scene(-13, 'zhoumin', () => revokePlan('JH260335'))
plan({ day: -4, sn: 'JH260336', goods: [19, 60], due: 30 })
plan({ day: -1, sn: 'JH260337', goods: [23, 30], due: 40, isDraft: true })
