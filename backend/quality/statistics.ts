/*
 * Answers three statistics queries over inspections in state 2: by order and inspection type, by
 * order and blamed process, and by handler and inspection type. The two order queries share
 * byOrder, which gathers the inspections under their production order, drops orders that miss a
 * filter and hands the rest on in `found`. The endpoints take `found` out of the row again and put
 * their own sums in its place. Nothing is stored here, so each request computes its rows anew and
 * cuts them into pages last.
 */
import { inspectionTypeList } from '@/areas/quality/inspections/inspection'
import {
  queryByHandler,
  queryByInspectionType,
  queryByWorkProcess,
  type InspectionStatQuery,
  type InspectionTypeSums,
} from '@/areas/quality/statistics/inspectionStatistics.api'
import { groupBy } from '@/common/lists'
import { figures } from '../books/books'
import { sumOf } from '../books/lines'
import { between, page, search } from '../collection'
import { departments } from '../organisation/departments'
import { positions } from '../organisation/positions'
import { staff, staffName } from '../organisation/staff'
import { orders } from '../production/orders'
import { serve } from '../serve'
import { inspections, linesOf, resultsOf, sourceOf } from './inspections'
import { goodsHead } from './sources'

type Inspection = ReturnType<typeof inspections.all>[number]

/**
 * All three queries start from this list, so a change to the state or the time range moves every
 * figure they give.
 */
const finished = ({ businessBeginTime, businessEndTime }: InspectionStatQuery) =>
  inspections
    .where({ state: 2 })
    .filter(({ businessTime }) => between(businessTime, businessBeginTime, businessEndTime))

const byType = (found: readonly Inspection[]): InspectionTypeSums[] =>
  inspectionTypeList.flatMap(({ value: inspectionType }) => {
    const ofType = found.filter(({ type }) => type === inspectionType)
    // A type without inspections yields no entry, not one with zeros: flatMap drops the empty
    // array and takes the plain object below as a single entry.
    if (!ofType.length) return []
    const lines = ofType.flatMap(({ ordersSn }) => linesOf(ordersSn))
    const { qualifiedNumber, defectiveNumber, scrapNumber } = resultsOf(lines)
    // The Set keeps each handler once, in order of first appearance: three inspections by handlers
    // 4, 7 and 4 list 4 and then 7.
    return {
      inspectionType,
      sumInspectionNumber: sumOf(lines),
      sumQualifiedNumber: qualifiedNumber,
      sumDefectiveNumber: defectiveNumber,
      sumScrapNumber: scrapNumber,
      inspectionHandlerDTOList: [...new Set(ofType.map(({ handlerId }) => handlerId))].map(id => ({
        handlerName: staffName(id),
      })),
    }
  })

/** The orders whose pieces were looked at, each with its inspections. */
function byOrder(query: InspectionStatQuery) {
  const { produceType, produceOrderType, followerId, handlerId, deliveryBeginTime, deliveryEndTime } = query
  // The inner ordersSn is the inspection's own number; sourceOf leads from it to what was
  // inspected, whose ordersSn is the production order. Where there is none, the inspections share
  // one group under an empty key, which is skipped below.
  const found = groupBy(finished(query), ({ ordersSn }) => sourceOf(ordersSn).ordersSn)
  const rows = [...found].flatMap(([produceOrdersSn, ofOrder]) => {
    if (!produceOrdersSn) return []
    const order = orders.bySn(produceOrdersSn)
    // A filter that is not given lets every order pass. The delivery range is looked at only when
    // its end is given.
    const fits =
      (!produceType || order.type === produceType) &&
      (!produceOrderType || order.orderType === produceOrderType) &&
      (!followerId || order.followerId === followerId) &&
      (!handlerId || order.handlerId === handlerId) &&
      (!deliveryEndTime || between(Number(order.deliveryTime), deliveryBeginTime, deliveryEndTime))
    const figure = (field: string) => figures.sum('number', { ordersSn: produceOrdersSn, field })
    if (!fits) return []
    return {
      ...goodsHead(order.goodsId),
      produceOrdersSn,
      produceBatchSn: order.produceBatchSn,
      sumCutBedNumber: figure('cutBedNumber'),
      sumProduceStoreInNumber: figure('storeInNumber'),
      found: ofOrder,
    }
  })
  return search(rows, query.searchKey, 'goodsName', 'goodsSn', 'produceOrdersSn', 'produceBatchSn')
}

serve(queryByInspectionType, ({ body, query }) =>
  page(
    byOrder(body).map(({ found, ...order }) => ({ ...order, statisticsProduceInfoList: byType(found) })),
    query,
  ),
)
serve(queryByWorkProcess, ({ body, query }) =>
  page(
    byOrder(body).map(({ found, ...order }) => {
      // A line blamed on two processes appears here twice, once with each. Its 3 defective pieces
      // then count as 3 for both, so the sums of the processes can exceed those of the order.
      const blamed = found
        .flatMap(({ ordersSn }) => linesOf(ordersSn))
        .flatMap(line =>
          line.workProcessList.flatMap(process => (process.type === 0 ? { ...process, line } : [])),
        )
      const groups = [...groupBy(blamed, ({ workProcessId }) => workProcessId).values()]
      return {
        ...order,
        statisticsWorkProcessInfoList: groups.map(group => {
          const { defectiveNumber, scrapNumber } = resultsOf(group.map(({ line }) => line))
          return {
            workProcessId: group[0]?.workProcessId ?? 0,
            workProcessName: group[0]?.workProcessName ?? '',
            sumDefectiveNumber: defectiveNumber,
            sumScrapNumber: scrapNumber,
          }
        }),
      }
    }),
    query,
  ),
)
serve(queryByHandler, ({ body, query }) => {
  const { departmentId, positionId, status, produceOrdersSns: sns } = body
  // Without a list of orders everything passes, while an empty list lets nothing through.
  const found = finished(body).filter(
    ({ ordersSn }) => !sns || sns.includes(sourceOf(ordersSn).ordersSn ?? ''),
  )
  const rows = [...groupBy(found, ({ handlerId }) => handlerId)].flatMap(([id, ofHandler]) => {
    const person = staff.get(id)
    // The status is compared with undefined because 0 has to work as a filter too; a test like
    // those of the two lines above would ignore it.
    const fits =
      (!departmentId || person.departmentId === departmentId) &&
      (!positionId || person.positionId === positionId) &&
      (status === undefined || person.status === Number(status))
    if (!fits) return []
    return {
      handlerName: person.name,
      departmentName: departments.find(Number(person.departmentId))?.name,
      positionName: positions.find(Number(person.positionId))?.name,
      statisticsHandlerInfoList: byType(ofHandler),
    }
  })
  return page(search(rows, body.searchKey, 'handlerName'), query)
})
