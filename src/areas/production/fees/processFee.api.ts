import { command, endpoint } from '@/api/endpoint'
import type { PagedList } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { ProcessFeeItem } from '../record/produceOrder'
import type { ProcessFeeInfo } from './processFee'

interface ByAudit {
  processId: number
}

/** For an order that was placed before its fees had to be audited. */
export const startProcessFeeAudit = command<void, { produceOrdersSn: string }>(
  'approvalProcess/processFee/audit/startForProduceOrder',
)
export const submitProcessFeeAudit = command<void, ByAudit>('approvalProcess/processFee/audit/submit')
export const cancelProcessFeeAudit = command<void, ByAudit>('approvalProcess/processFee/audit/cancel')
/** Revokes it; the server spells it so. */
export const revokeProcessFeeAudit = command<void, ByAudit>('approvalProcess/processFee/audit/destory')
export const auditProcessFee = command<
  ByAudit & { operateType: 5 | 9; remark: string; attachments: AttachmentRecord[] }
>('approvalProcess/processFee/audit')

/** One step of the audit, with the fees as they stood then. */
export interface ProcessFeeLogEntry {
  operateType: number
  operateTypeStr: string
  approverName?: string
  approvalTime: number
  remark?: string
  attachments?: AttachmentRecord[]
  contentObj?: {
    processList?: ProcessFeeItem[]
    factoryName?: string
    processFeeInfo?: ProcessFeeInfo
    processFeeAttachments?: AttachmentRecord[]
  }
}
export const listProcessFeeRecords = endpoint<
  PagedList<ProcessFeeLogEntry>,
  void,
  ByAudit & { page: number; pageSize: number }
>('approvalProcess/processFee/listRecord')

/** What a new order starts its fees from. */
export const getProcessFeeTemplate = endpoint<{ processList: Pick<ProcessFeeItem, 'name' | 'price'>[] }>(
  'basic/processFeeTemplate/get/default',
)
export const saveProcessFeeTemplate = command<{
  processList: Pick<ProcessFeeItem, 'name' | 'price' | 'amount'>[]
}>('basic/processFeeTemplate/edit/default')

/** Takes over what a factory has quoted. */
export const importQuotation = command<{ quotationOrderId: number; produceOrdersSn: string }>(
  'order/produce/importQuotationOrder',
)
