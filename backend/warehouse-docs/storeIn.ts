/*
 * Shows what is expected into a storehouse and posts what has arrived. A pending detail sets what
 * is left beside what is done, and the client sends its quantities back to storeIn. There they are
 * split over production orders, posted as a new record and, if wanted, handed on as pickings. The
 * books keep only quantities, so rates, rolls and weights go into arrivals under the new record's
 * number, where postedDetail finds them again.
 */
import {
  checkStoreInRevoking,
  confirmStoreIn,
  confirmStoreIns,
  getStoreInDetail,
  getStoreInDetails,
  getStoreWinDetail,
  getStoreWinDetails,
  getStoreWinForBusiness,
  giveUpStoreIn,
  revokeStoreIn,
  SOURCE,
  type ProduceShareSave,
  type StoreInDetail,
  type StoreInLineSave,
  type StoreInSave,
  type StoreWinDetail,
} from '@/areas/warehouse-docs'
import { fabricFigures } from '@/areas/material/records/fabricFigures'
import { accSub, accSum } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import { materialRecords } from '../books/books'
import type { Line } from '../books/lines'
import type { StoreRecord } from '../books/StoreRecords'
import { Collection } from '../collection'
import { makePicking } from '../material-docs/pickings'
import { materials } from '../material/materials'
import { refuse, serve } from '../serve'
import { materialFacts } from './materialFacts'
import { postedShares, waitingShares } from './produceShares'
import {
  askedOfSupplier,
  detailsOf,
  hasMoved,
  inBothUnits,
  lastChange,
  mustBeUnchanged,
  recordOrder,
} from './records'
import { sourceFacts } from './sources'

/** What was entered of each SKU, beside its quantities: rate, rolls and weights. */
const arrivals = new Collection<StoreInLineSave & { id: number; sn: string }>('入库明细')

const isSku =
  (skuId: number) =>
  ({ materialSkuId }: { materialSkuId: number }) =>
    materialSkuId === skuId

/**
 * Only purchases have such lines. What the purchase itself tells is spread last and so overrides
 * the general fabric figures; without a matching entry those remain.
 */
function purchaseLines(record: StoreRecord) {
  if (record.businessItem !== SOURCE.PURCHASE) return []
  const { purchased = [] } = sourceFacts(record)
  return askedOfSupplier(record).map(({ purchaseNumber, unitName, ...line }) => ({
    ...fabricFigures(materials.get(line.materialId)),
    ...line,
    purchaseUnitNumber: purchaseNumber,
    purchaseUnitName: unitName,
    ...purchased.find(isSku(line.materialSkuId)),
  }))
}

function pendingDetail(sn: string): StoreWinDetail {
  const record = materialRecords.pending('in', sn)
  const [left, done] = [inBothUnits(record.lines), inBothUnits(record.done)]
  const shares = waitingShares(record)
  // Goes by what was asked and not by what is left, so a SKU that has fully arrived keeps its row.
  const skuIds = [...inBothUnits(record.asked).base.keys()]
  // The time sent out is the latest change of the pending record or of anything posted for its
  // document. It comes back on saving, where mustBeUnchanged compares it with the same
  // calculation.
  return {
    order: { ...recordOrder(record), updateTime: lastChange(record) },
    orderMaterialList: skuIds.map(skuId => {
      const { specs: properties, ...facts } = materialFacts(skuId)
      return {
        ...facts,
        properties,
        winNumber: left.base.of(skuId),
        purchaseUnitWinNumber: left.purchase.of(skuId),
        inNumber: done.base.of(skuId),
        purchaseUnitInNumber: done.purchase.of(skuId),
        produceMaterialStoreInDtList: shares.filter(isSku(skuId)),
      }
    }),
    purchaseMaterialList: purchaseLines(record),
    orderAttachmentVOList: record.attachmentList,
  }
}

function postedDetail(sn: string): StoreInDetail {
  const record = materialRecords.posted(sn)
  const moved = inBothUnits(record.lines)
  const shares = postedShares(record.lines)
  const purchased = purchaseLines(record)
  return {
    order: recordOrder(record),
    orderMaterialList: [...moved.base].map(([skuId, number]) => {
      // Later spreads win: entered values override those of the purchase, and material facts
      // override both. The quantities come last, so they are what the lines moved and not what was
      // typed in.
      const { specs: properties, ...facts } = materialFacts(skuId)
      return {
        ...purchased.find(isSku(skuId)),
        ...arrivals.where({ sn, materialSkuId: skuId })[0],
        ...facts,
        properties,
        number,
        purchaseStoreInNumber: moved.purchase.of(skuId),
        produceMaterialStoreInDtList: shares.filter(isSku(skuId)),
      }
    }),
    orderAttachmentList: record.attachmentList,
  }
}

