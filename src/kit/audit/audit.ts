import type { AttachmentRecord } from '@/common/attachments'

/** What an auditor says. */
export interface Verdict {
  agreed: boolean
  remark: string
  attachments: AttachmentRecord[]
}

/** A step in the life of what is audited. */
export interface AuditStep {
  operate: number
  operateStr: string
  handlerName: string
  businessTime: number
}
