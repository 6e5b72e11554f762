/*
 * Works out how fast and how much factories deliver, from the storeInNumber figures booked for
 * orders. Orders that match the query become one shipment each if they have a supplier and
 * arrivals, and buckets then gathers the shipments by the days until the first batch. The queries
 * give these buckets over everything, the bare sum, or the buckets per factory.
 */
import type { ReportQuery, ShipmentBucket } from '@/areas/nodes/statistics/productionStatistics.api'
import {
  queryOutDaysStatisticsList,
  queryOutDaysStatisticsListCollect,
  queryTotalOutDaysStatistics,
} from '@/areas/nodes/statistics/productionStatistics.api'
import { getCalendarDayDiff } from '@/common/dates'
import { accSum } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import { figures } from '../books/books'
import { sumOf } from '../books/lines'
import { page } from '../collection'
import { suppliers } from '../partner/suppliers'
import { serve } from '../serve'
import { ordersFor } from './statistics'

/** What a factory has brought of an order: how long it took for the first pieces, and how many came. */
function shipments(query: ReportQuery) {
  return ordersFor(query).flatMap(order => {
    const arrivals = figures.rows({ ordersSn: order.ordersSn, field: 'storeInNumber' })
    // Such orders drop out entirely; Math.min over no arrivals would otherwise give Infinity.
    if (!order.supplierId || arrivals.length === 0) return []
    const first = Math.min(...arrivals.map(({ businessTime }) => businessTime))
    return {
      supplierId: order.supplierId,
      goodsId: order.goodsId,
      firstBatchDays: getCalendarDayDiff(first, order.businessTime),
      inNumber: sumOf(arrivals),
    }
  })
}

type Shipments = ReturnType<typeof shipments>
const sumIn = (all: Shipments) => accSum(all.map(({ inNumber }) => inNumber))

function buckets(all: Shipments): ShipmentBucket[] {
  // Shares refer to the shipments passed in: to all of them in the collected list, to one
  // factory's own in the list by factory.
  const whole = sumIn(all)
  const byDays = groupBy(all, ({ firstBatchDays }) => firstBatchDays)
  return Array.from(byDays, ([firstBatchDays, own]) => {
    const inNumber = sumIn(own)
    // Orders of one style count once in produceNumber. With 30 and 20 pieces after 3 days and 50
    // after 5, both buckets get a percentage of 0.5; a whole of 0 gives 0 rather than NaN.
    return {
      firstBatchDays,
      produceNumber: new Set(own.map(({ goodsId }) => goodsId)).size,
      inNumber,
      percentage: whole && inNumber / whole,
    }
  }).toSorted((a, b) => a.firstBatchDays - b.firstBatchDays)
}

serve(queryOutDaysStatisticsListCollect, ({ body, query }) => page(buckets(shipments(body)), query))
serve(queryTotalOutDaysStatistics, ({ body }) => ({ sumInNumber: sumIn(shipments(body)) }))
serve(queryOutDaysStatisticsList, ({ body, query }) => {
  const byFactory = groupBy(shipments(body), ({ supplierId }) => supplierId)
  const factories = Array.from(byFactory, ([supplierId, own]) => {
    const statisticsInfoList = buckets(own)
    return {
      supplierId,
      supplierName: suppliers.find(supplierId)?.supplierName ?? '',
      sumInNumber: sumIn(own),
      statisticsInfoList,
      // The share of the first day, by which factories can be sorted.
      percentage: accSum(statisticsInfoList.map(part => (part.firstBatchDays <= 1 ? part.percentage : 0))),
    }
  })
  return page(factories, query)
})
