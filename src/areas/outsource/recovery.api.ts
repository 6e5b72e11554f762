/*
 * Declares the requests for deliveries that come back from factories: listing, reading, saving,
 * auditing and deleting them, for one outward order or several. The type arguments name the reply,
 * then the body, then the query. Saving and auditing share `told`, so their callers have to look
 * at the reply's status themselves, as `sendRecovery` does.
 */
import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type {
  BatchRecoverResult,
  LastRecoverAudit,
  OutwardOrderInfo,
  OutwardRecover,
  RecoverAudit,
  RecoverFilter,
  RecoverSave,
} from './recovery'

/** Refusals come back as replies: they may hold an `ExcessRefusal`. */
const told = { always: { noErrorPop: true } }

/** The records of one outward order. */
export const queryOrderRecoveries = listEndpoint<OutwardRecover, void, { ordersSn: string }>(
  'order/outward/queryRecoverList',
)
export const queryRecoveryList = endpoint<
  PagedList<OutwardRecover, { waitAuditCount?: number }>,
  RecoverFilter,
  Paging
>('order/outward/recover/queryList')
export const getRecovery = endpoint<OutwardRecover, void, { id: number }>('order/outward/recover/getRecover')

export const saveRecovery = command<RecoverSave>('order/outward/recoverSave', told)
export const deleteRecovery = command<void, { recoverId: number }>('order/outward/recoverDelete')
export const auditRecovery = command<RecoverAudit>('order/outward/recover/audit', told)
export const getLastRecoverAudit = endpoint<LastRecoverAudit, void, { recoverId: number }>(
  'order/outward/recover/audit/record/getLast',
)

export const getOutwardOrders = listEndpoint<OutwardOrderInfo, { ordersSnList: string[] }>(
  'order/outward/multiple/orderInfo',
)
/**
 * One call carries the saves of several orders, and some can be refused while others are booked,
 * so callers must read `errorInfoList` too.
 */
export const saveRecoveries = endpoint<BatchRecoverResult, { outWardOrderRecoverSaveDTOList: RecoverSave[] }>(
  'order/outward/multiple/recoverSave',
  { changes: true, ...told, optional: true },
)
