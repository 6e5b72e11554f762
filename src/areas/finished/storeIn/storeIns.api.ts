import { command, endpoint } from '@/api/endpoint'
import type { PagedList } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { GoodsLineFacts } from '../lines/goodsLine'

export interface StoreInQuery {
  searchKey?: string
  ordersSn?: string
  state?: number
  goodsIdList?: number[]
  storehouseId?: number
  handlerId?: number
  remark?: string
  outerOrdersSn?: string
  relateInOrdersSn?: string
  businessTimeBegin?: number
  businessTimeEnd?: number
}

/** What production has handed over to a warehouse, as lists show it. */
export interface StoreInRow {
  id: number
  ordersSn: string
  /** 1 draft, 4 to be reviewed, 5 partly, 2 reviewed, 9 revoked. */
  state: number
  storehouseName?: string
  sumStoreInNumber: number
  produceOrdersSn: string
  produceBatchSn?: string
  goodsSn?: string
  handler?: string
  businessTime: number
  remark?: string
}

export interface StoreInOrder extends StoreInRow {
  goodsId: number
  goodsName?: string
  storehouseId: number
  /** Of the linked systems, when the goods go on there. */
  isStorehouseId?: number
  isStorehouseName?: string
  jstStorehouseId?: number
  jstStorehouseName?: string
  kmStorehouseId?: number
  kmStorehouseName?: string
  planArriveDate?: number
  /** In an outside system. */
  outerOrdersSn?: string
  isPurchaseOrdersSn?: string
  accountId: number
  accountName?: string
  createTime: number
  lastHandler?: string
  updateTime: number
}

export interface StoreInDetail {
  order: StoreInOrder
  orderGoodsList: (GoodsLineFacts & {
    number: number
    /** Still to be reviewed into the warehouse. */
    winNumber?: number
  })[]
  attachmentList?: AttachmentRecord[]
}

/** What follows the store-in; which of them are sent depends on the kind of the warehouse. */
export interface StoreInTargets {
  isDirectStoreInToIs?: number
  isStoreOutJst?: 1
  isStoreInJst?: number
  isStoreOutKM?: 1
  kmStoreInType?: number
  kmPreStoreInOrderPass?: boolean
  isProduceStoreOut?: number
  isDirectStoreOut?: number
}

export interface StoreInSave extends StoreInTargets {
  order: {
    produceOrdersSn: string
    storehouseId: number
    businessTime: Date
    planArriveDate?: Date
    remark: string
    accountId: number
    /** Of a draft. */
    ordersSn?: string
  }
  /** 1 for what needs no review. */
  isDirectStoreIn: number
  isAllStoreOut?: 0
  orderGoodsList: { skuId: number; goodsId: number; number: number; ordersSn?: string }[]
  attachmentList: AttachmentRecord[]
}

interface BySn {
  ordersSn: string
}
interface Saved {
  order: BySn
}

export const submitStoreIn = endpoint<Saved, StoreInSave>('order/produceStoreIn/approvalConfirm', {
  changes: true,
})
/** One for each production order. */
export const submitStoreIns = command<{ produceStoreInOrderSaves: StoreInSave[] }>(
  'order/produceStoreIn/multiple/approvalConfirm',
)
export const saveStoreInDraft = endpoint<Saved, StoreInSave>('order/produceStoreIn/saveDraft', {
  changes: true,
})
export const listStoreIns = endpoint<PagedList<StoreInRow>, StoreInQuery, { page: number }>(
  'order/produceStoreIn/queryList',
)
export const getStoreIn = endpoint<StoreInDetail, void, BySn>('order/produceStoreIn/getOrder')
export const deleteStoreInDraft = command<void, BySn>('order/produceStoreIn/deleteDraft')
export const revokeStoreIn = command<void, BySn>('order/produceStoreIn/destory')
/** Reviews all that waits. */
export const reviewStoreIn = command<void, BySn>('order/produceStoreIn/storeInByOneTime')
