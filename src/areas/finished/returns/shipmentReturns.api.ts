import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { GoodsLineFacts } from '../lines/goodsLine'

export interface ReturnQuery {
  searchKey?: string
  state?: number
  goodsId?: number
  inStorehouseId?: number
  clientId?: number
  handlerId?: number
  remark?: string
  businessTimeBegin?: Date | null
  businessTimeEnd?: Date | null
}

/** Finished goods that a client sends back, as lists show it. */
export interface ReturnRow {
  id: number
  ordersSn: string
  /** 1 draft, 4 to come in, 5 partly in, 2 in, 9 revoked. */
  state: number
  clientName?: string
  sumRejectNumber: number
  inStorehouseName?: string
  handlerName?: string
  businessTime: number
  remark?: string
}

export interface ReturnOrder extends ReturnRow {
  /** The store-out with which they had left. */
  businessSn?: string
  inStorehouseId: number
  clientId?: number
  createTime?: number
  destroyTime?: number
  destroyerName?: string
}

export interface ReturnDetail {
  order: ReturnOrder
  goodss: (GoodsLineFacts & {
    rejectNumber?: number
    winNumber?: number
    inNumber?: number
    canRejectNumber?: number
  })[]
  attachments?: AttachmentRecord[]
}

export interface ReturnSave {
  order: {
    inStorehouseId: number
    clientId?: number
    businessTime: Date
    remark: string
    businessSn?: string
    /** Of a draft. */
    ordersSn?: string
  }
  goodss: { goodsId: number; skuId: number; number: number; rejectNumber: number }[]
  attachments: AttachmentRecord[]
  /** 1 stores the goods in at once. */
  isDirectStoreIn: number
}

interface BySn {
  ordersSn: string
}

export const listReturns = endpoint<PagedList<ReturnRow>, ReturnQuery, Paging>('order/goods/reject/list')
export const getReturn = endpoint<ReturnDetail, void, BySn>('order/goods/reject/get')
/** These give its number. */
export const saveReturnDraft = endpoint<string, ReturnSave>('order/goods/reject/draft', { changes: true })
export const submitReturn = endpoint<string, ReturnSave>('order/goods/reject/approvalConfirm', {
  changes: true,
})
export const deleteReturnDraft = command<void, BySn>('order/goods/reject/deleteDraft')
export const revokeReturn = command<void, BySn>('order/goods/reject/destroy')
/** Everything that waits, at once. */
export const storeInReturn = command<void, BySn>('order/goods/reject/storeInByOneTime')
/** How many pieces can still come back: of a store-out, or of these SKUs. */
export const listReturnable = listEndpoint<
  { skuId: number; canRejectNumber: number },
  { businessSn: string } | { skuIds: number[] }
>('order/goods/reject/listSkuCanRejectInfo', { always: { hideLoading: true } })
