import { reactive } from 'vue'
import type { AttachmentRecord, UploadItem } from '@/common/attachments'

/** What an auditor says. */
export interface Verdict {
  agreed: boolean
  remark: string
  attachments: AttachmentRecord[]
}

/** The same while it is written. */
export interface VerdictDraft {
  agreed: boolean
  remark: string
  files: UploadItem[]
}

/** Begins with what was said the last time, or agrees. */
export const newVerdict = ({ agreed = true, remark = '', attachments = [] }: Partial<Verdict> = {}) =>
  reactive<VerdictDraft>({ agreed, remark, files: [...attachments] })

/** A step in the life of what is audited. */
export interface AuditStep {
  operate: number
  operateStr: string
  handlerName: string
  businessTime: number
}

/** The same as the audits of prices and fees tell it. */
export interface ApprovalRecord {
  operateType: number
  operateTypeStr: string
  approverName?: string
  approvalTime: number
  remark?: string
  attachments?: readonly UploadItem[]
}

export const approvalStep = <Entry extends ApprovalRecord>(entry: Entry): Entry & AuditStep => ({
  ...entry,
  operate: entry.operateType,
  operateStr: entry.operateTypeStr,
  handlerName: entry.approverName ?? '',
  businessTime: entry.approvalTime,
})
