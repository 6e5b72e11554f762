/*
 * Describes transfers between two warehouses and the calls that list, load, save and move them. A
 * draft or a submission goes out as a `TransferSave` and is answered with the number of the order;
 * the calls that follow need just that number. What is loaded extends the row of the list and the
 * line that is saved, so a field added to either appears in the details, too.
 */
import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { SpecValue } from '../records/storeRecord'

export interface TransferQuery {
  searchKey?: string
  ordersSn?: string
  state?: number
  /**
   * The codes do not rise with progress, as 2 is done while 4 and 5 still wait, so a stage cannot
   * be told by comparing them as greater or less.
   */
  stateList?: number[]
  outStorehouseId?: number
  inStorehouseId?: number
  handlerId?: number
  remark?: string
  businessTimeBegin?: Date | null
  businessTimeEnd?: Date | null
}

/** A transfer of materials or of finished goods, as lists show it. */
export interface TransferRow {
  ordersSn: string
  /** 1 draft, 4 to leave, 45 under way, 5 to arrive, 2 done, 9 revoked. */
  state: number
  outStorehouseName: string
  inStorehouseName: string
  sumNumber: number
  /** Waiting to be stored out, and in. */
  sumWoutNumber?: number
  sumWinNumber?: number
  handler?: string
  businessTime: number
  remark?: string
}

/**
 * The base of `TransferLine`, so a loaded line already has all that saving requires.
 */
export interface TransferLineSave {
  materialId: number
  materialSkuId: number
  number: number
  price?: number
  /** Stock of the two warehouses, as the user saw it. */
  outBeforeNumber?: number
  inBeforeNumber?: number
}

export interface TransferHeadSave {
  /** Of a draft. */
  ordersSn?: string
  /**
   * Saving needs the ids of the warehouses; a `TransferRow` has only their names, and
   * `SavedTransfer` adds the ids.
   */
  outStorehouseId: number
  inStorehouseId: number
  businessTime: Date
  remark: string
}

export interface TransferSave {
  order: TransferHeadSave
  orderMaterialList: TransferLineSave[]
  attachmentList: AttachmentRecord[]
}

export interface TransferLine extends TransferLineSave {
  materialName: string
  materialSn: string
  imgUrl?: string
  colorName?: string
  materialSkuPropertyList: SpecValue[]
  /** Stored out and in so far. */
  outNumber: number
  inNumber: number
}

export interface SavedTransfer extends TransferRow {
  outStorehouseId: number
  inStorehouseId: number
  lastHandler?: string
  createTime: number
  updateTime: number
}

export interface TransferDetail {
  order: SavedTransfer
  orderMaterialList: TransferLine[]
  attachmentList?: AttachmentRecord[]
}

/**
 * Serves both as the query that names a transfer and as the part of a reply that tells its number.
 */
interface BySn {
  ordersSn: string
}
interface Saved {
  order: BySn
}

/**
 * The type arguments are reply, body and query, in this order; `void` stands for no body.
 */
export const getTransfers = endpoint<PagedList<TransferRow>, TransferQuery, Paging>(
  'order/materialStoreTransfer/queryList',
)
export const getTransfer = endpoint<TransferDetail, void, BySn>('order/materialStoreTransfer/getOrder')
export const saveTransferDraft = endpoint<Saved, TransferSave>('order/materialStoreTransfer/saveDraft', {
  changes: true,
})
/**
 * Takes the same body as the draft, so a form can build it once for both.
 */
export const submitTransfer = endpoint<Saved, TransferSave>('order/materialStoreTransfer/approvalConfirm', {
  changes: true,
})
export const deleteTransferDraft = command<void, BySn>('order/materialStoreTransfer/deleteDraft')
/**
 * The path has to keep this spelling, which is not that of the constant.
 */
export const revokeTransfer = command<void, BySn>('order/materialStoreTransfer/destory')
/** Everything that waits, at once. */
export const storeOutTransfer = command<void, BySn>('order/materialStoreTransfer/storeOutByOneTime')
/**
 * Like storing out, it sends the number of the transfer and no quantities, so a part of it cannot
 * be asked for here.
 */
export const storeInTransfer = command<void, BySn>('order/materialStoreTransfer/storeInByOneTime')
