/*
 * Builds the full record of an order from the stored document and from what other books hold on
 * it. skuLines comes first, joining each SKU line with its booked sums; materialRows needs the cut
 * numbers of those lines, and preCut in turn needs the material rows. orderRecord runs this chain,
 * adds header sums, style, nodes and outward orders, and filters costs by the session's
 * permissions. Nothing is written back to the order.
 */
import type { ProduceOrderHead } from '@/areas/production/record/orderParts'
import type { ProduceOrderRecord } from '@/areas/production/record/produceOrderRecord'
import { accSub, accSum } from '@/common/decimals'
import { figures } from '../books/books'
import { styleBlocks } from '../goods/blocks'
import { goodsFacts } from '../goods/facts'
import { colorPictures } from '../goods/rows'
import { nodeBlocks } from '../nodes/orderNodes'
import { outwardsOf } from '../outsource/outwards'
import { outwardRow } from '../outsource/rows'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import type { Session } from '../session'
import { materialRows, preCut, usages, withoutCosts } from './materials'
import { feeAudit } from './fees'
import { orders, type StoredOrder } from './orders'
import { header } from './rows'
import { sumsOf } from './sums'

const BOOKED = [
  ...(['cutBedNumber', 'sumProduceStoreInNumber', 'storeInNumber'] as const),
  ...(['produceStoreInTerminateNumber', 'outNumber', 'reworkNumber', 'reworkStoreInNumber'] as const),
]

/** The lines with what has become of their pieces. */
export function skuLines({ ordersSn, content }: StoredOrder) {
  const sums = sumsOf(ordersSn, 'skuId')
  return content.orderGoodsList.map(line => {
    // Gives one sum per field named in BOOKED; spread after the line below, they replace fields of
    // the same name stored on it.
    const booked = sums(line.skuId, BOOKED)
    const { cutBedNumber, sumProduceStoreInNumber, storeInNumber } = booked
    // With 100 ordered, cutBedNumber 90, sumProduceStoreInNumber 70 and storeInNumber 60, these
    // come to 10 waiting, 40 not finished, 20 not out and 30 not stored in. Just the first is held
    // at 0; the others go below it when more came in than was ordered or cut, as 105 of 100 gives
    // -5.
    return {
      ...line,
      ...booked,
      ...goodsFacts(line.skuId),
      sumProduceWaitStoreInNumber: Math.max(0, accSub(sumProduceStoreInNumber, storeInNumber)),
      noFinishNumber: accSub(line.number, storeInNumber),
      noOutNumber: accSub(cutBedNumber, sumProduceStoreInNumber),
      noStoreInNumber: accSub(cutBedNumber, storeInNumber),
    }
  })
}

/** What the order needs of each material, and how much of it is where. */
export function orderMaterials(ordersSn: string) {
  const order = orders.bySn(ordersSn)
  return materialRows(order, skuLines(order))
}

/** What was said of the sample of the style, on this order or on its own. */
function sampleReview({ ordersSn, goodsId }: StoredOrder): ProduceOrderRecord['produceOrderSampleDTO'] {
  const reviewed = orders.where({ goodsId }).filter(({ content }) => content.produceOrderSampleSave)
  // A review on this very order goes first; otherwise the last reviewed order of the same style in
  // the collection stands in. With no review at all origin is undefined, and so is the result.
  const origin = reviewed.find(order => order.ordersSn === ordersSn) ?? reviewed.at(-1)
  const { produceOrderSampleVO, attachmentList } = origin?.content.produceOrderSampleSave ?? {}
  // The serial number is that of the order the review came from, which need not be the order asked
  // for.
  return (
    origin && { produceOrderSampleVO: { ordersSn: origin.ordersSn, ...produceOrderSampleVO }, attachmentList }
  )
}

/** The whole order. */
export function orderRecord(order: StoredOrder, session: Session): ProduceOrderRecord {
  // The rows below are built from these same lines, so SKU figures and material figures rest on
  // one reading of the books.
  const lines = skuLines(order)
  const materialList = materialRows(order, lines)
  const enoughFor = preCut(order, materialList)
  const sum = (field: 'number' | 'cutBedNumber' | 'storeInNumber' | 'noFinishNumber' | 'noOutNumber') =>
    accSum(lines.map(line => line[field]))
  // The shared header is spread first, so the names and sums set here win over any it brings.
  // storeInState turns to 2 as soon as the stored-in sum is not 0, not when the order is complete.
  const head: ProduceOrderHead = {
    ...header(order),
    handler: staffName(order.handlerId),
    lastHandler: staffName(order.lastHandlerId),
    storeInState: sum('storeInNumber') ? 2 : 1,
    sumNumber: sum('number'),
    // Some cutting nodes count no SKUs.
    sumCutBedNumber: figures.sum('number', { ordersSn: order.ordersSn, field: 'cutBedNumber' }),
    sumStoreInNumber: sum('storeInNumber'),
    sumNoFinishNumber: sum('noFinishNumber'),
    sumNoOutNumber: sum('noOutNumber'),
  }
  const style = styleBlocks.get(order.goodsId)
  // The stored content goes in first and the enriched lists then replace their raw namesakes. A
  // field of the content that is not replaced goes out as it is stored, so a new one that holds
  // prices needs its own pass through withoutCosts.
  return {
    ...order.content,
    order: head,
    orderGoodsList: lines.map(line => ({ ...line, ...enoughFor(line) })),
    goodsColorImgList: colorPictures(lines),
    materialList: withoutCosts(materialList, session),
    produceOrderGoodsMaterialList: withoutCosts(usages(order), session),
    produceOrderFactories: order.content.produceOrderFactories?.map(({ factoryId }) => ({
      factoryId,
      factoryName: suppliers.find(factoryId)?.supplierName,
    })),
    processFeeAuditInfo: feeAudit(order),
    produceOrderSampleDTO: sampleReview(order),
    ...nodeBlocks(order, session),
    outWardOrderList: outwardsOf(order.ordersSn).map(outwardRow),
    goodsParts: style.goodsPartList,
    goodsTechniques: style.goodsTechniqueList,
    goodsTechniqueAttachments: style.goodsTechniqueAttachmentList,
  }
}
