import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { GoodsMaterialLink } from '@/areas/goods'
import type {
  OrderMaterialLine,
  ProduceOrderHeader,
  ProduceOrderRecord,
  ProduceOrderRow,
  ProduceOrderSave,
} from './produceOrder'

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

interface ByNumber {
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

export const saveProduceOrderDraft = endpoint<{ order: ByNumber }, ProduceOrderSave>(
  'order/produce/saveDraft',
)
export const submitProduceOrder = endpoint<{ order: ByNumber }, ProduceOrderSave>(
  'order/produce/approvalConfirm',
)
/** Changes what is sent, and leaves the rest of the order alone. */
export const editProduceOrder = command<{
  order: Partial<ProduceOrderHeader> & ByNumber
  materialList?: OrderMaterialLine[]
  produceOrderGoodsMaterialList?: GoodsMaterialLink[]
  produceOrderFactories?: { factoryId: number }[]
}>('order/produce/edit')

export const deleteProduceOrderDraft = command<void, ByNumber>('order/produce/deleteDraft')
export const finishProduceOrder = command<void, ByNumber>('order/produce/finish')
export const renewProduceOrder = command<void, ByNumber>('order/produce/renew')
/** Revokes it; the server spells it so. */
export const revokeProduceOrder = command<void, ByNumber>('order/produce/destory')
