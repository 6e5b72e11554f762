import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { GoodsLineFacts } from '../lines/goodsLine'

export interface FinishedRecordQuery {
  searchKey?: string
  ordersSn?: string
  state?: number
  /** 21 for those that wait for money. */
  tab?: number
  storehouseId?: number
  handlerId?: number
  remark?: string
  businessTimeBegin?: number
  businessTimeEnd?: number
  createTimeBegin?: number
  createTimeEnd?: number
  paymentStateList?: number[]
  paymentTimeBegin?: number
  paymentTimeEnd?: number
}

/** Finished goods that wait to enter or leave a warehouse, or that have. */
export interface FinishedRecordRow {
  ordersSn: string
  /** Of what waits: 1 all, 2 part, 3 nothing more, 4 given up, 9 revoked. Of what was moved: 2, or 9 revoked. */
  state: number
  /** The kind of document that it comes from, and its number. */
  businessItem: number
  businessSn: string
  storehouseName: string
  /** The other side of goods that move between warehouses. */
  outStorehouseName?: string
  inStorehouseName?: string
  produceBatchSn?: string
  goodsSn?: string
  sumStoreWinNumber?: number
  sumStoreInNumber?: number
  sumStoreWoutNumber?: number
  sumStoreOutNumber?: number
  /** 20 unknown, 21 to be paid, 22 paid in part, 23 paid. */
  paymentState?: number
  paymentTime?: number | null
  businessTime: number
}

export interface FinishedRecordOrder extends FinishedRecordRow {
  storehouseId: number
  supplierId?: number
  supplierName?: string
  /** The order by which defects went back to the factory, and how far that is. */
  reworkOrderSn?: string
  goodsReworkOrderState?: number
  /** Of the document that it comes from. */
  associationBusinessTime?: number
  /** In the linked stall system. */
  isIncomingOrderSn?: string
  handler?: string
  createTime: number
  lastHandler?: string
  updateTime: number
  remark?: string
}

export interface FinishedRecordLine extends GoodsLineFacts {
  /** Waiting, moved so far, and moved by this record. */
  winNumber?: number
  inNumber?: number
  woutNumber?: number
  outNumber?: number
  number?: number
}

export interface FinishedRecordDetail {
  order: FinishedRecordOrder
  orderGoodsList?: FinishedRecordLine[]
  attachmentList?: AttachmentRecord[]
}

interface MovedLine {
  goodsId: number
  skuId: number
  number: number
}

interface StoreIn {
  order: { winSn: string; storehouseId: number; remark: string; businessTime: Date }
  /** Defects go back to the factory. */
  orderGoodsList: (MovedLine & { reworkNumber?: number })[]
  attachmentList: AttachmentRecord[]
  /** What is stored in is to leave again for the client: waiting, or at once. */
  isProduceStoreOut: 0 | 1
  isDirectStoreOut: 0 | 1
}

interface StoreOut {
  order: {
    woutSn: string
    storehouseId: number
    remark: string
    businessTime: Date
    paymentTime?: Date | null
  }
  orderGoodsList: MovedLine[]
  attachmentList: AttachmentRecord[]
}

/** One field of a record that is posted: its payment state, the day of payment, the remark or the files. */
interface RecordEdit {
  editType: 1 | 2 | 3 | 4
  order: { ordersSn: string; paymentState?: number; paymentTime?: Date; remark?: string }
  attachmentList?: readonly object[]
}

interface BySn {
  ordersSn: string
}
interface ByBusiness {
  businessSn: string
}
interface Posted {
  order: BySn
}
type List = PagedList<FinishedRecordRow, { waitPaymentTabCount?: number }>
interface Page {
  page: number
  sidx?: string
  sord?: 'desc'
}

export const listAwaitedIn = endpoint<List, FinishedRecordQuery, Page>('order/goodsStoreWin/queryList')
export const getAwaitedIn = endpoint<FinishedRecordDetail, void, BySn>('order/goodsStoreWin/getOrder')
export const getAwaitedInOf = endpoint<FinishedRecordDetail, void, ByBusiness>(
  'order/goodsStoreWin/getOrderForBusiness',
)
/** What is left will not come any more. */
export const giveUpIn = command<void, BySn>('order/goodsStoreWin/terminate')
export const listStoredIn = endpoint<List, FinishedRecordQuery, Page>('order/goodsStoreIn/queryList')
export const getStoredIn = endpoint<FinishedRecordDetail, void, BySn>('order/goodsStoreIn/getOrder')
export const storeIn = endpoint<Posted, StoreIn>('order/goodsStoreIn/approvalConfirm', { changes: true })
export const revokeStoredIn = command<void, BySn>('order/goodsStoreIn/destory')

export const listAwaitedOut = endpoint<List, FinishedRecordQuery, Page>('order/goodsStoreWout/queryList')
export const getAwaitedOut = endpoint<FinishedRecordDetail, void, BySn>('order/goodsStoreWout/getOrder')
export const getAwaitedOutOf = endpoint<FinishedRecordDetail, void, ByBusiness>(
  'order/goodsStoreWout/getOrderForBusiness',
)
export const giveUpOut = command<void, BySn>('order/goodsStoreWout/terminate')
export const listStoredOut = endpoint<List, FinishedRecordQuery, Page>('order/goodsStoreOut/queryList')
export const getStoredOut = endpoint<FinishedRecordDetail, void, BySn>('order/goodsStoreOut/getOrder')
export const storeOut = endpoint<Posted, StoreOut>('order/goodsStoreOut/approvalConfirm', { changes: true })
export const editStoredOut = command<RecordEdit>('order/goodsStoreOut/edit')
export const revokeStoredOut = command<void, BySn>('order/goodsStoreOut/destory')

/** What a warehouse has of some SKUs; one without an entry is not there. */
export const listGoodsStored = listEndpoint<
  { skuId: number; number: number; availableNumber: number },
  { skuIds: number[]; storehouseId: number }
>('goods/stored/selectGoodsStoredList', { always: { hideLoading: true } })
