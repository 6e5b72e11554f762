/*
 * Declares the requests for repair orders, from listing and counting to revoking one and reporting
 * its result. A single order is addressed by its `ordersSn` in the query.
 */
import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type {
  OutwardRepairDetail,
  OutwardRepairOrder,
  OutwardRepairQuery,
  OutwardRepairResultRequest,
} from './outwardRepair'

interface BySn {
  ordersSn: string
}

export const queryOutwardRepairs = endpoint<PagedList<OutwardRepairOrder>, OutwardRepairQuery, Paging>(
  'order/outward/recover/repair/page',
)
/**
 * Takes the same filter as the list; its `waitOrderCount` is the field that the waiting state in
 * `outwardRepairStates` names.
 */
export const countOutwardRepairs = endpoint<{ waitOrderCount?: number }, OutwardRepairQuery>(
  'order/outward/recover/repair/statistics',
  { always: { hideLoading: true } },
)
export const getOutwardRepair = endpoint<OutwardRepairDetail, void, BySn>('order/outward/recover/repair/get')
export const revokeOutwardRepair = command<void, BySn>('order/outward/recover/repair/destroy')
/** Refusals come back as replies: they may hold an `ExcessRefusal`. */
export const reportRepairResult = command<OutwardRepairResultRequest>(
  'order/outward/recover/repair/reportRepairResult',
  { always: { noErrorPop: true } },
)
