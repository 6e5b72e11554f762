import type { Endpoint } from '@/api/endpoint'
import type { ApiResponse } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { PermissionKey } from '@/common/permissions'
import type { DocumentPrintType } from '@/common/printTypes'
import type { DocumentAction } from '@/kit/document/documentAction'
import type { RefreshList } from '@/store/refreshOrder'
import type { SavedTransfer, TransferHeadSave } from './materialTransfers.api'
import type { TransferItem } from './transferItem'

/** One SKU of a transfer while it is written. */
export interface TransferredLine {
  colorName?: string
  /** Its size, or the values of its specs. */
  sizeName?: string
}

export interface TransferSaving<Line> {
  order: TransferHeadSave
  /** With the stock of the two warehouses, as the user saw it. */
  lines: { line: Line; outBeforeNumber?: number; inBeforeNumber?: number }[]
  attachmentList: AttachmentRecord[]
}

type BySn = Endpoint<ApiResponse, void, { ordersSn: string }>

/** Ways to the store records of a transfer, on one side. */
interface Ways {
  /** To those that wait. */
  go: DocumentAction
  /** Who may move everything at once; whoever sees it unless told otherwise. */
  allRights?: readonly PermissionKey[]
  /** To those that have moved something, once there are any. */
  see?: DocumentAction
}

/** What is transferred, materials or finished goods, and how the server keeps such transfers. */
export interface TransferKind<Line extends TransferredLine> {
  title: string
  route: 'TransferOrder' | 'AddFinishTransferOrder'
  list: RefreshList
  printType: DocumentPrintType
  moduleFlag: string
  /** Users choose the hour, too; else a transfer has the hour at which it is saved. */
  hasHour?: boolean
  /** What to choose. */
  noun: string
  /** On the button that submits. */
  submitText: string
  rights: Record<'draft' | 'submit' | 'deleteDraft' | 'revoke' | 'print', PermissionKey> & {
    edit: readonly PermissionKey[]
    /** Whoever has saved a draft sees it with this one. */
    view?: PermissionKey
  }
  read: (line: Line) => { itemId: number; skuId: number; number: number }
  itemOf: (line: Line) => Omit<TransferItem, 'id' | 'skuList'>
  stockIn: (storehouseId: number, skuIds: number[]) => Promise<ReadonlyMap<number, number>>
  load: (ordersSn: string) => Promise<{
    order: SavedTransfer
    lines: Line[]
    attachmentList?: AttachmentRecord[]
  }>
  save: (
    isDraft: boolean,
    transfer: TransferSaving<Line>,
  ) => Promise<{ data: { order: { ordersSn: string } } }>
  remove: BySn
  revoke: BySn
  storeOut: BySn
  storeIn: BySn
  ways: (order: SavedTransfer, lines: readonly Line[]) => Record<'out' | 'in', Ways>
}
