/*
 * Sums up production orders by style, by SKU and one by one: pieces ordered, cut, reported in the
 * workshop and tail stages, and stored in. ordersFor picks the orders, and sums does the adding
 * for totals and rows alike. Cut and stored pieces come from the booked figures, those of the two
 * stages from the reports. Shares split the same orders further by type and, for some types, by
 * supplier. Nothing is kept here; each request computes from the collections.
 */
import { NODE_CORE } from '@/areas/nodes/record/workProcessNode'
import type {
  GoodsReportRow,
  ReportQuery,
  ReportShare,
} from '@/areas/nodes/statistics/productionStatistics.api'
import {
  queryStatisticsList,
  queryStatisticsOrdersList,
  queryStatisticsSkuList,
  queryTotalStatistics,
} from '@/areas/nodes/statistics/productionStatistics.api'
import { REPORT_AUDIT } from '@/areas/nodes/report/progressReport'
import { accSum } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import { figures } from '../books/books'
import { between, page } from '../collection'
import { colors, sizes } from '../colorsAndSizes'
import { skus, styles } from '../goods/styles'
import { suppliers } from '../partner/suppliers'
import { matching } from '../production/matching'
import { isCutting, isLate, orderNodes, orders, type StoredOrder } from '../production/orders'
import { reports } from '../production/reports'
import { orderRow } from '../production/rows'
import { serve } from '../serve'

/**
 * Whether a report is a cut is told by its node.
 */
const cutsOf = (ordersSn: string) =>
  reports
    .where({ ordersSn })
    .filter(({ workProcessId }) => isCutting(orderNodes.get(workProcessId)))
    .map(({ businessTime, bedNumber }) => ({ businessTime, bedNumber }))

/** The orders that a report is about. */
export function ordersFor({ clientId, goodsBlandId, ...query }: ReportQuery): StoredOrder[] {
  // clientId and goodsBlandId are taken out of the query and checked on the stored order instead.
  // Without a begin the cutting time isn't looked at, even if an end is given; otherwise one cut
  // within the period is enough.
  const { reportBusinessTimeBegin: from, reportBusinessTimeEnd: to } = query
  // matching gets rows, so the orders turn into rows first and are fetched again by ordersSn
  // afterwards.
  return matching(orders.all().map(orderRow), query)
    .map(({ ordersSn }) => orders.bySn(ordersSn))
    .filter(
      order =>
        (!clientId || order.clientId === clientId) &&
        (!goodsBlandId || styles.get(order.goodsId).blandId === goodsBlandId) &&
        (from === undefined || cutsOf(order.ordersSn).some(cut => between(cut.businessTime, from, to))),
    )
}

/** What was reported at the nodes of a stage, refused reports aside. */
function reported(ordersSn: string, core: number, skuId?: number) {
  const numbers = reports.where({ ordersSn }).flatMap(report => {
    if (report.auditState === REPORT_AUDIT.REFUSED || orderNodes.get(report.workProcessId).core !== core)
      return 0
    const lines = report.reportGoodsList.filter(line => !skuId || line.skuId === skuId)
    // A SKU is counted from its own lines. Without one, totalReportNumber goes first and the lines
    // stand in when it is missing: a total of 50 with no lines gives 50, but nothing for a SKU.
    return skuId ? lines.map(({ number }) => number) : (report.totalReportNumber ?? lines.map(l => l.number))
  })
  return accSum(numbers)
}

/** Of these orders, or of one SKU in them. */
function sums(found: readonly StoredOrder[], skuId?: number) {
  const sum = (of: (order: StoredOrder) => number) => accSum(found.map(of))
  // Without a SKU the key is left out of the filter, so the figures of the whole order add up.
  const booked = (field: string) =>
    sum(({ ordersSn }) => figures.sum('number', { ordersSn, field, ...(skuId && { skuId }) }))
  const sumNumber = sum(({ content }) =>
    accSum(content.orderGoodsList.map(line => (!skuId || line.skuId === skuId ? line.number : 0))),
  )
  const sumCutBedNumber = booked('cutBedNumber')
  const sumStoreInNumber = booked('storeInNumber')
  // Both remainders subtract what was stored in: 100 ordered, 90 cut and 60 stored leave 40
  // unfinished and 30 not out. They turn negative when more comes in than was ordered or cut.
  return {
    sumNumber,
    sumCutBedNumber,
    sumWorkShopNumber: sum(({ ordersSn }) => reported(ordersSn, NODE_CORE.WORKSHOP, skuId)),
    sumTailNumber: sum(({ ordersSn }) => reported(ordersSn, NODE_CORE.TAIL, skuId)),
    sumStoreInNumber,
    sumNoFinishNumber: sumNumber - sumStoreInNumber,
    sumNoOutNumber: sumCutBedNumber - sumStoreInNumber,
  }
}

