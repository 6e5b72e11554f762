import type { AttachmentRecord } from '@/common/attachments'

/** What was agreed with the processing factory beside its prices. */
export interface ProcessFeeInfo {
  /** The quotation that the prices came from. */
  quotationOrderId?: number
  /** Who answers for it at the factory. */
  factoryLeaderName?: string
  remark?: string
}

/** The audit of an order's processing fees. */
export interface ProcessFeeAudit {
  id: number
  /** See `PROCESS_FEE_AUDIT_STATE`. */
  state: number
  /** The auditor's. */
  remark?: string
  attachments?: AttachmentRecord[]
}
