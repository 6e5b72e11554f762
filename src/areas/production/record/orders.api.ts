import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { ProduceOrderRow } from './produceOrder'
import type { ProduceOrderRecord } from './produceOrderRecord'

/** Conditions of the order list; a tab sets some of them too. */
export interface OrderListQuery {
  searchKey?: string
  /** The newest first. */
  sord?: 'desc'
  /** The one order that is wanted anew. */
  ordersSn?: string
  state?: number
  stateList?: number[]
  outerOrdersSn?: string
  goodsId?: number
  type?: number
  orderType?: number
  supplierId?: number
  cooperateFactoryIds?: number[]
  processFeeAuditState?: number
  processFeeAuditQueryState?: string
  processFeeAuditStates?: string[]
  storehouseId?: number
  cutBedState?: string
  bedNumber?: string
  bundleSn?: string
  storeInState?: string
  isPicked?: number
  followerId?: number
  patternDesignerId?: number
  pmcUserId?: number
  purchaseUserId?: number
  departmentId?: number
  handlerId?: number
  lastProcess?: string
  remark?: string
  deliveryTimeBegin?: number
  deliveryTimeEnd?: number
  businessTimeBegin?: number
  businessTimeEnd?: number
  /** Due before this moment. */
  timeOutDeliveryTime?: number
  isCutBed?: 0 | 1
  isWaitIssue?: 1
  isAbleIssue?: 1
  /** 1 for those to which material is being issued. */
  issueState?: number
  currentWorkProcessName?: string
  /** Orders that need this material. */
  materialId?: number
}

export const queryProduceOrderList = endpoint<PagedList<ProduceOrderRow>, OrderListQuery, Paging>(
  'order/produce/queryList',
)
/** The same for pickers. */
export const listProduceOrdersForChoose = endpoint<PagedList<ProduceOrderRow>, OrderListQuery, Paging>(
  'order/produce/listForChoose',
)
/** How many orders each tab has, by the tab's own name for it. */
export const countProduceOrders = endpoint<Record<string, number>, OrderListQuery>(
  'order/produce/queryListExtra',
  { always: { hideLoading: true } },
)

export interface ByNumber {
  ordersSn: string
}

export const getWholeProduceOrder = endpoint<ProduceOrderRecord, void, ByNumber>('order/produce/safeGetOrder')
/** For documents about the order. */
export const getProduceOrder = endpoint<ProduceOrderRecord, void, ByNumber>('order/produce/getOrder')
export const getSeveralProduceOrders = endpoint<
  { orderDetails: ProduceOrderRecord[] },
  { ordersSns: string[] }
>('order/produce/multi/getOrder')
/** Whether the order needs any material. */
export const needsMaterial = endpoint<boolean, void, ByNumber>('order/produce/checkHasMaterial', {
  always: { hideLoading: true },
})
/**
 * How much of each material SKU one piece takes, loss included. Keys are ids joined with "-": what stands for the
 * order comes first, then the goods SKU, then the material SKU.
 */
export interface MaterialPerPiece {
  /** By order, goods SKU and material SKU. */
  materialSkuIdPerUseNumberMap: Record<string, number>
  /** By order and material SKU: the goods SKUs that take it. */
  goodSkuUseMaterialSku: { materialSkuIdGoodSkuIdMap: Record<string, (number | string)[]> }
  /** Pieces, by order and goods SKU. */
  produceGoodSkuNumber: Record<string, number>
}
export const getMaterialPerPiece = endpoint<MaterialPerPiece, void, { orderSn: string }>(
  'order/produce/getMaterialPerUseNumber',
  { method: 'get' },
)