const styleOf = (goodsId: number) => {
  const { goodsSn, goodsImgUrl } = styles.get(goodsId)
  return { goodsId, goodsSn, goodsImgUrl }
}
const group = <Row, Key>(rows: readonly Row[], keyOf: (row: Row) => Key) => [...groupBy(rows, keyOf).values()]

/**
 * Types above 2 are split by supplier in the shares and carry the supplier's name.
 */
const isPaid = ({ type }: StoredOrder) => type > 2

function shares(found: readonly StoredOrder[], skuId?: number): ReportShare[] {
  // An order of type 3 from supplier 8 gets the key "3:8", one of type 1 just "1:", whatever its
  // supplier.
  return group(found, order => `${order.type}:${isPaid(order) ? order.supplierId : ''}`).flatMap(part => {
    const [first] = part
    if (!first) return []
    const all = sums(part, skuId)
    // Each late order is checked by itself, since a surplus in one would hide the shortage of
    // another in the sum: 10 too many and 10 missing make 0.
    const open = part.filter(order => isLate(order) && sums([order], skuId).sumNoFinishNumber > 0)
    return {
      type: first.type,
      ...(isPaid(first) && {
        supplierId: first.supplierId,
        supplierName: suppliers.find(first.supplierId)?.supplierName,
      }),
      isLag: open.length > 0,
      number: all.sumNumber,
      cutBedNumber: all.sumCutBedNumber,
      noFinishNumber: all.sumNoFinishNumber,
      noOutNumber: all.sumNoOutNumber,
    }
  })
}

const byStyle = (query: ReportQuery) => group(ordersFor(query), ({ goodsId }) => goodsId)

serve(queryTotalStatistics, ({ body }) => sums(ordersFor(body)))
serve(queryStatisticsList, ({ body, query }) =>
  page(
    byStyle(body).map((of): GoodsReportRow => ({
      ...styleOf(of[0]?.goodsId ?? 0),
      ...sums(of),
      statisticsInfoList: shares(of),
    })),
    query,
  ),
)
serve(queryStatisticsSkuList, ({ body, query }) => {
  const rows = byStyle(body).flatMap(of => {
    // A SKU found in several orders of a style still makes one row.
    const ids = new Set(of.flatMap(({ content }) => content.orderGoodsList.map(({ skuId }) => skuId)))
    return [...ids].map(skuId => ({ skuId, of }))
  })
  // Paged before the sums, so that just the SKUs of the asked page are worked out. At this point a
  // row holds the SKU and the orders of its style, none of the sums.
  const { list, pager } = page(rows, query)
  return {
    pager,
    list: list.map(({ skuId, of }): GoodsReportRow => {
      const { goodsId, colorId, sizeId } = skus.get(skuId)
      // Orders without this SKU would bring their types and suppliers into the shares with 0
      // pieces ordered.
      const parts = of.filter(({ content }) => content.orderGoodsList.some(line => line.skuId === skuId))
      return {
        ...styleOf(goodsId),
        colorName: colors.find(colorId)?.name,
        sizeName: sizes.find(sizeId)?.name,
        ...sums(parts, skuId),
        statisticsInfoList: shares(parts, skuId),
      }
    }),
  }
})
serve(queryStatisticsOrdersList, ({ body, query }) =>
  page(
    ordersFor(body).map(order => {
      const { ordersSn, produceBatchSn, type, supplierId, createTime } = order
      // The first of these also gives the row's businessTime; an order without cuts gets 0.
      const cuts = cutsOf(ordersSn)
      const booked = (field: string) => figures.sum('number', { ordersSn, field })
      return {
        ...styleOf(order.goodsId),
        ...sums([order]),
        ordersSn,
        produceBatchSn,
        type,
        supplierId,
        supplierName: suppliers.find(supplierId)?.supplierName,
        createTime,
        produceOrderReportDTOList: cuts,
        // By which the day of cutting is sorted.
        businessTime: cuts[0]?.businessTime ?? 0,
        sumStoreWinNumber: booked('storeWinNumber'),
        sumOutNumber: booked('outNumber'),
        sumActualOutNumber: booked('actualOutNumber'),
      }
    }),
    query,
  ),
)