/** What production orders get of a SKU; the rest goes to those that still lack it. */
function linesOf({ materialSkuId: skuId, ...line }: StoreInLineSave, shares: ProduceShareSave[]): Line[] {
  const given = shares
    .filter(share => share.materialSkuId === skuId)
    .map(({ produceOrdersSn, storeInNumber: number, purchaseStoreInNumber: purchaseNumber }) => ({
      skuId,
      produceOrdersSn,
      number,
      purchaseNumber,
    }))
  // What the orders do not take becomes a line without an order. Of 100 arrived with 60 and 30
  // given, 10 are left; if the orders take everything, the rest is 0 and storeIn drops that line.
  const number = accSub(line.number, accSum(given.map(share => share.number)))
  // Without a quantity in the purchase unit there is nothing to subtract from, so the rest carries
  // its base number alone.
  if (line.purchaseStoreInNumber === undefined) return [...given, { skuId, number }]
  const bought = accSum(given.map(share => share.purchaseNumber))
  return [...given, { skuId, number, purchaseNumber: accSub(line.purchaseStoreInNumber, bought) }]
}

/** What came for production orders goes on to them. */
export function pickAtOnce({ ordersSn: storeInSn, storehouseId, lines }: StoreRecord, post: boolean) {
  // Makes one picking for each order with all its lines. Stock that came for no order stays where
  // it is.
  for (const [businessSn, own] of groupBy(lines, ({ produceOrdersSn }) => produceOrdersSn))
    if (businessSn) makePicking({ type: 'LL', businessSn, storehouseId, lines: own, post, storeInSn })
}

/** Posts what has come of a pending record. */
export function storeIn(save: StoreInSave) {
  const { order, orderMaterialList, produceMaterialStoreInDtList: shares = [], orderAttachmentList } = save
  // Must run before posting, which itself changes what the check compares. A save without an
  // updateTime is not checked.
  mustBeUnchanged('in', order.winSn, order.updateTime)
  const lines = orderMaterialList.flatMap(line => linesOf(line, shares)).filter(({ number }) => number !== 0)
  const details = { ...detailsOf(order), attachmentList: orderAttachmentList }
  const record = materialRecords.post('in', order.winSn, details, lines)
  const { ordersSn } = record
  // Posting comes first because it gives the number that the entered details are kept under. They
  // are stored as entered, one for each SKU line and not for each order share.
  for (const line of orderMaterialList) arrivals.insert({ ...line, sn: ordersSn })
  // The picking is made from the lines of the posted record. The second flag decides whether it is
  // posted as well.
  if (save.isDirectPick) pickAtOnce(record, Boolean(save.isDirectPickStoreOut))
  return { ordersSn }
}

serve(getStoreWinDetail, ({ query }) => pendingDetail(query.ordersSn))
// A pending record can be looked up by the number of the document behind it as well as by its own.
serve(getStoreWinForBusiness, ({ query }) => pendingDetail(query.businessSn))
serve(getStoreWinDetails, ({ body }) => body.map(pendingDetail))
serve(getStoreInDetail, ({ query }) => postedDetail(query.ordersSn))
serve(getStoreInDetails, ({ body }) => body.map(postedDetail))

const right = 'materialStoreInOrderSubmit'
serve(confirmStoreIn, ({ body }) => storeIn(body), { right })
serve(
  confirmStoreIns,
  ({ body }) => {
    // Of some purchases nothing may have come.
    const arrived = body.filter(({ orderMaterialList }) => orderMaterialList.length)
    if (!arrived.length) refuse('请填写数量')
    // Records are posted one after another, each checked for changes just before its own turn.
    arrived.forEach(storeIn)
  },
  { right },
)
serve(giveUpStoreIn, ({ query }) => materialRecords.giveUp('in', query.ordersSn), {
  right: 'materialStoreInOrderTerminate',
})
serve(revokeStoreIn, ({ query }) => materialRecords.revoke(query.ordersSn), {
  right: 'materialStoreInOrderDestroy',
})
serve(checkStoreInRevoking, ({ query }) => hasMoved('in', query.businessSn))
