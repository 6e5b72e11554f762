import type { AttachmentRecord } from '@/common/attachments'
import type { WorkProcessNodeBody } from '../record/workProcessNode'

/** What the editor of an order's nodes hands over to be saved. */
export interface EditedNodes {
  /** Ready to be sent, with hidden prices as they were. */
  nodes: WorkProcessNodeBody[]
  attachments: AttachmentRecord[]
  /** Whether the new wages are to be written into what was reported before. */
  updatesReports: boolean
}
