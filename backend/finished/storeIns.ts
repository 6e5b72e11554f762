/*
 * Brings produced goods into a warehouse and books the consequences. Submitting saves a document,
 * counts the submitted pieces for the production order and submits a goods record. Once that
 * record is posted, at once or later by review, the onPost callback books the stored pieces and
 * what the supplier is owed. A directly posted store-in may lead straight on to a store-out.
 * Figures are filed under different numbers, the document's, the posted record's or a prefixed
 * one, so that one group can be withdrawn without touching the others.
 */
import {
  deleteStoreInDraft,
  getStoreIn,
  listStoreIns,
  reviewStoreIn,
  revokeStoreIn,
  saveStoreInDraft,
  submitStoreIn,
  submitStoreIns,
  type StoreInOrder,
  type StoreInSave,
  type StoreInTargets,
} from '@/areas/finished/storeIn/storeIns.api'
import { PRODUCE_TYPE } from '@/areas/production/record/produceOrder'
import type { AttachmentRecord } from '@/common/attachments'
import { accMul, accSub, accSum } from '@/common/decimals'
import { figures, goodsRecords, supplierBills } from '../books/books'
import { Documents, DRAFT, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { countsOf, sumOf, type Line } from '../books/lines'
import { oneWayState } from '../books/progress'
import type { StoreRecord } from '../books/StoreRecords'
import { between, fits, newestFirst, page, search } from '../collection'
import { accounts } from '../finance/accounts'
import { styles } from '../goods/styles'
import { staffName } from '../organisation/staff'
import { orders } from '../production/orders'
import { refuse, serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { goodsFacts } from '../goods/facts'
import { makeStoreOut } from './storeOuts'

interface StoreIn extends Document {
  produceOrdersSn: string
  /** Of a linked system, too: there the goods go on at once. */
  storehouseId: number
  businessTime: number
  planArriveDate?: number
  remark: string
  accountId: number
  lines: Line[]
  attachmentList: AttachmentRecord[]
}

/** As records call it. */
const KIND = 1
export const storeIns = new Documents<StoreIn>('生产入库单')

/** Goods can only lie in a warehouse of our own. */
function ownWarehouse({ storehouseId, produceOrdersSn }: StoreIn) {
  // The order of preference is the warehouse chosen, then the production order's, then the first
  // of type 1. If a linked system's storehouse was chosen and the production order names warehouse
  // 2 of type 1, the goods are booked into 2. It refuses when no storehouse of type 1 exists.
  const candidates = [storehouseId, orders.bySn(produceOrdersSn).storehouseId]
  const own = candidates.find(id => storehouses.find(id)?.type === 1)
  return own ?? storehouses.where({ type: 1 })[0]?.id ?? refuse('没有可入库的仓库')
}

function keep({ order, orderGoodsList, attachmentList }: StoreInSave, state: number) {
  // An absent date stays undefined instead of turning into NaN.
  const time = (date: Date | undefined) => date && Number(new Date(date))
  return storeIns.save('SCRK', state, {
    ...order,
    businessTime: Number(new Date(order.businessTime)),
    planArriveDate: time(order.planArriveDate),
    lines: orderGoodsList.map(({ skuId, number }) => ({ skuId, number })),
    attachmentList,
  })
}

/** What follows once pieces are in: they leave again, for a client or a linked system. */
function passOn(storeIn: StoreIn, lines: readonly Line[], targets: StoreInTargets, madeBy: string) {
  // A storehouse of any type but 1 forces the onward store-out; for a warehouse of type 1 it
  // happens on request.
  const isOutside = storehouses.get(storeIn.storehouseId).type !== 1
  if (!isOutside && !targets.isProduceStoreOut) return
  // The goods leave from the same warehouse that submit booked them into, since both ask
  // ownWarehouse. The madeBy number lets the store-out be revoked when the posted store-in is.
  makeStoreOut({
    produceOrdersSn: storeIn.produceOrdersSn,
    storehouseId: ownWarehouse(storeIn),
    inStorehouseId: isOutside ? storeIn.storehouseId : undefined,
    lines,
    post: isOutside || targets.isDirectStoreOut === 1,
    isStored: targets.isDirectStoreInToIs === 1 || targets.isStoreInJst === 1,
    madeBy,
  })
}

export function submit(save: StoreInSave) {
  const storeIn = keep(save, SUBMITTED)
  const { ordersSn: sn, produceOrdersSn, businessTime, remark } = storeIn
  // Zero lines stay in the saved document but move no goods: quantities 5, 0 and 3 give two moving
  // lines with 8 pieces.
  const lines = storeIn.lines.filter(({ number }) => number > 0)
  if (!lines.length) refuse('入库数量不能全为0！')
  // This figure counts from submission and is filed under the document's number; storeInNumber
  // follows at posting, under the record's number.
  for (const { skuId, number } of lines)
    figures.add({
      sn,
      businessTime,
      ordersSn: produceOrdersSn,
      skuId,
      number,
      field: 'sumProduceStoreInNumber',
    })
  // The supplier travels on the goods record, from which owe reads it after posting.
  const { supplierId } = orders.bySn(produceOrdersSn)
  const into = ownWarehouse(storeIn)
  goodsRecords.submit({ businessSn: sn, businessItem: KIND, supplierId, into, lines, businessTime, remark })
  if (save.isDirectStoreIn) {
    // Posting has to come before passOn, which needs the number of the posted record and sends out
    // the pieces just stored.
    const { ordersSn: madeBy } = goodsRecords.post('in', sn, { businessTime })
    passOn(storeIn, lines, save, madeBy)
  }
  return sn
}

/** A factory is owed its price for the pieces that it has made. */
export function owe({ ordersSn: sn, businessTime, lines, supplierId }: StoreRecord, ordersSn: string) {
  const { type, content, purchasePrice, goodsId, produceBatchSn } = orders.bySn(ordersSn)
  // The fee for one piece is the sum of its process prices: processes at 1.2 and 0.8 make 2, so 50
  // outsourced pieces come to 100. Bought goods use the purchase price instead, and other types
  // get 0.
  const fee = accSum((content.processList ?? []).map(({ price }) => price))
  const price =
    type === PRODUCE_TYPE.BOUGHT ? Number(purchasePrice) : type === PRODUCE_TYPE.OUTSOURCED ? fee : 0
  // No bill arises without a supplier or a price; a purchase price that does not convert to a
  // number ends here too, as NaN is falsy.
  if (!supplierId || !price) return
  const { goodsSn, name: goodsName } = styles.get(goodsId)
  // Quantity and unit price are stored beside the amount because oweLess recalculates the bill
  // from them.
  supplierBills.add({
    sn,
    businessTime,
    supplierId,
    businessItem: KIND,
    businessItemName: '成品入库',
    needAmount: accMul(price, sumOf(lines), 2),
    realAmount: 0,
    discountAmount: 0,
    goodsSn,
    goodsName,
    storeInNumber: sumOf(lines),
    purchasePrice: price,
    produceBatchSnList: [{ ordersSn, produceBatchSn, goodsSn }],
  })
}

/** Not for defects, before they have come back. */
export function oweLess(sn: string, defects: number) {
  // With 50 pieces at 2 and 3 defects, the bill falls to 47 pieces and 94. The reduced quantity is
  // written back, so a further call must pass just the additional defects, not the running total.
  for (const { id, storeInNumber = 0, purchasePrice = 0 } of supplierBills.rows({ sn })) {
    const good = accSub(storeInNumber, defects)
    supplierBills.update(id, { storeInNumber: good, needAmount: accMul(purchasePrice, good, 2) })
  }
}

goodsRecords.onPost('in', KIND, record => {
  // Two numbers are in play: sn belongs to the posted record and files the figures, businessSn
  // leads back to the store-in and its production order.
  const { ordersSn: sn, businessSn, businessTime, lines } = record
  const { produceOrdersSn: ordersSn } = storeIns.bySn(businessSn)
  for (const { skuId, number } of lines)
    figures.add({ sn, businessTime, ordersSn, skuId, number, field: 'storeInNumber' })
  owe(record, ordersSn)
})

/** What was given up on the way can be stored in anew. */
goodsRecords.onChange(businessSn => {
  // Changes are reported for other kinds of document as well; a number that is no store-in ends
  // here.
  const [storeIn] = storeIns.where({ ordersSn: businessSn })
  if (!storeIn) return
  // The prefix keeps these figures apart from those that submit files under the bare number, so
  // the next line removes just the earlier given-up ones.
  const sn = `given up:${businessSn}`
  // Clearing before adding makes repeated changes harmless: if 30 of 50 pieces are given up, 30
  // stay booked however often this runs. A revoked record adds nothing back.
  figures.revoke(sn)
  const { givenUp, state } = goodsRecords.pending('in', businessSn)
  const { produceOrdersSn: ordersSn } = storeIn
  for (const { skuId, number } of state === REVOKED ? [] : givenUp)
    figures.add({ sn, ordersSn, skuId, number, field: 'produceStoreInTerminateNumber' })
})

export function revoke(sn: string) {
  storeIns.mustBe(sn, SUBMITTED)
  goodsRecords.revokeSource(sn)
  storeIns.change(sn, { state: REVOKED })
}

/** With their production order, unless pieces of it have left since: those were made all the same. */
export function revokeStoreInsOf(produceOrdersSn: string) {
  // A non-zero sum of pieces sent out keeps all store-ins of the order, not merely those whose
  // pieces left.
  if (figures.sum('number', { ordersSn: produceOrdersSn, field: 'outNumber' })) return
  for (const { ordersSn } of storeIns.where({ produceOrdersSn, state: SUBMITTED })) revoke(ordersSn)
}

/**
 * Submitted documents show the progress of their goods; drafts and revoked ones show the stored
 * state.
 */
const stateOf = ({ ordersSn, state }: StoreIn) =>
  state === SUBMITTED ? oneWayState(4, 5)(goodsRecords.progress(ordersSn)) : state

function row(storeIn: StoreIn): StoreInOrder {
  const { goodsId, produceBatchSn } = orders.bySn(storeIn.produceOrdersSn)
  const { goodsSn, name: goodsName } = styles.get(goodsId)
  const { id, name, type } = storehouses.get(storeIn.storehouseId)
  // The storehouse type decides which pair of fields carries the chosen place. Type 1 has no
  // entry, and spreading undefined adds nothing.
  const outside = {
    2: { isStorehouseId: id, isStorehouseName: name },
    3: { jstStorehouseId: id, jstStorehouseName: name },
    4: { kmStorehouseId: id, kmStorehouseName: name },
  }[Number(type)]
  // The answer replaces the stored storehouseId with the warehouse the goods really pass through;
  // a linked system remains visible in its own fields.
  const own = storehouses.get(ownWarehouse(storeIn))
  return {
    ...storeIn,
    ...outside,
    storehouseId: own.id,
    storehouseName: own.name,
    state: stateOf(storeIn),
    goodsId,
    goodsSn,
    goodsName,
    produceBatchSn,
    sumStoreInNumber: sumOf(storeIn.lines),
    accountName: accounts.find(storeIn.accountId)?.name,
    handler: staffName(storeIn.handlerId),
    lastHandler: staffName(storeIn.lastHandlerId),
  }
}
/** What printing tells of it. */
export const storeInFigures = (sn: string) => row(storeIns.bySn(sn))

serve(listStoreIns, ({ body, query }) => {
  const { goodsIdList, remark = '', businessTimeBegin, businessTimeEnd } = body
  // Rows are built before filtering because state, storehouseId and goodsId are tested as shown,
  // and row derives or replaces them.
  const found = storeIns
    .all()
    .map(row)
    .filter(
      one =>
        fits(one, body, 'ordersSn', 'storehouseId', 'handlerId', 'state') &&
        (!goodsIdList || goodsIdList.includes(one.goodsId)) &&
        (one.remark ?? '').includes(remark) &&
        between(one.businessTime, businessTimeBegin, businessTimeEnd),
    )
    .toSorted(newestFirst)
  const fields = ['ordersSn', 'produceOrdersSn', 'produceBatchSn', 'goodsName', 'goodsSn'] as const
  return page(search(found, body.searchKey, ...fields), query)
})

serve(getStoreIn, ({ query: { ordersSn } }) => {
  const storeIn = storeIns.bySn(ordersSn)
  // winNumber is what still waits to come in, next to the number entered on the line.
  const waiting = countsOf(goodsRecords.progress(ordersSn).waitIn)
  return {
    order: row(storeIn),
    orderGoodsList: storeIn.lines.map(line => ({
      ...goodsFacts(line.skuId),
      number: line.number,
      winNumber: waiting.of(line.skuId),
    })),
    attachmentList: storeIn.attachmentList,
  }
})

const saved = (ordersSn: string) => ({ order: { ordersSn } })
const right = { right: 'produceStoreInOrderSubmit' } as const
serve(submitStoreIn, ({ body }) => saved(submit(body)), right)
serve(submitStoreIns, ({ body }) => void body.produceStoreInOrderSaves.forEach(submit), right)
serve(saveStoreInDraft, ({ body }) => saved(keep(body, DRAFT).ordersSn), {
  right: 'produceStoreInOrderDraft',
})
serve(deleteStoreInDraft, ({ query }) => storeIns.deleteDraft(query.ordersSn), {
  right: 'produceStoreInOrderDeleteDraft',
})
serve(revokeStoreIn, ({ query }) => revoke(query.ordersSn), { right: 'produceStoreInOrderDestroy' })
serve(reviewStoreIn, ({ query }) => void goodsRecords.post('in', query.ordersSn), right)
