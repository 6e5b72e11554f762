/*
 * Serves the records of finished goods going in and out of the storehouses. A pending record holds
 * what is asked for; posting against it makes a posted record, and goodsRecords keeps both. What
 * the books do not know, such as payment and rework, is noted in extras under the number of the
 * posted record and joined in when a record is shown. Storing in may set off further documents: a
 * rework for defects and a store-out for the good pieces. Revoking a record takes its rework back.
 */
import { REWORK_SOURCE, REWORK_STATUS } from '@/areas/quality/rework/rework'
import type { Side } from '@/areas/warehouse-docs'
import { PAYMENT_STATE } from '@/areas/finished/records/recordKinds'
import {
  editStoredOut,
  getAwaitedIn,
  getAwaitedInOf,
  getAwaitedOut,
  getAwaitedOutOf,
  getStoredIn,
  getStoredOut,
  giveUpIn,
  giveUpOut,
  listAwaitedIn,
  listAwaitedOut,
  listGoodsStored,
  listStoredIn,
  listStoredOut,
  revokeStoredIn,
  revokeStoredOut,
  storeIn,
  storeOut,
  type FinishedRecordOrder,
  type FinishedRecordQuery,
} from '@/areas/finished/records/records.api'
import { checkGoodsStoreInRevoking } from '@/areas/finished/storeIn/storeInRevoking.api'
import type { AttachmentRecord } from '@/common/attachments'
import { goodsRecords, goodsStock } from '../books/books'
import { REVOKED } from '../books/Documents'
import { countsOf, sumOf } from '../books/lines'
import type { PendingRecord, StoreRecord } from '../books/StoreRecords'
import { between, fits, newestFirst, page, search } from '../collection'
import { styles } from '../goods/styles'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { orders } from '../production/orders'
import { makeRework, producedFor, reworkStateOf, takeBack } from '../quality/rework'
import { serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { extraOf, noteExtra } from './extras'
import { goodsFacts, styleNames } from '../goods/facts'
import { oweLess, storeIns } from './storeIns'
import { makeStoreOut } from './storeOuts'

/**
 * The two kinds are told apart by this field alone, so a posted record must not get one.
 */
const isPending = (record: StoreRecord | PendingRecord): record is PendingRecord => 'asked' in record
/**
 * The first name is for what waits, the second for what has moved.
 */
const SUMS = {
  in: ['sumStoreWinNumber', 'sumStoreInNumber'],
  out: ['sumStoreWoutNumber', 'sumStoreOutNumber'],
} as const

/**
 * The head of a record for lists, details and prints. Production facts are filled in if the
 * business number is that of a store-in order, and stay undefined otherwise.
 */
function recordOrder(record: StoreRecord | PendingRecord): FinishedRecordOrder {
  const { side, ordersSn, businessSn, storehouseId, otherStorehouseId, supplierId, lines } = record
  const [storeInOrder] = storeIns.where({ ordersSn: businessSn })
  const produced = storeInOrder && orders.bySn(storeInOrder.produceOrdersSn)
  const { paymentState, paymentTime, reworkOrderSn } = extraOf(ordersSn) ?? {}
  // The other storehouse is the source for goods coming in and the destination for goods going
  // out.
  const there = storehouses.find(otherStorehouseId)?.name
  return {
    ...record,
    paymentState,
    paymentTime,
    storehouseName: storehouses.get(storehouseId).name,
    [side === 'in' ? 'outStorehouseName' : 'inStorehouseName']: there,
    supplierName: suppliers.find(supplierId)?.supplierName,
    produceBatchSn: produced?.produceBatchSn,
    goodsSn: produced && styles.get(produced.goodsId).goodsSn,
    reworkOrderSn,
    goodsReworkOrderState: reworkOrderSn ? reworkStateOf(reworkOrderSn) : undefined,
    associationBusinessTime: goodsRecords.pending(side, businessSn).businessTime,
    [SUMS[side][isPending(record) ? 0 : 1]]: sumOf(lines),
    handler: staffName(record.handlerId),
    lastHandler: staffName(record.lastHandlerId),
  }
}

/** What printing tells of it; what waited is printed once all has moved. */
export function finishedFigures(side: Side, sn: string) {
  // The prefix decides whether the number is looked up among the pending records or the posted
  // ones.
  const record = sn.startsWith('CPD') ? goodsRecords.pending(side, sn) : goodsRecords.posted(sn)
  const moved = isPending(record) ? record.done : record.lines
  // Overrides the sum of what has moved. A pending record with 6 of 10 pieces in has 4 in its
  // lines and 6 in done, so it prints 6.
  return { ...recordOrder(record), [SUMS[side][1]]: sumOf(moved) }
}

function detail(record: StoreRecord | PendingRecord) {
  const { side, lines, attachmentList = [] } = record
  // A pending record lists what was asked, so that a SKU that has fully moved keeps its row. With
  // 10 asked and 6 in, the row shows winNumber 4 and inNumber 6; a posted record has a single
  // number.
  const shown = isPending(record) ? record.asked : lines
  const waiting = isPending(record) ? countsOf(lines) : undefined
  const done = isPending(record) ? countsOf(record.done) : undefined
  const [waits, moved] = side === 'in' ? ['winNumber', 'inNumber'] : ['woutNumber', 'outNumber']
  return {
    order: recordOrder(record),
    orderGoodsList: shown.map(({ skuId, number }, index) => ({
      id: index + 1,
      ...goodsFacts(skuId),
      ...(waiting && done
        ? { [String(waits)]: waiting.of(skuId), [String(moved)]: done.of(skuId) }
        : { number }),
    })),
    attachmentList,
  }
}

/**
 * Filters in two stages: found holds what matches the fields of the query, rows narrows it by tab
 * and search key. The count for the tab comes from found, so neither of these changes it.
 */
function listed(records: readonly (StoreRecord | PendingRecord)[], query: FinishedRecordQuery) {
  // A revoked record no longer waits for its payment, whatever state was noted.
  const isUnpaid = ({ ordersSn, state }: StoreRecord) =>
    state !== REVOKED && extraOf(ordersSn)?.paymentState === PAYMENT_STATE.OPEN
  // A record without a payment time or state is compared as 0. Without a list of states this
  // filter lets everything through.
  const found = records.filter(
    one =>
      fits(one, query, 'ordersSn', 'storehouseId', 'handlerId', 'state') &&
      (one.remark ?? '').includes(query.remark ?? '') &&
      between(one.businessTime, query.businessTimeBegin, query.businessTimeEnd) &&
      between(one.createTime, query.createTimeBegin, query.createTimeEnd) &&
      between(extraOf(one.ordersSn)?.paymentTime ?? 0, query.paymentTimeBegin, query.paymentTimeEnd) &&
      (query.paymentStateList?.includes(extraOf(one.ordersSn)?.paymentState ?? 0) ?? true),
  )
  const rows = found
    .filter(one => query.tab !== PAYMENT_STATE.OPEN || isUnpaid(one))
    .toSorted(newestFirst)
    .map(one => ({ ...recordOrder(one), names: styleNames(one.lines.map(({ skuId }) => skuId)) }))
  // The search runs over the finished rows because the names of storehouse and styles are not in
  // the records themselves.
  const fields = ['ordersSn', 'businessSn', 'storehouseName', 'names'] as const
  return {
    rows: search(rows, query.searchKey, ...fields),
    waitPaymentTabCount: found.filter(isUnpaid).length,
  }
}
/**
 * The lists differ in side and half alone. From the paging values of the request, just the page is
 * passed on.
 */
function serveList(call: typeof listStoredIn, side: Side, half: 'pending' | 'posted') {
  serve(call, ({ body, query }) => {
    const { rows, waitPaymentTabCount } = listed(goodsRecords.list(side)[half], body)
    return page(rows, { page: query.page }, { waitPaymentTabCount })
  })
}
serveList(listAwaitedIn, 'in', 'pending')
serveList(listStoredIn, 'in', 'posted')
serveList(listAwaitedOut, 'out', 'pending')
serveList(listStoredOut, 'out', 'posted')

serve(getAwaitedIn, ({ query }) => detail(goodsRecords.pending('in', query.ordersSn)))
serve(getAwaitedInOf, ({ query }) => detail(goodsRecords.pending('in', query.businessSn)))
serve(getStoredIn, ({ query }) => detail(goodsRecords.posted(query.ordersSn)))
serve(getAwaitedOut, ({ query }) => detail(goodsRecords.pending('out', query.ordersSn)))
serve(getAwaitedOutOf, ({ query }) => detail(goodsRecords.pending('out', query.businessSn)))
serve(getStoredOut, ({ query }) => detail(goodsRecords.posted(query.ordersSn)))

const given = (
  { remark, businessTime }: { remark: string; businessTime: Date },
  attachmentList: AttachmentRecord[],
) => ({
  remark,
  businessTime: new Date(businessTime),
  attachmentList,
})

/** Defects that came in with the others go back to the factory at once. */
function sendBack(
  storedSn: string,
  produceOrdersSn: string,
  { storehouseId, supplierId = 0 }: PendingRecord,
  defects: readonly { skuId: number; number: number }[],
) {
  // The defects are all booked under the style of the production order.
  const { goodsId, id } = orders.bySn(produceOrdersSn)
  const save = {
    order: {
      goodsId,
      produceOrdersSn,
      businessId: id,
      businessItem: REWORK_SOURCE.PRODUCE_ORDER.stored,
      storehouseId,
      supplierId,
      businessTime: new Date(),
      remark: '',
    },
    orderGoodsList: defects.map(line => ({ ...line, goodsId })),
    inspectionDtRepairs: [],
    attachmentList: [],
  }
  return makeRework(save, storedSn)
}

// Runs for a revoked record of either side. A rework that was revoked on its own is left alone, so
// that it is not taken back twice.
goodsRecords.onRevoke(sn => {
  const { reworkOrderSn } = extraOf(sn) ?? {}
  if (reworkOrderSn && reworkStateOf(reworkOrderSn) !== REWORK_STATUS.REVOKE) takeBack(reworkOrderSn)
})

serve(
  storeIn,
  ({ body: { order, orderGoodsList, attachmentList, isProduceStoreOut, isDirectStoreOut } }) => {
    // Storehouse, supplier and business number are needed for the documents that follow the
    // posting.
    const pending = goodsRecords.pending('in', order.winSn)
    // A SKU can give two lines: 8 good and 2 to rework are posted as 8 and 2, so 10 pieces come
    // in. Zero or missing numbers give no line.
    const good = orderGoodsList.flatMap(({ skuId, number }) => (number ? { skuId, number } : []))
    const defects = orderGoodsList.flatMap(({ skuId, reworkNumber: number }) =>
      number ? { skuId, number } : [],
    )
    const { ordersSn } = goodsRecords.post('in', order.winSn, given(order, attachmentList), [
      ...good,
      ...defects,
    ])
    const [made] = storeIns.where({ ordersSn: pending.businessSn })
    // Goods that did not come by a store-in order may still belong to a production order, which
    // producedFor looks up from the business number.
    const produceOrdersSn = made?.produceOrdersSn ?? producedFor(pending.businessSn)
    // Defects go back if they came by a store-in order. The rework is noted under the posted
    // number, where onRevoke finds it, and the debt is lowered by the defective pieces.
    if (made && defects.length) {
      const rework = sendBack(ordersSn, produceOrdersSn, pending, defects)
      noteExtra(ordersSn, { reworkOrderSn: rework.ordersSn })
      oweLess(ordersSn, sumOf(defects))
    }
    // Just the good pieces go on to production's store-out, from the storehouse they came into;
    // the defects are in the rework.
    if (produceOrdersSn && isProduceStoreOut && good.length)
      makeStoreOut({
        produceOrdersSn,
        storehouseId: pending.storehouseId,
        lines: good,
        post: isDirectStoreOut === 1,
        isStored: false,
        madeBy: ordersSn,
      })
    return { order: { ordersSn } }
  },
  { right: 'goodsStoreInOrderSubmit' },
)
serve(
  storeOut,
  ({ body: { order, orderGoodsList, attachmentList } }) => {
    // Lines with nothing to move are not posted.
    const moved = orderGoodsList.filter(({ number }) => number)
    const { ordersSn } = goodsRecords.post('out', order.woutSn, given(order, attachmentList), moved)
    if (order.paymentTime) noteExtra(ordersSn, { paymentTime: Number(new Date(order.paymentTime)) })
    return { order: { ordersSn } }
  },
  { right: 'goodsStoreOutOrderSubmit' },
)
serve(
  editStoredOut,
  ({ body: { editType, order, attachmentList } }) => {
    // One kind of edit per request: payment state and time belong to the extras, remark and
    // attachments to the record itself.
    const { ordersSn, paymentState, paymentTime, remark } = order
    if (editType === 1) noteExtra(ordersSn, { paymentState })
    // An empty time is handed on as it is; converted, null would become 0 and undefined NaN.
    if (editType === 2) noteExtra(ordersSn, { paymentTime: paymentTime && Number(new Date(paymentTime)) })
    if (editType === 3) goodsRecords.amend(ordersSn, { remark })
    if (editType === 4) goodsRecords.amend(ordersSn, { attachmentList: attachmentList as AttachmentRecord[] })
  },
  { right: 'goodsStoreOutOrderEdit' },
)

serve(giveUpIn, ({ query }) => goodsRecords.giveUp('in', query.ordersSn), {
  right: 'goodsStoreInOrderTerminate',
})
serve(giveUpOut, ({ query }) => goodsRecords.giveUp('out', query.ordersSn), {
  right: 'goodsStoreOutOrderTerminate',
})
serve(revokeStoredIn, ({ query }) => goodsRecords.revoke(query.ordersSn), {
  right: 'goodsStoreInOrderDestroy',
})
serve(revokeStoredOut, ({ query }) => goodsRecords.revoke(query.ordersSn), {
  right: 'goodsStoreOutOrderDestroy',
})
// Answers 1 once something has come in for the business number, else 0.
serve(checkGoodsStoreInRevoking, ({ query }) => (goodsRecords.progress(query.businessSn).in.length ? 1 : 0))

serve(listGoodsStored, ({ body: { skuIds, storehouseId } }) => {
  // Prepared once for the storehouse and then asked for each SKU.
  const available = goodsRecords.available(storehouseId)
  // A SKU without any stock entry in this storehouse is dropped, while one whose entries add up to
  // 0 stays with the number 0.
  return skuIds
    .filter(skuId => goodsStock.rows({ skuId }).some(entry => entry.storehouseId === storehouseId))
    .map(skuId => ({
      skuId,
      number: goodsStock.sum('number', { skuId, storehouseId }),
      availableNumber: available(skuId),
    }))
})
