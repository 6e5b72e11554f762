import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

export interface StockCheckQuery {
  searchKey?: string
  ordersSn?: string
  state?: number
  storehouseId?: number
  handlerId?: number
  remark?: string
  businessTimeBegin?: number
  businessTimeEnd?: number
}

/** A stock check of materials or of finished goods, as lists show it. */
export interface StockCheckRow {
  ordersSn: string
  /** 1 draft, 2 counted, 9 revoked. */
  state: number
  storehouseName: string
  /** What was found above the books, or below 0. */
  sumProfitNumber: number
  handler?: string
  businessTime: number
  remark?: string
}

export const getStockChecks = endpoint<PagedList<StockCheckRow>, StockCheckQuery, Paging>(
  'material/order/store/queryList',
)
