/*
 * Holds the requests around the fees paid for processing. An audit is started with the number of
 * an order; from then on it is submitted, cancelled, revoked, decided and listed by its
 * `processId`. The template stands apart from that and needs no order at all.
 */
import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { OrderAttachment, ProcessFeeInfo, ProcessFeeItem } from './produceOrderSave'

export const startProcessFeeAudit = command<void, { produceOrdersSn: string }>(
  'approvalProcess/processFee/audit/startForProduceOrder',
)
/**
 * Mostly sent beside the body, as the second type argument of a `command`. `auditProcessFee`
 * differs: there the id is part of the body, together with the decision.
 */
interface OfAudit {
  processId: number
}
export const submitProcessFee = command<void, OfAudit>('approvalProcess/processFee/audit/submit')
export const cancelProcessFee = command<void, OfAudit>('approvalProcess/processFee/audit/cancel')
/** Takes back a passed audit; the server spells it so. */
export const revokeProcessFee = command<void, OfAudit>('approvalProcess/processFee/audit/destory')
/** 5 agrees, 9 refuses. */
export const auditProcessFee = command<
  OfAudit & { operateType: 5 | 9; remark: string; attachments: AttachmentRecord[] }
>('approvalProcess/processFee/audit')

/** One step of the fees of an order, with the fees as they were then. */
export interface ProcessFeeLogEntry {
  operateType: number
  operateTypeStr: string
  approverName?: string
  approvalTime: number
  remark?: string
  attachments?: Omit<OrderAttachment, 'type'>[]
  /**
   * Each part is optional, so whoever shows an entry has to cope with one that carries no fees.
   */
  contentObj?: {
    processList?: ProcessFeeItem[]
    factoryName?: string
    processFeeInfo?: ProcessFeeInfo
    processFeeAttachments?: Omit<OrderAttachment, 'type'>[]
  }
}
export const listProcessFeeLog = endpoint<PagedList<ProcessFeeLogEntry>, void, OfAudit & Paging>(
  'approvalProcess/processFee/listRecord',
)

/** The fee items that new orders start with. */
export interface ProcessFeeTemplate {
  /**
   * `number` is left out, so it has to be added before such an item can serve as a
   * `ProcessFeeItem`.
   */
  processList: Pick<ProcessFeeItem, 'name' | 'price' | 'amount'>[]
}
export const getProcessFeeTemplate = endpoint<ProcessFeeTemplate>('basic/processFeeTemplate/get/default', {
  optional: true,
})
export const editProcessFeeTemplate = command<ProcessFeeTemplate>('basic/processFeeTemplate/edit/default')
