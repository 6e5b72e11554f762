/*
 * Keeps quality inspections with their lines, and answers the requests that list, show, draft,
 * submit and revoke them. Submitting stores head and lines, charges the workers named in the
 * lines, and then calls the judged hook of the inspected document, if it has one. Revoking undoes
 * the bookings, marks the inspection and calls the same hook. Lines point to their head by
 * inspectionSn, and the totals are added up from them at each reading instead of being stored.
 */
import {
  INSPECTED,
  INSPECTION_ORDER_STATUS,
  type InspectionHead,
  type InspectionOrder,
  type InspectionOrderDt,
  type InspectionSave,
} from '@/areas/quality/inspections/inspection'
import {
  deleteInspectionDraft,
  getInspection,
  getInspectionSource,
  queryInspectionList,
  revokeInspection,
  saveInspectionDraft,
  scanTicket,
  scanTicketInfo,
  submitInspection,
} from '@/areas/quality/inspections/inspections.api'
import { RESULT } from '@/areas/quality/results/counts'
import type { AttachmentRecord } from '@/common/attachments'
import { revoke } from '../books/Book'
import { isFinal, wages } from '../books/books'
import { Documents, type Document } from '../books/Documents'
import { sumOf } from '../books/lines'
import { between, Collection, page, search } from '../collection'
import { skusUsedBy } from '../goods/stock'
import { staffName } from '../organisation/staff'
import { named } from '../production/excess'
import { broughtBy } from '../outsource/repairs'
import { orders } from '../production/orders'
import { refuse, serve, Told } from '../serve'
import { piecesOf, ticketBy } from '../ticket/tickets'
import { problems } from './problems'
import { repairedOf } from './repairs'
import { reworkedOf } from './rework'
import {
  findInspected,
  goodsHead,
  isSku,
  knownInspected,
  orderOfTicket,
  sourceSku,
  ticketLines,
  workedProcesses,
  processBy,
} from './sources'

type Head = Omit<InspectionHead, 'ordersSn' | 'businessTime'>
interface StoredInspection extends Document, Head {
  businessTime: number
  attachmentList: AttachmentRecord[]
}
type StoredLine = Omit<InspectionOrderDt, 'id'> & { id: number; inspectionSn: string }

const { DRAFT, FINISHED, REVOKE } = INSPECTION_ORDER_STATUS
export const inspections = new Documents<StoredInspection>('质检单')
export const inspectionLines = new Collection<StoredLine>('质检明细')
// A SKU counts as used as soon as a line names it, in a draft too, since no state is looked at.
skusUsedBy(skuId => inspectionLines.where({ skuId }).length > 0)
export const linesOf = (inspectionSn: string) => inspectionLines.where({ inspectionSn })

export const defectsOf = (inspectionSn: string) =>
  linesOf(inspectionSn).filter(({ type }) => type === RESULT.DEFECT)

/** What was found, in pieces. */
export function resultsOf(lines: readonly Pick<StoredLine, 'type' | 'number'>[]) {
  // Lines of the same result add up: 5 good, 2 defective, 1 good and 3 scrap give 6, 2 and 3.
  const numberOf = (result: number) => sumOf(lines.filter(({ type }) => type === result))
  return {
    qualifiedNumber: numberOf(RESULT.GOOD),
    defectiveNumber: numberOf(RESULT.DEFECT),
    scrapNumber: numberOf(RESULT.SCRAP),
  }
}

/**
 * Totals of lines, wages, repairs and rework are worked out anew for each row, so the stored head
 * cannot go stale. Wage rows are counted under businessItem 6, the place where charge books them
 * unless told otherwise.
 */
function row(inspection: StoredInspection): InspectionOrder {
  const { ordersSn, businessItem, businessSn, handlerId, lastHandlerId, goodsId } = inspection
  // For other kinds businessSn is the number of another sort of document, which must not be looked
  // up among production orders.
  const order = businessItem === INSPECTED.PRODUCE_ORDER ? orders.bySn(businessSn) : undefined
  return {
    ...inspection,
    ...goodsHead(goodsId),
    produceBatchSn: order?.produceBatchSn,
    handlerName: staffName(handlerId),
    lastHandlerName: staffName(lastHandlerId),
    ...resultsOf(linesOf(ordersSn)),
    salaryReportCount: wages.rows({ businessKey: ordersSn, businessItem: 6 }).length,
    ...repairedOf(ordersSn),
    ...reworkedOf(ordersSn),
    ...broughtBy(ordersSn),
  }
}

