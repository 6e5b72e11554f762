/*
 * Calls for stock checks of finished goods, by SKU. What all checks share comes from
 * stockCheckCalls; the rest reads the counted lines page by page, saves or deletes counts, and
 * finds the SKUs not yet counted.
 */
import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { GoodsFilterQuery, GoodsSku } from '@/areas/goods'
import {
  stockCheckCalls,
  type Affiliated,
  type BySn,
  type Counting,
  type StockCheckSums,
} from '@/areas/warehouse-docs'
import type { GoodsLineFacts } from '../lines/goodsLine'

/** What was counted of one SKU. */
interface GoodsCount {
  goodsId: number
  skuId: number
  /** What the books said when it was counted. */
  beforeNumber: number
  number: number
}

/**
 * The profit fields come with the reply alone: saving sends GoodsCount, without costs or
 * differences.
 */
export interface GoodsCheckLine extends GoodsLineFacts, GoodsCount {
  costPrice?: number
  /** Found above the books, or below 0; the amount only for those who may see costs. */
  profitNumber?: number
  profitAmount?: number
}

/**
 * The two warn limits are taken out of the goods filter because limits on stock travel here as
 * storedNumberLow and storedNumberTop.
 */
interface UncountedQuery
  extends BySn, Affiliated, Partial<Omit<GoodsFilterQuery, 'warnNumberLow' | 'warnNumberTop'>> {
  storehouseId: number
  searchKey?: string
  sortOrderDTO?: { sidx?: string; sord?: string }
  storedNumberLow?: number | ''
  storedNumberTop?: number | ''
}

export const goodsCheckCalls = stockCheckCalls('goods')
export const getGoodsCheckLines = endpoint<PagedList<GoodsCheckLine, StockCheckSums>, BySn, Paging>(
  'order/goodsStore/queryOrderDetailList',
)
/**
 * Loading stays hidden for every save, so callers need not ask for it as they do with the other
 * calls.
 */
export const saveGoodsCounts = command<Counting & { orderGoodsList: GoodsCount[] }>(
  'order/goodsStore/detailSave',
  { always: { hideLoading: true } },
)
/**
 * The body is a list with one entry per SKU, each repeating the document's number and affiliation.
 */
export const deleteGoodsCounts = command<(BySn & Affiliated & { goodsId: number; skuId: number })[]>(
  'order/goodsStore/detailDelete',
)
export const getUncountedGoodsNumber = endpoint<number, BySn & Affiliated>(
  'order/goodsStore/getNotStoreSkuCount',
  { optional: true },
)
export const getUncountedGoods = endpoint<PagedList<GoodsSku>, UncountedQuery, Paging>(
  'order/goodsStore/queryNotStoreSkuList',
)
