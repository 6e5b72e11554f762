import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { GoodsLineFacts } from '../lines/goodsLine'

export interface StoreOutQuery {
  searchKey?: string
  ordersSn?: string
  state?: number
  /** 21 for those that wait for money. */
  tab?: number
  goodsIdList?: number[]
  storehouseId?: number
  clientId?: number
  handlerId?: number
  paymentStateList?: number[]
  remark?: string
  outerOrdersSn?: string
  relateInOrdersSn?: string
  businessTimeBegin?: Date | null
  businessTimeEnd?: Date | null
}

/** A production order that a store-out is for. */
export interface SentOrder {
  ordersSn: string
  produceBatchSn?: string
  goodsSn?: string
}

/** Finished goods that go to a client, as lists show it. */
export interface StoreOutRow {
  id: number
  ordersSn: string
  /** 1 draft, 4 to leave, 5 partly gone, 2 gone, 9 revoked. */
  state: number
  clientName?: string
  storehouseName?: string
  sumStoreOutNumber: number
  produceBatchSnList?: SentOrder[]
  handler?: string
  businessTime: number
  remark?: string
}

export interface StoreOutOrder extends StoreOutRow {
  storehouseId: number
  clientId?: number
  /** The processing factory. */
  supplierId?: number
  supplierName?: string
  /** Of a linked system, when the goods go on there; and what has become of them. */
  inStorehouseId?: number
  inStorehouseName?: string
  inStorehouseType?: number
  isSumWinNumber?: number
  isSumStoreInNumber?: number
  isSumTerminateInNumber?: number
  jstSumWinNumber?: number
  jstSumStoreInNumber?: number
  tpSumWinNumber?: number
  tpSumStoreInNumber?: number
  planArriveDate?: number
  /** In an outside system. */
  outerOrdersSn?: string
  isPurchaseOrderSn?: string
  /** Only for those who may see costs. */
  sumCostPrice?: number
  createTime: number
  lastHandler?: string
  updateTime: number
}

export interface StoreOutLine extends GoodsLineFacts {
  number: number
  price?: number
  /** In its place, where none was entered. */
  goodsCostPrice?: number
  /** Still to leave. */
  woutNumber?: number
  /** The production order that it comes from. */
  ordersSn?: string
}

export interface StoreOutDetail {
  order: StoreOutOrder
  orderGoodsList: StoreOutLine[]
  attachmentList?: AttachmentRecord[]
  produceOrdersSnList?: string[]
  produceBatchSnList?: { produceOrdersSn: string; produceBatchSn?: string }[]
}

/** Where the goods go on to; only with a warehouse of a linked system. */
export interface StoreOutTargets {
  isDirectOut: number
  isConvertOrderToIs: 0 | 1
  isDirectStoreInToIs: number
  isStoreOutJst: 0 | 1
  isStoreInJst: number
  isStoreOutKm?: 1
  kmStoreInType?: number
  kmPreStoreInOrderPass?: boolean
}

export interface StoreOutSave extends StoreOutTargets {
  order: {
    storehouseId: number
    supplierId?: number
    inStorehouseId?: number
    clientId?: number
    businessTime: Date
    planArriveDate?: Date
    remark: string
    /** Of a draft. */
    ordersSn?: string
  }
  orderGoodsList: { goodsId: number; skuId: number; number: number; price?: number }[]
  attachmentList: AttachmentRecord[]
  produceOrdersSnList?: string[]
}

/** One SKU of a production order, with what has become of its pieces. */
export interface OrderedSku extends GoodsLineFacts {
  number: number
  cutBedNumber?: number
  storeInNumber?: number
  outNumber?: number
  price?: number
  goodsCostPrice?: number
  ordersSn: string
}

interface BySn {
  ordersSn: string
}
interface Saved {
  order: BySn
}

export const listStoreOuts = endpoint<
  PagedList<StoreOutRow, { waitPaymentTabCount?: number }>,
  StoreOutQuery,
  Paging
>('order/produceStoreOut/queryList')
export const submitStoreOut = endpoint<Saved, StoreOutSave>('order/produceStoreOut/approvalConfirm', {
  changes: true,
})
export const saveStoreOutDraft = endpoint<Saved, StoreOutSave>('order/produceStoreOut/saveDraft', {
  changes: true,
})
export const getStoreOut = endpoint<StoreOutDetail, void, BySn>('order/produceStoreOut/getOrder')
export const deleteStoreOutDraft = command<void, BySn>('order/produceStoreOut/deleteDraft')
/** Everything that waits, at once. */
export const sendStoreOut = command<void, BySn>('order/produceStoreOut/storeOutByOneTime')
export const revokeStoreOut = command<void, BySn>('order/produceStoreOut/destory')
/** 1 when the stall system has a delivery for it; the server answers at this path alone. */
export const checkStoreOutRevoking = endpoint<0 | 1, void, BySn>(
  '/api/admin/order/produceStoreOut/checkDestroy',
  { optional: true },
)
export const listOrderedSkus = listEndpoint<OrderedSku, string[]>('order/produce/listByProduceOrderSku')