/** Those who are charged pay for the pieces with the wage of the process. */
export function charge(
  ordersSn: string,
  line: Pick<InspectionOrderDt, 'type' | 'number' | 'ticketSn' | 'workProcessList'>,
  source?: string,
  place: { businessItem: number; businessDtId?: number } = { businessItem: 6 },
) {
  for (const { type, workProcessId, workProcessName, deductionUserId: businessUid } of line.workProcessList) {
    // A process that is not found at the source gets the price 0; the booking is made all the
    // same.
    const { price = 0, isHidePrice = 0 } = processBy(workProcessId, source) ?? {}
    // Only entries of type 1 that name a worker are charged. A user id of 0 counts as nobody.
    if (type !== 1 || !businessUid) continue
    // The number is negative, which turns a credit into a deduction: 3 spoilt pieces are booked as
    // -3 at the price of the process. Scrap gets reportType 7, any other result 8. The businessKey
    // is how the salary checks find the rows of a document again.
    wages.credit({
      sn: ordersSn,
      produceOrdersSn: source ?? '',
      workProcessId,
      workProcessName,
      businessUid,
      businessType: 1,
      reportType: line.type === RESULT.SCRAP ? 7 : 8,
      ...place,
      businessKey: ordersSn,
      ticketSn: line.ticketSn || undefined,
      number: -line.number,
      price,
      isHidePrice,
    })
  }
}

/**
 * Serves drafts and finished inspections alike; only the state differs, and no wages are touched
 * here.
 */
function keep({ order, orderGoodsList, attachmentList }: InspectionSave, state: number) {
  const { ordersSn } = inspections.save('ZJ', state, {
    ...order,
    businessTime: new Date(order.businessTime).getTime(),
    attachmentList,
  })
  // Lines are replaced as a whole, so a draft saved again with fewer lines keeps none of its
  // earlier ones.
  for (const { id } of linesOf(ordersSn)) inspectionLines.delete(id)
  const lines = orderGoodsList.map(line => {
    if (!isSku(line.skuId)) refuse('质检明细中有不属于该商品的颜色尺码')
    return inspectionLines.insert({ ...line, inspectionSn: ordersSn })
  })
  return { ordersSn, lines }
}

/** What somebody found takes effect; also for areas whose documents are inspected on their way. */
export function makeInspection(save: InspectionSave) {
  const { ordersSn, lines } = keep(save, FINISHED)
  const { businessItem, businessSn, businessId } = save.order
  const source = findInspected(businessItem, businessSn, Number(businessId))
  // The number of the source's production order goes along, because processBy looks up the price
  // of a process with it. A line with an empty workProcessList charges nobody.
  for (const line of lines) charge(ordersSn, line, source.ordersSn)
  // Comes last, because the hook gets only the number: by now head, lines and wages are there to
  // be read.
  source.judged?.(ordersSn)
  return ordersSn
}

const SEARCHED = ['goodsName', 'goodsSn', 'businessSn', 'produceBatchSn', 'ordersSn', 'remark'] as const
serve(queryInspectionList, ({ body, query }) => {
  const { searchKey, ordersSn, businessTimeBegin, businessTimeEnd, state, states, ...same } = body
  // A filter that is missing lets everything through. The single state is tested against
  // undefined, so a state of 0 would still filter, whereas 0 in type, reportType or handlerId
  // means no filter.
  const found = inspections
    .all()
    .filter(
      one =>
        (!ordersSn || one.ordersSn === ordersSn) &&
        between(one.businessTime, businessTimeBegin, businessTimeEnd) &&
        (state === undefined || one.state === state) &&
        (!states || states.includes(one.state)) &&
        (['type', 'reportType', 'handlerId'] as const).every(
          field => !same[field] || one[field] === same[field],
        ),
    )
    .map(row)
    .toReversed()
  // The search needs finished rows, because row fills in the goods fields and the batch number.
  // Paging comes after it, so pages are cut from the hits alone.
  return page(search(found, searchKey, ...SEARCHED), query)
})

serve(getInspectionSource, ({ query: { businessItem, businessSn, businessId } }) => {
  const found = findInspected(Number(businessItem), businessSn, Number(businessId))
  return {
    order: goodsHead(found.goodsId),
    orderGoodsList: found.lines.map(sourceSku),
    ticketOrderGoodsList: ticketLines(found),
    workProcessList: workedProcesses(found),
  }
})

