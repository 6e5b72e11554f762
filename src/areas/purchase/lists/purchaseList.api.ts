import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** Times in milliseconds; unset conditions are left out. */
export interface PurchaseQuery {
  ordersSn?: string
  searchKey?: string
  state: number | ''
  stateSet?: readonly number[]
  /** How much the supplier has sent: 2 nothing, 3 part, 4 all. */
  deliverStateSet: readonly number[]
  businessTimeBegin?: number | null
  businessTimeEnd?: number | null
  expectTimeBegin?: number | null
  expectTimeEnd?: number | null
  /** Expected on this day. */
  todayExpectTimeBegin?: number
  todayExpectTimeEnd?: number
  /** Expected before, and not there yet. */
  timeoutExpectTime?: number
  goodsId?: number
  supplierId?: number
  storehouseId?: number
  handlerId?: number
  remark?: string
}

/** A purchase, or those of several suppliers that were made together. */
export interface PurchaseRow {
  id: number
  ordersSn: string
  state: number
  expectTime?: number | null
  businessTime: number
  /** Ordered, sent and stored in, in units of the suppliers. */
  purchaseUnitNumber: number
  purchaseDeliverNumber: number
  purchaseStoreInNumber: number
  supplierName?: string
  supplierNameSet?: string[]
  /** The production orders that it was made for. */
  materialPurchaseProduceRelationDTOList?: {
    produceOrdersSn: string
    produceBatchSn?: string
    goodsSn?: string
  }[]
}

export interface PurchaseCounts {
  /** Expected today, overdue, and waiting for consent. */
  todayOrderCount: number
  timeoutOrderCount: number
  waitAuditCount: number
}

type Purchases = PagedList<PurchaseRow, PurchaseCounts>

export const queryPurchases = endpoint<Purchases, PurchaseQuery, Paging>(
  'material/purchase/order/getMaterialPurchaseList',
)
export const queryPurchaseGroups = endpoint<Purchases, PurchaseQuery, Paging>(
  'material/purchase/order/getMaterialPurchaseGroupList',
)
