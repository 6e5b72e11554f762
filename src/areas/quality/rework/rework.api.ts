/*
 * Requests for orders that send defective pieces back to the factory: a paged search, the detail
 * of one order, saving as draft or submitting, and the steps that delete, revoke, end or store in.
 * Saves take the body that `useReworkForm` builds; the other steps need little more than the
 * order's `ordersSn`.
 */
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

/**
 * Both saves take the same body and answer with the order's `ordersSn`, which a form that was not
 * opened from a draft does not send.
 */
const saving = (path: string) => endpoint<{ order: BySn }, ReworkSave>(path, { changes: true })
export const saveReworkDraft = saving('order/goodsRework/saveDraft')
export const submitRework = saving('order/goodsRework/approvalConfirm')

/**
 * These name the order by its `ordersSn` and send no body.
 */
const changing = (path: string) => command<void, BySn>(path)
export const deleteReworkDraft = changing('order/goodsRework/deleteDraft')
export const revokeRework = changing('order/goodsRework/destroy')
/** What is still out will not come back. */
export const endRework = changing('order/goodsRework/terminate')
export const storeInRework = command<{
  order: BySn & { remark?: string }
  orderGoodsList: ReworkedPieces[]
  attachmentList?: AttachmentRecord[]
  /** 1 sends the pieces on to the stall at once. */
  isStoreOut: number
}>('order/goodsRework/storeIn')