const answer = (ordersSn: string) => ({ order: { ordersSn } })
serve(saveInspectionDraft, ({ body }) => answer(keep(body, DRAFT).ordersSn), { right: 'inspectionDraft' })
serve(submitInspection, ({ body }) => answer(makeInspection(body)), { right: 'inspectionAdd' })

/** A line with the names that belong to its ids. */
export function shownLine(line: StoredLine): InspectionOrderDt {
  // The 0 is only a filler that named asks for; nothing but ids and names is taken from its
  // answer. They are spread after the line below and so replace whatever it had stored.
  const { colorName, sizeName, colorId, sizeId, goodsId } = named({ skuId: Number(line.skuId), number: 0 })
  // Who worked at a process is not kept in the line. It is read from the inspected document and
  // matched by workProcessId.
  const workers = workedProcesses(sourceOf(line.inspectionSn))
  return {
    ...line,
    goodsId,
    colorId,
    colorName,
    sizeId,
    sizeName,
    problemName: problems.find(Number(line.problemId))?.name ?? '',
    workProcessList: line.workProcessList.map(process => ({
      ...process,
      deductionUserName: staffName(process.deductionUserId),
      workProcessBusinessUserList: workers.find(one => one.workProcessId === process.workProcessId)
        ?.workProcessBusinessUserList,
    })),
  }
}
/**
 * Goes from a stored inspection to the document it inspected. Repairs and rework use it too, to
 * reach the production order behind an inspection.
 */
export function sourceOf(inspectionSn: string) {
  const { businessItem, businessSn, businessId } = inspections.bySn(inspectionSn)
  return knownInspected(businessItem, businessSn, Number(businessId))
}

serve(getInspection, ({ query: { ordersSn } }) => {
  const inspection = inspections.bySn(ordersSn)
  return {
    order: row(inspection),
    orderGoodsList: linesOf(ordersSn).map(shownLine),
    attachmentList: inspection.attachmentList,
  }
})
serve(deleteInspectionDraft, ({ query: { ordersSn } }) => inspections.deleteDraft(ordersSn), {
  right: 'inspectionDelete',
})
/** Takes back all that it has brought about, unless somebody was paid by it. */
export function revokeInspected(ordersSn: string) {
  // A draft has brought nothing about, and a revoked inspection must not be taken back twice.
  inspections.mustBe(ordersSn, FINISHED)
  const hasSalaryReport = wages.rows({ businessKey: ordersSn }).some(isFinal)
  // The caller gets a flag instead of an error, and nothing has been changed up to here.
  if (hasSalaryReport) return { hasSalaryReport }
  revoke(ordersSn)
  inspections.change(ordersSn, { state: REVOKE })
  // Runs after the change of state, so a hook that reads the inspection finds it revoked already.
  sourceOf(ordersSn).judged?.(ordersSn)
  return { hasSalaryReport }
}
serve(revokeInspection, ({ query }) => revokeInspected(query.ordersSn), { right: 'inspectionDestroy' })

/**
 * Lets a handler answer with a message where its endpoint promises data. The cast is for the
 * compiler alone: the value has none of the fields of Data.
 */
const told = <Data>(message: string) => new Told(message) as unknown as Data
serve(scanTicket, ({ query: { businessItem, businessId, businessSn, ticketSn } }) => {
  const ticket = ticketBy(ticketSn)
  const source = findInspected(Number(businessItem), businessSn, Number(businessId))
  // A bundle may exist and still not belong to the document under inspection, so it must be among
  // that document's ticket lines.
  if (!ticketLines(source).some(line => line.ticketSn === ticket.ticketSn))
    return told('该菲票不属于关联单据')
  // The skuNumber is dropped, and the pieces of this one bundle are given as number instead.
  const { skuNumber: _, ...sku } = sourceSku(ticket)
  return { ...sku, ticketSn: ticket.ticketSn, number: piecesOf(ticket) }
})
serve(scanTicketInfo, ({ query: { ticketSn } }) => {
  // Here no document is given: the bundle itself leads to its production order, the reverse of
  // scanTicket.
  const { ordersSn: produceOrdersSn, produceBatchSn, id: produceOrderId } = orderOfTicket(ticketSn)
  const { skuNumber: _, ...sku } = sourceSku(ticketBy(ticketSn))
  return { ...sku, ticketSn: ticketBy(ticketSn).ticketSn, produceOrdersSn, produceBatchSn, produceOrderId }
})
