/*
 * Sends finished goods out of a warehouse, to a client or into a linked system. A store-out is
 * entered by hand or made by a posted store-in, and both ways meet in send, which submits the
 * goods record and may post it. Posting triggers the callback that sets the payment state, spreads
 * the pieces over production orders and, where wanted, books them into the linked system's stock.
 * Lists and details derive state, arrival and unpaid status from those records rather than from
 * the document.
 */
import {
  checkStoreOutRevoking,
  deleteStoreOutDraft,
  getStoreOut,
  listOrderedSkus,
  listStoreOuts,
  revokeStoreOut,
  saveStoreOutDraft,
  sendStoreOut,
  submitStoreOut,
  type StoreOutOrder,
  type StoreOutSave,
} from '@/areas/finished/storeOut/storeOuts.api'
import { PAYMENT_STATE } from '@/areas/finished/records/recordKinds'
import type { AttachmentRecord } from '@/common/attachments'
import { accMul, accSub, accSum } from '@/common/decimals'
import { figures, goodsRecords, goodsStock } from '../books/books'
import { documentName, Documents, DRAFT, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { countsOf, sumOf, type Line } from '../books/lines'
import { oneWayState } from '../books/progress'
import { between, fits, page, search } from '../collection'
import { now } from '../company'
import { styles } from '../goods/styles'
import { staffName } from '../organisation/staff'
import { clients } from '../partner/clients'
import { suppliers } from '../partner/suppliers'
import { orders } from '../production/orders'
import { skuLines } from '../production/record'
import { refuse, serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { extraOf, noteExtra } from './extras'
import { costOf, goodsFacts, maySeeCost, styleNames } from '../goods/facts'

/**
 * The price is for one piece: row multiplies it by the number and counts a missing price as 0.
 */
interface Sold extends Line {
  price?: number
}
interface StoreOut extends Document {
  produceOrdersSnList: string[]
  storehouseId: number
  /** Of a linked system, which gets the goods; and whether they are stored there at once. */
  inStorehouseId?: number
  isStored?: boolean
  /** The posted store-in that has brought it about. */
  madeBy?: string
  clientId?: number
  supplierId?: number
  businessTime: number
  planArriveDate?: number
  remark: string
  lines: Sold[]
  attachmentList: AttachmentRecord[]
}

/** As records call it. */
const KIND = 1
export const storeOuts = new Documents<StoreOut>('生产出库单')

function keep(save: StoreOutSave, state: number) {
  const { order, orderGoodsList, attachmentList, produceOrdersSnList = [] } = save
  // A storehouse id of 0 becomes undefined, since later steps take any id present as a linked
  // system. A price of 0 gives way to the SKU's cost in the same manner.
  return storeOuts.save('SCCK', state, {
    ...order,
    inStorehouseId: order.inStorehouseId || undefined,
    isStored: save.isDirectStoreInToIs === 1 || save.isStoreInJst === 1,
    businessTime: Number(new Date(order.businessTime)),
    planArriveDate: order.planArriveDate && Number(new Date(order.planArriveDate)),
    // Who may not see what a piece costs sends nothing.
    lines: orderGoodsList.map(({ skuId, number, price }) => ({
      skuId,
      number,
      price: price || costOf(skuId),
    })),
    attachmentList,
    produceOrdersSnList,
  })
}

/**
 * Expects a document already saved as submitted. When post is false the goods record stays waiting
 * until sendStoreOut posts it.
 */
function send(
  { ordersSn: businessSn, storehouseId: from, lines, businessTime, remark }: StoreOut,
  post: boolean,
) {
  if (!lines.length) refuse('请填写出库数量！')
  // Prices stay on the document; the goods record gets quantities alone.
  const moved = lines.map(({ skuId, number }) => ({ skuId, number }))
  goodsRecords.submit({ businessSn, businessItem: KIND, from, lines: moved, businessTime, remark })
  if (post) goodsRecords.post('out', businessSn, { businessTime })
  return businessSn
}
export const submit = (save: StoreOutSave) => send(keep(save, SUBMITTED), save.isDirectOut === 1)

interface FromStoreIn {
  produceOrdersSn: string
  storehouseId: number
  inStorehouseId?: number
  lines: readonly Line[]
  post: boolean
  isStored: boolean
  madeBy: string
}
/** What was stored in leaves again. */
export function makeStoreOut({ produceOrdersSn, lines, post, ...places }: FromStoreIn) {
  // The client comes from the production order, as the store-in does not pass one.
  const { clientId } = orders.bySn(produceOrdersSn)
  // The remaining fields in places are the two storehouses, isStored and madeBy. Time is the
  // moment of creation, not the store-in's businessTime.
  const storeOut = storeOuts.create('SCCK', SUBMITTED, {
    ...places,
    produceOrdersSnList: [produceOrdersSn],
    clientId,
    businessTime: now(),
    remark: '',
    lines: lines.map(({ skuId, number }) => ({ skuId, number, price: costOf(skuId) })),
    attachmentList: [],
  })
  return send(storeOut, post)
}

/** Pieces for each of the orders that still lack some; the last takes the rest. */
function shares(skuId: number, number: number, sns: readonly string[]) {
  // Each share is taken off the rest before the next order is looked at, so the shares add up to
  // the number. An empty list of orders gives no shares.
  let rest = number
  return sns.map((ordersSn, index) => {
    const line = orders.bySn(ordersSn).content.orderGoodsList.find(one => one.skuId === skuId)
    // Pieces sent earlier are read from the figures, which the posting callback extends line by
    // line, so a later line for the same SKU sees the earlier one.
    const sent = figures.sum('number', { ordersSn, skuId, field: 'outNumber' })
    // An order without this SKU, or one already sent in excess, lacks 0 rather than a negative
    // amount.
    const lacks = Math.max(0, accSub(line?.number ?? 0, sent))
    // With 30 pieces, a first order lacking 20 and a last one lacking 5, the first gets 20 and the
    // last 10: the surplus lands on the last order.
    const part = index === sns.length - 1 ? rest : Math.min(rest, lacks)
    rest = accSub(rest, part)
    return { ordersSn, number: part }
  })
}

goodsRecords.onPost('out', KIND, ({ ordersSn: sn, businessSn, businessTime, lines }) => {
  // The record says what moved, the document where to and for which orders. Figures, stock and
  // payment state are filed under the record's sn.
  const { produceOrdersSnList, inStorehouseId, isStored } = storeOuts.bySn(businessSn)
  // Goods for a linked system do not enter the unpaid list, since that looks for OPEN.
  noteExtra(sn, { paymentState: inStorehouseId ? PAYMENT_STATE.UNKNOWN : PAYMENT_STATE.OPEN })
  for (const { skuId, number } of lines) {
    // Orders with a share of 0 get no entry; the spread supplies ordersSn and number.
    for (const share of shares(skuId, number, produceOrdersSnList))
      if (share.number) figures.add({ sn, businessTime, skuId, field: 'outNumber', ...share })
    // Without isStored the pieces leave here but enter no stock there, and row shows them as on
    // the way.
    if (inStorehouseId && isStored)
      goodsStock.add({
        sn,
        businessTime,
        storehouseId: inStorehouseId,
        skuId,
        number,
        businessSn,
        businessItemName: documentName(businessSn),
      })
  }
})

export function revoke(sn: string) {
  storeOuts.mustBe(sn, SUBMITTED)
  goodsRecords.revokeSource(sn)
  // Marked last, so a throw in the steps before leaves the document submitted.
  storeOuts.change(sn, { state: REVOKED })
}

// The number passed in is that of the revoked record. Store-outs made from that store-in are
// withdrawn with it; for records that brought about no store-out the loop finds nothing.
goodsRecords.onRevoke(madeBy => {
  for (const { ordersSn } of storeOuts.where({ madeBy, state: SUBMITTED })) revoke(ordersSn)
})

const stateOf = ({ ordersSn, state }: StoreOut) =>
  state === SUBMITTED ? oneWayState(4, 5)(goodsRecords.progress(ordersSn)) : state

/** Of a document, whether something that has left is still to be paid. */
const waitsForMoney = ({ ordersSn }: Pick<StoreOut, 'ordersSn'>) =>
  goodsRecords
    .list('out')
    .posted.some(
      one =>
        one.businessSn === ordersSn &&
        one.state !== REVOKED &&
        extraOf(one.ordersSn)?.paymentState === PAYMENT_STATE.OPEN,
    )

function row(storeOut: StoreOut): StoreOutOrder {
  const { lines, clientId, supplierId, storehouseId, inStorehouseId, produceOrdersSnList } = storeOut
  const there = storehouses.find(inStorehouseId)
  // Arrival is all or nothing: of 57 pieces sent to a linked system, isStored shows 57 arrived and
  // 0 on the way, otherwise 0 and 57. Without a linked system both are 0. The same pair fills the
  // is, jst and tp fields.
  const arrived = there && storeOut.isStored ? sumOf(goodsRecords.progress(storeOut.ordersSn).out) : 0
  const onTheWay = there ? sumOf(goodsRecords.progress(storeOut.ordersSn).out) - arrived : 0
  return {
    ...storeOut,
    state: stateOf(storeOut),
    clientName: clients.find(clientId)?.clientName,
    supplierName: suppliers.find(supplierId)?.supplierName,
    storehouseName: storehouses.find(storehouseId)?.name,
    inStorehouseName: there?.name,
    inStorehouseType: there?.type,
    isSumWinNumber: onTheWay,
    isSumStoreInNumber: arrived,
    jstSumWinNumber: onTheWay,
    jstSumStoreInNumber: arrived,
    tpSumWinNumber: onTheWay,
    tpSumStoreInNumber: arrived,
    sumStoreOutNumber: sumOf(lines),
    sumCostPrice: accSum(lines.map(({ number, price = 0 }) => accMul(number, price))),
    produceBatchSnList: produceOrdersSnList.map(ordersSn => {
      const { produceBatchSn, goodsId } = orders.bySn(ordersSn)
      return { ordersSn, produceBatchSn, goodsSn: styles.get(goodsId).goodsSn }
    }),
    handler: staffName(storeOut.handlerId),
    lastHandler: staffName(storeOut.lastHandlerId),
  }
}
/** What printing tells of it. */
export const storeOutFigures = (sn: string) => row(storeOuts.bySn(sn))

serve(listStoreOuts, ({ body, query }) => {
  const { state, tab, goodsIdList, paymentStateList, remark = '', businessTimeBegin, businessTimeEnd } = body
  const matching = storeOuts
    .all()
    .filter(
      one =>
        fits(one, body, 'ordersSn', 'storehouseId', 'clientId', 'handlerId') &&
        (!goodsIdList || one.lines.some(({ skuId }) => goodsIdList.includes(goodsFacts(skuId).goodsId))) &&
        one.remark.includes(remark) &&
        between(one.businessTime, businessTimeBegin, businessTimeEnd),
    )
  // Unpaid documents can be asked for by tab or through the list of payment states.
  const isUnpaid = tab === PAYMENT_STATE.OPEN || paymentStateList?.includes(PAYMENT_STATE.OPEN)
  // Style names and production order numbers are joined into one text so that a single search
  // field covers both.
  const rows = matching.map(one => ({
    ...row(one),
    names: `${styleNames(one.lines.map(({ skuId }) => skuId))} ${one.produceOrdersSnList.join(' ')}`,
  }))
  const found = search(rows, body.searchKey, 'ordersSn', 'clientName', 'storehouseName', 'names')
  // Counted after the search but before the state filter, so the tab's number follows the search
  // and does not change with the chosen state. One open posted record is enough to make a document
  // unpaid.
  const unpaid = found.filter(waitsForMoney)
  const inTab = (isUnpaid ? unpaid : found).filter(one => state === undefined || state === one.state)
  return page(inTab, query, { waitPaymentTabCount: unpaid.length })
})

serve(getStoreOut, ({ query: { ordersSn }, session }) => {
  const storeOut = storeOuts.bySn(ordersSn)
  const { waitOut } = goodsRecords.progress(ordersSn)
  const waiting = countsOf(waitOut)
  // The batch list is taken out of the order because it is answered separately, with ordersSn
  // repeated as produceOrdersSn.
  const { produceBatchSnList = [], ...order } = row(storeOut)
  // Without the right to see costs, both the total here and the price on each line are left out.
  return {
    order: { ...order, sumCostPrice: maySeeCost(session) ? order.sumCostPrice : undefined },
    orderGoodsList: storeOut.lines.map(({ skuId, number, price }) => ({
      ...goodsFacts(skuId),
      number,
      price: maySeeCost(session) ? price : undefined,
      woutNumber: waiting.of(skuId),
    })),
    attachmentList: storeOut.attachmentList,
    produceOrdersSnList: storeOut.produceOrdersSnList,
    produceBatchSnList: produceBatchSnList.map(one => ({ ...one, produceOrdersSn: one.ordersSn })),
  }
})

// Rows are per order and SKU, so a SKU found in two requested orders appears twice.
serve(listOrderedSkus, ({ body, session }) =>
  body.flatMap(ordersSn =>
    skuLines(orders.bySn(ordersSn)).map(({ skuId, number, cutBedNumber, storeInNumber, outNumber }) => ({
      ...goodsFacts(skuId),
      ordersSn,
      number: Number(number),
      cutBedNumber,
      storeInNumber,
      outNumber,
      price: maySeeCost(session) ? costOf(skuId) : undefined,
    })),
  ),
)

const saved = (ordersSn: string) => ({ order: { ordersSn } })
serve(saveStoreOutDraft, ({ body }) => saved(keep(body, DRAFT).ordersSn), {
  right: 'produceStoreOutOrderDraft',
})
const right = { right: 'produceStoreOutOrderSubmit' } as const
serve(submitStoreOut, ({ body }) => saved(submit(body)), right)
// Posts what was submitted without isDirectOut; the callback above then books figures and payment
// state.
serve(sendStoreOut, ({ query }) => void goodsRecords.post('out', query.ordersSn), right)
serve(deleteStoreOutDraft, ({ query }) => storeOuts.deleteDraft(query.ordersSn), {
  right: 'produceStoreOutOrderDeleteDraft',
})
// Answers 1 when the goods went to a linked system, otherwise 0.
serve(checkStoreOutRevoking, ({ query }) => (storeOuts.bySn(query.ordersSn).inStorehouseId ? 1 : 0))
serve(revokeStoreOut, ({ query }) => revoke(query.ordersSn), { right: 'produceStoreOutOrderDestroy' })
