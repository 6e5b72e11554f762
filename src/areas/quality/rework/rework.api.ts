import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { ReworkDetail, ReworkedPieces, ReworkOrder, ReworkSave } from './rework'

interface BySn {
  ordersSn: string
}

export interface ReworkQuery {
  searchKey?: string
  ordersSn?: string
  state?: number
  supplierId?: number
  businessTimeBegin?: Date | string | null
  businessTimeEnd?: Date | string | null
}

export const queryReworkList = endpoint<PagedList<ReworkOrder>, ReworkQuery, Paging>(
  'order/goodsRework/queryList',
)
export const getRework = endpoint<ReworkDetail, void, BySn>('order/goodsRework/getOrder')

const saving = (name: string) =>
  endpoint<{ order: BySn }, ReworkSave>(`order/goodsRework/${name}`, { changes: true })
export const saveReworkDraft = saving('saveDraft')
export const submitRework = saving('approvalConfirm')

const changing = (name: string) => command<void, BySn>(`order/goodsRework/${name}`)
export const deleteReworkDraft = changing('deleteDraft')
export const revokeRework = changing('destroy')
/** What is still out will not come back. */
export const endRework = changing('terminate')
export const storeInRework = command<{
  order: BySn & { remark?: string }
  orderGoodsList: ReworkedPieces[]
  attachmentList?: AttachmentRecord[]
  /** 1 sends the pieces on to the stall at once. */
  isStoreOut: number
}>('order/goodsRework/storeIn')
