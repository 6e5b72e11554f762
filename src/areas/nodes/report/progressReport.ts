import type { AttachmentRecord, UploadItem } from '@/common/attachments'

/** How a report came in. */
export const REPORT_WAY = { BY_HAND: 1, SCANNED: 2, RECOVERED: 3, WITH_TICKETS: 4 } as const

/** A report that needs no audit has none, or 0. */
export const REPORT_AUDIT = { WAITING: 1, PASSED: 2, REFUSED: 3 } as const

/** Pieces of one SKU. */
export interface ReportLine {
  skuId: number
  number: number
  colorId?: number
  colorName?: string
  sizeId?: number
  sizeName?: string
  goodsId?: number
  ordersSn?: string
}

export interface ReportReview {
  /** 0 passed, 1 refused. */
  state: number
  remark?: string
  handler?: string
  createTime?: number
  auditAttachmentList?: AttachmentRecord[]
}

/** What somebody has done of a node. */
export interface ProduceReport {
  id: number
  /** Shared by the reports that were saved together, one for each reporter. */
  groupId?: number
  ordersSn: string
  workProcessId: number
  /** Who did it; the handler entered it. */
  businessUid: number
  businessUser: string
  /** He is known by his WeChat account alone and cannot be exchanged. */
  isWxBusinessUser?: boolean
  handlerId: number
  handler: string
  createTime: number
  businessTime: number
  /** See `REPORT_WAY`. */
  type: number
  /** See `REPORT_AUDIT`. */
  auditState?: number
  reportAuditList?: ReportReview[]
  totalReportNumber?: number
  totalReportProgress?: number
  reportGoodsList?: ReportLine[]
  /** Of a scanned bundle. */
  ticketId?: number
  bedNumber?: string
  bundleSn?: number
  outwardOrdersSn?: string
  remark?: string
  attachmentList?: AttachmentRecord[]
}

/** What one reporter has done, as it is saved. */
export interface ReportSave {
  report: {
    /** Of the stored report that this one replaces. */
    id?: number
    /** Text where several people report by colour and size. */
    businessUid: number | string
    totalReportNumber?: number | string
    totalReportProgress?: number | string
  }
  reportGoodsList: ReportLine[]
}

export interface WorkProcessReportRequest {
  /** What the node is to be afterwards: 1 open, 2 finished. */
  workProcessState: number
  remark: string
  ordersSn: string
  workProcessId: number
  businessTime: number
  reportSaves: ReportSave[]
  attachmentList: UploadItem[]
  /** Stored reports that these replace. */
  delReportIds?: number[]
}
