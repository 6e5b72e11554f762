import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { SavedTransfer, TransferHeadSave, TransferQuery, TransferRow } from '@/areas/warehouse-docs'
import type { GoodsLineFacts } from '../lines/goodsLine'

export interface GoodsTransferSave {
  order: TransferHeadSave
  orderGoodsList: {
    goodsId: number
    skuId: number
    number: number
    price?: number
    /** Stock of the two warehouses, as the user saw it. */
    outBeforeNumber?: number
    inBeforeNumber?: number
  }[]
  attachmentList: AttachmentRecord[]
}

export interface GoodsTransferDetail {
  order: SavedTransfer
  orderGoodsList: (GoodsLineFacts & {
    number: number
    price?: number
    /** Stored out and in so far. */
    outNumber: number
    inNumber: number
  })[]
  attachmentList?: AttachmentRecord[]
}

interface BySn {
  ordersSn: string
}
interface Saved {
  order: BySn
}

export const listGoodsTransfers = endpoint<PagedList<TransferRow>, TransferQuery, Paging>(
  'order/goodsStoreTransfer/queryList',
)
export const getGoodsTransfer = endpoint<GoodsTransferDetail, void, BySn>('order/goodsStoreTransfer/getOrder')
export const saveGoodsTransferDraft = endpoint<Saved, GoodsTransferSave>(
  'order/goodsStoreTransfer/saveDraft',
  { changes: true },
)
export const submitGoodsTransfer = endpoint<Saved, GoodsTransferSave>(
  'order/goodsStoreTransfer/approvalConfirm',
  { changes: true },
)
export const deleteGoodsTransferDraft = command<void, BySn>('order/goodsStoreTransfer/deleteDraft')
export const revokeGoodsTransfer = command<void, BySn>('order/goodsStoreTransfer/destory')
/** Everything that waits, at once. */
export const storeOutGoodsTransfer = command<void, BySn>('order/goodsStoreTransfer/storeOutByOneTime')
export const storeInGoodsTransfer = command<void, BySn>('order/goodsStoreTransfer/storeInByOneTime')
