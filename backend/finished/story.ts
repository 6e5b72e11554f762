/*
 * Plays a set of store-ins, store-outs, returns and transfers through the same submit functions
 * that serve real requests, so documents, records and figures arise in the usual way. Each helper
 * wraps its call in a function and gives it to scene with a day and a staff name. The scenes build
 * on one another: pieces are stored before they are sent, and sent before they come back.
 */
import { now } from '../company'
import { skusOf } from '../goods/styles'
import { goodsRecords } from '../books/books'
import { orders } from '../production/orders'
import { scene } from '../story'
import { submit as takeBack } from './returns'
import { submit as storeIn } from './storeIns'
import { submit as sendOut } from './storeOuts'
import { goodsTransfers } from './transfers'

const KEEPER = 'huangzhiqiang'
const MAIN = 2

/**
 * The number applies per SKU: 50 for a style with six SKUs makes 300 pieces.
 */
const each = (goodsId: number, number: number) =>
  skusOf(goodsId).map(({ id: skuId }) => ({ goodsId, skuId, number }))

/** So many pieces of every SKU of the order come from production. */
function stored(day: number, ordersSn: string, number: number, sn?: string, isDirectStoreIn = 1) {
  // The order and the time are read inside act, when the scene is played, not when the helper is
  // called.
  const act = () =>
    storeIn({
      order: {
        produceOrdersSn: ordersSn,
        storehouseId: MAIN,
        businessTime: new Date(now()),
        remark: '',
        accountId: 1,
      },
      isDirectStoreIn,
      orderGoodsList: each(orders.bySn(ordersSn).goodsId, number),
      attachmentList: [],
    })
  // Where sn holds several numbers parted by spaces, the document's own comes first.
  scene(day, KEEPER, act, sn)
}

interface Sent {
  /** Of a linked system. */
  inStorehouseId?: number
  /** Leaves at once; else it waits. */
  isDirectOut?: number
}

/** So many pieces of every SKU of the order go to its client. */
function sent(day: number, ordersSn: string, number: number, sn?: string, more: Sent = {}) {
  // Goods leave at once unless told otherwise. Naming a linked system also sets
  // isDirectStoreInToIs, so they count as stored there on posting.
  const { inStorehouseId, isDirectOut = 1 } = more
  const act = () => {
    const { goodsId, clientId } = orders.bySn(ordersSn)
    sendOut({
      order: { storehouseId: MAIN, inStorehouseId, clientId, businessTime: new Date(now()), remark: '' },
      orderGoodsList: each(goodsId, number),
      attachmentList: [],
      produceOrdersSnList: [ordersSn],
      isDirectOut,
      isConvertOrderToIs: inStorehouseId ? 1 : 0,
      isDirectStoreInToIs: inStorehouseId ? 1 : 0,
      isStoreOutJst: 0,
      isStoreInJst: 0,
    })
  }
  scene(day, KEEPER, act, sn)
}

stored(-52, 'SC260303', 59, 'SCRK260301 CPDRK260301 CPRK260301')
sent(-48, 'SC260303', 57, 'SCCK260301 CPDCK260301 CPCK260301')
/** A client sends back some pieces of every SKU of a style. */
function returned(
  day: number,
  goodsId: number,
  businessSn: string,
  clientId: number,
  remark: string,
  sn: string,
  isDirectStoreIn = 1,
) {
  // Unlike sent, this does not look up style and client; both must be passed to fit the store-out
  // named in businessSn.
  const act = () =>
    takeBack({
      order: { businessSn, inStorehouseId: MAIN, clientId, businessTime: new Date(now()), remark },
      goodss: each(goodsId, 1).map(line => ({ ...line, rejectNumber: line.number })),
      attachments: [],
      isDirectStoreIn,
    })
  scene(day, KEEPER, act, sn)
}
// Of 59 stored per SKU 57 were sent, so with 1 back 3 lie in the warehouse and 56 can still be
// returned.
returned(-40, 24, 'SCCK260301', 2, '拉链不顺，客户退回', 'CPTH260301')

stored(-50, 'SC260304', 50)
sent(-46, 'SC260304', 50)
stored(-14, 'SC260306', 30)
sent(-10, 'SC260306', 30, 'SCCK260331')
// The last 0 leaves this return waiting to come in, yet it already lowers the returnable number
// from 30 to 29.
returned(-3, 1, 'SCCK260331', 1, '色差', 'CPTH260331', 0)
stored(-12, 'SC260307', 300)
stored(-8, 'SC260315', 50)
stored(-6, 'SC260311', 80)
// Submitted but not posted, so these 20 per SKU wait to leave and count in no outNumber yet.
sent(-1, 'SC260311', 20, 'SCCK260332', { isDirectOut: 0 })

stored(-10, 'SC260305', 25, 'SCRK260302')
stored(-4, 'SC260305', 10, 'SCRK260303')
// Two store-ins give 35 per SKU, of which 30 go on to the linked system and 5 stay.
sent(-3, 'SC260305', 30, 'SCCK260302', { inStorehouseId: 24 })
stored(-3, 'SC260310', 25, 'SCRK260304')
sent(-2, 'SC260310', 20, 'SCCK260303')

/** Between the warehouse and the one for online orders. */
function moved(
  day: number,
  goodsId: number,
  number: number,
  remark: string,
  sn: string,
  steps: ('out' | 'in')[],
) {
  // A function rather than a fixed object, so that now() is read when the scene is played.
  const order = () => ({ outStorehouseId: MAIN, inStorehouseId: 6, businessTime: new Date(now()), remark })
  const act = () => {
    const ordersSn = goodsTransfers.submit(order(), each(goodsId, number), [])
    // Sides are posted in the order listed, so out has to stand before in.
    for (const side of steps) goodsRecords.post(side, ordersSn)
  }
  scene(day, KEEPER, act, sn)
}
// The three transfers cover the possible stages: arrived, on the way after leaving, and submitted
// with nothing moved.
moved(-9, 1, 4, '补电商仓', 'CPDB260331', ['out', 'in'])
moved(-2, 12, 3, '直播备货', 'CPDB260332', ['out'])
moved(-1, 15, 2, '电商仓断码', 'CPDB260333', [])
