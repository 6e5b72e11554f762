/*
 * Sends finished goods back to the factory and takes them in again. Submitting saves the order,
 * checks defects and stock, and posts the outgoing side of a goods record; storing in posts the
 * other side, if need be in several parts, and ending gives up what is still missing. The order
 * itself stays SUBMITTED through all of this, and the state that users see is read from the
 * progress of the record. Hooks on both sides write the figures of the production order.
 */
import {
  deleteReworkDraft,
  endRework,
  getRework,
  queryReworkList,
  revokeRework,
  saveReworkDraft,
  storeInRework,
  submitRework,
} from '@/areas/quality/rework/rework.api'
import {
  REWORK_SOURCE,
  REWORK_STATUS,
  type ReworkHead,
  type ReworkOrder,
  type ReworkSave,
} from '@/areas/quality/rework/rework'
import type { AttachmentRecord } from '@/common/attachments'
import { figures, goodsRecords, goodsStock } from '../books/books'
import { Documents, SUBMITTED, type Document } from '../books/Documents'
import { countsOf, numbersOf, sumOf } from '../books/lines'
import { oneWayState } from '../books/progress'
import { between, fits, page, search } from '../collection'
import { isFromStoreIn } from '../finished/extras'
import { owe } from '../finished/storeIns'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { named } from '../production/excess'
import { refuse, serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { defectsOf, sourceOf } from './inspections'
import { problems } from './problems'
import { goodsHead } from './sources'

interface StoredRework extends Document, Omit<ReworkHead, 'ordersSn' | 'businessTime'> {
  businessTime: number
  /** The store-in in which the defects were found. */
  goodsStoreInOrdersSn?: string
  lines: { skuId: number; number: number }[]
  repairs: ReworkSave['inspectionDtRepairs']
  attachmentList: AttachmentRecord[]
}

const { DRAFT, WAITING, PART, STORED, ENDED, REVOKE } = REWORK_STATUS
/** As warehouse records call it. */
const KIND = 3
const reworks = new Documents<StoredRework>('次品返厂单')

function stateOf({ ordersSn, state }: StoredRework) {
  // Drafts and revoked orders show their stored state; only a submitted one has progress to look
  // at.
  if (state !== SUBMITTED) return state
  const progress = goodsRecords.progress(ordersSn)
  const isAll = oneWayState(WAITING, PART, STORED)(progress)
  // Nothing more is expected, but less may have come back than left. With 10 out and 10 in the
  // order is stored; with 10 out and 7 in the rest was given up, and it has ended.
  if (isAll === STORED) return sumOf(progress.in) < sumOf(progress.out) ? ENDED : STORED
  // All of it has left; what counts is what came back.
  return progress.in.length ? PART : WAITING
}

export const reworkStateOf = (sn: string) => stateOf(reworks.bySn(sn))

/** The production order whose pieces went back. */
export const producedFor = (sn: string) => reworks.where({ ordersSn: sn })[0]?.produceOrdersSn ?? ''

/**
 * Orders partly back, stored or ended are included, since their stored state is still SUBMITTED.
 */
const submitted = (where: Partial<StoredRework>) =>
  reworks.where(where).filter(({ state }) => state === SUBMITTED)

/** What of an inspection went back to the factory, and what of that is still there. */
export function reworkedOf(inspectionOrdersSn: string) {
  // With 10 pieces sent and 7 of them back, this gives 10 and 3.
  const found = submitted({ inspectionOrdersSn })
  return {
    reworkNumber: sumOf(found.flatMap(({ lines }) => lines)),
    reworkNoInStoreNumber: sumOf(found.flatMap(({ ordersSn }) => goodsRecords.progress(ordersSn).waitIn)),
  }
}

/** The same by SKU. */
export const sentBack = (inspectionOrdersSn: string) =>
  countsOf(submitted({ inspectionOrdersSn }).flatMap(({ lines }) => lines))

function row(rework: StoredRework): ReworkOrder {
  const { businessItem, businessId, storehouseId, supplierId, handlerId, lastHandlerId } = rework
  // Decides under which name the row carries businessId: as the id of an inspection or of a
  // production order.
  const isByInspection = businessItem === REWORK_SOURCE.INSPECTION.stored
  return {
    ...rework,
    ...goodsHead(Number(rework.goodsId)),
    state: stateOf(rework),
    storehouseName: storehouses.find(storehouseId)?.name,
    supplierName: suppliers.find(supplierId)?.supplierName,
    [isByInspection ? 'inspectionOrderId' : 'produceOrderId']: Number(businessId),
    sumReworkNumber: sumOf(rework.lines),
    handler: staffName(handlerId),
    lastHandler: staffName(lastHandlerId),
  }
}

function keep(
  { order, orderGoodsList, inspectionDtRepairs, attachmentList }: ReworkSave,
  state: number,
  goodsStoreInOrdersSn?: string,
) {
  const { inspectionOrdersSn } = order
  // An inspection knows its own production order, and that goes before whatever the request names.
  const produceOrdersSn = inspectionOrdersSn ? sourceOf(inspectionOrdersSn).ordersSn : order.produceOrdersSn
  return reworks.save('CPFC', state, {
    ...order,
    goodsStoreInOrdersSn,
    produceOrdersSn,
    businessTime: new Date(order.businessTime).getTime(),
    lines: orderGoodsList.map(({ skuId, number }) => ({ skuId, number })),
    repairs: inspectionDtRepairs,
    attachmentList,
  })
}
const answer = ({ ordersSn }: StoredRework) => ({ order: { ordersSn } })

/** What was found can go back only once. */
function checkDefects(inspectionSn: string) {
  // Adds up the defects by SKU, since several lines of an inspection can name the same one.
  const defects = numbersOf(
    defectsOf(inspectionSn).map(({ skuId, number }) => ({ skuId: Number(skuId), number })),
  )
  // The order at hand is saved as submitted by now, so sentBack includes it. With 5 defects, 3
  // sent earlier and 3 now, 6 is more than 5 and is refused.
  for (const [skuId, number] of sentBack(inspectionSn))
    if (number > defects.of(skuId)) refuse('此次返厂数不能超过可返厂数')
}

/** The pieces leave the warehouse at once, and are expected there again. */
export function makeRework(save: ReworkSave, goodsStoreInOrdersSn?: string) {
  // Saving comes first because checkDefects counts submitted orders, this one among them.
  const rework = keep(save, SUBMITTED, goodsStoreInOrdersSn)
  const { ordersSn, storehouseId, supplierId, lines, inspectionOrdersSn } = rework
  if (inspectionOrdersSn) checkDefects(inspectionOrdersSn)
  for (const { skuId, number } of lines) {
    // Checked before any goods record exists, against the storehouse that the pieces leave.
    if (goodsStock.sum('number', { skuId, storehouseId }) < number) refuse('仓库库存不足，不能返厂')
  }
  // One record covers both ways, which is why the same storehouse stands in from and into.
  goodsRecords.submit({
    businessSn: ordersSn,
    businessItem: KIND,
    supplierId,
    from: storehouseId,
    into: storehouseId,
    lines,
  })
  // Only the way out is posted here. The way in stays open until storeInRework posts it or
  // endRework gives it up.
  goodsRecords.post('out', ordersSn)
  return rework
}
// The same hook serves both sides and differs in the figure it adds to: reworkNumber when pieces
// leave, reworkStoreInNumber when they return.
for (const [side, field] of [
  ['out', 'reworkNumber'],
  ['in', 'reworkStoreInNumber'],
] as const) {
  // Registered while the module loads, and only for records of this KIND. On the way in, owe is
  // called as well if the rework passes isFromStoreIn.
  goodsRecords.onPost(side, KIND, record => {
    const { ordersSn: sn, businessSn, businessTime, lines } = record
    // The record names the rework in businessSn, and the rework names the production order. An
    // empty string comes back when there is none.
    const ordersSn = producedFor(businessSn)
    for (const { skuId, number } of lines) figures.add({ sn, businessTime, ordersSn, skuId, number, field })
    if (side === 'in' && isFromStoreIn(businessSn)) owe(record, ordersSn)
  })
}

export function takeBack(sn: string) {
  // Drafts are let through as well as submitted orders; a revoked one is not taken back again.
  reworks.mustBe(sn, DRAFT, SUBMITTED)
  goodsRecords.revokeSource(sn)
  reworks.change(sn, { state: REVOKE })
}

const right = { right: 'reworkOrderSubmit' } as const
serve(saveReworkDraft, ({ body }) => answer(keep(body, DRAFT)), right)
serve(submitRework, ({ body }) => answer(makeRework(body)), right)
serve(deleteReworkDraft, ({ query: { ordersSn } }) => reworks.deleteDraft(ordersSn))

serve(queryReworkList, ({ body, query }) => {
  const { searchKey, businessTimeBegin: from, businessTimeEnd: to } = body
  // Rows are made before filtering, because the state asked for is the derived one, which the
  // stored order does not have.
  const found = reworks
    .all()
    .map(row)
    .filter(one => fits(one, body, 'ordersSn', 'state', 'supplierId') && between(one.businessTime, from, to))
  const fields = [
    'ordersSn',
    'produceOrdersSn',
    'inspectionOrdersSn',
    'goodsName',
    'goodsSn',
    'supplierName',
  ] as const
  return page(search(found, searchKey, ...fields).toReversed(), query)
})
serve(getRework, ({ query: { ordersSn } }) => {
  const rework = reworks.bySn(ordersSn)
  const { waitIn, in: back } = goodsRecords.progress(ordersSn)
  // Both are by SKU: of 10 sent with 7 back, winNumber shows 3 and inNumber 7.
  const [waiting, stored] = [countsOf(waitIn), countsOf(back)]
  // Serves the lines of the order and the repairs of the inspection alike, as both have a skuId;
  // the other fields of a line pass through unchanged.
  const nameLine = <Line extends { skuId?: number | '' }>(line: Line) => {
    const { colorId, colorName, sizeId, sizeName } = named({ skuId: Number(line.skuId), number: 0 })
    return { ...line, colorId, colorName, sizeId, sizeName }
  }
  return {
    order: row(rework),
    orderGoodsList: rework.lines.map(line => ({
      ...nameLine(line),
      ...goodsHead(Number(rework.goodsId)),
      defectiveNumber: line.number,
      winNumber: waiting.of(line.skuId),
      inNumber: stored.of(line.skuId),
    })),
    inspectionDtRepairs: rework.repairs.map(line => ({
      ...nameLine(line),
      problemName: problems.find(Number(line.problemId))?.name,
    })),
    attachmentList: rework.attachmentList,
  }
})

const storing = { right: 'goodsStoreInOrderSubmit' } as const
serve(
  storeInRework,
  ({ body: { order, orderGoodsList, attachmentList } }) => {
    // A draft has no goods record to post to, and that of a revoked order was taken back.
    reworks.mustBe(order.ordersSn, SUBMITTED)
    const lines = orderGoodsList.map(({ skuId, number }) => ({ skuId, number }))
    // Unlike the way out, this passes lines of its own, so a part of the pieces can come in now
    // and the rest later.
    goodsRecords.post('in', order.ordersSn, { remark: order.remark, attachmentList }, lines)
  },
  storing,
)
// No state is written here; stateOf tells from the progress that the order has ended.
serve(endRework, ({ query: { ordersSn } }) => goodsRecords.giveUp('in', ordersSn), storing)
serve(revokeRework, ({ query }) => takeBack(query.ordersSn), { right: 'reworkOrderDestroy' })
