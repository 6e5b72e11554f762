/*
 * Declares the requests that list, read, submit and revoke outward orders, with the types they
 * send and get back.
 */
import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { OutwardDetail, OutwardFilter, OutwardOrder, OutwardSave } from './outward'

interface BySn {
  ordersSn: string
}

export const queryOutwardList = endpoint<PagedList<OutwardOrder>, OutwardFilter, Paging>(
  'order/outward/queryList',
)
/**
 * A reply may leave out empty lists despite its type; `withLists` fills them in.
 */
export const getOutward = endpoint<OutwardDetail, void, BySn>('order/outward/getOrder')
export const submitOutward = endpoint<{ order: BySn }, OutwardSave>('order/outward/approvalConfirm', {
  changes: true,
})
export const revokeOutward = command<void, BySn>('order/outward/destroy')
