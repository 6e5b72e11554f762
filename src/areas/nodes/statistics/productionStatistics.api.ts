import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** What the reports ask for; what is left out does not matter. */
export interface ReportQuery {
  searchKey?: string
  goodsId?: number
  /** Who makes it: see `PRODUCE_TYPE`. */
  type?: number
  orderType?: number
  supplierId?: number
  handlerId?: number
  goodsBlandId?: number
  clientId?: number
  followerId?: number
  departmentId?: number
  stateList?: number[]
  /** When it was cut. */
  reportBusinessTimeBegin?: number
  reportBusinessTimeEnd?: number
  deliveryTimeBegin?: number
  deliveryTimeEnd?: number
  businessTimeBegin?: number
  businessTimeEnd?: number
}

export interface ReportSums {
  sumNumber: number
  sumCutBedNumber: number
  sumStoreInNumber: number
  /** Ordered, but not stored. */
  sumNoFinishNumber: number
  /** Cut, but not stored. */
  sumNoOutNumber: number
}

interface StyleRow extends ReportSums {
  goodsId: number
  goodsSn: string
  goodsImgUrl?: string
  sumWorkShopNumber: number
  sumTailNumber: number
}

/** The part of a style or SKU that one factory, or a way of production, has to do. */
export interface ReportShare {
  type: number
  supplierId?: number
  supplierName?: string
  /** It falls behind. */
  isLag?: boolean
  number?: number
  cutBedNumber?: number
  noFinishNumber?: number
  noOutNumber?: number
}

/** Of a SKU it has colour and size. */
export interface GoodsReportRow extends StyleRow {
  colorName?: string
  sizeName?: string
  statisticsInfoList?: ReportShare[]
}

export interface OrderReportRow extends StyleRow {
  ordersSn: string
  produceBatchSn?: string
  type: number
  supplierId?: number
  supplierName?: string
  createTime: number
  /** When it was cut, bed by bed. */
  produceOrderReportDTOList?: { businessTime: number; bedNumber?: string }[]
  sumStoreWinNumber: number
  sumOutNumber: number
  sumActualOutNumber: number
}

type ReportPaging = Paging & { searchType?: number }

export const queryStatisticsList = endpoint<PagedList<GoodsReportRow>, ReportQuery, ReportPaging>(
  'statistics/produce/queryStatisticsList',
)
export const queryStatisticsSkuList = endpoint<PagedList<GoodsReportRow>, ReportQuery, ReportPaging>(
  'statistics/produce/queryStatisticsSkuList',
)
export const queryStatisticsOrdersList = endpoint<PagedList<OrderReportRow>, ReportQuery, ReportPaging>(
  'statistics/produce/queryStatisticsOrdersList',
)
export const queryTotalStatistics = endpoint<Partial<ReportSums>, ReportQuery>(
  'statistics/produce/queryTotalStatistics',
  { always: { hideLoading: true } },
)

/** What was shipped so many days after the order. */
export interface ShipmentBucket {
  firstBatchDays: number
  /** Styles. */
  produceNumber?: number
  /** Pieces. */
  inNumber: number
  /** Of all pieces, as a part of 1. */
  percentage: number
}

export interface FactoryShipments {
  supplierId: number
  supplierName: string
  sumInNumber: number
  statisticsInfoList?: ShipmentBucket[]
}

type ShipmentPaging = Paging & { sortType?: number }

export const queryOutDaysStatisticsList = endpoint<PagedList<FactoryShipments>, ReportQuery, ShipmentPaging>(
  'statistics/produce/queryOutDaysStatisticsList',
)
/** Of all factories together. */
export const queryOutDaysStatisticsListCollect = endpoint<
  PagedList<ShipmentBucket>,
  ReportQuery,
  ShipmentPaging
>('statistics/produce/queryOutDaysStatisticsListCollect')
export const queryTotalOutDaysStatistics = endpoint<{ sumInNumber?: number }, ReportQuery>(
  'statistics/produce/queryTotalOutDaysStatistics',
  { always: { hideLoading: true } },
)
