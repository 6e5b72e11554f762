import type { AttachmentRecord } from '@/common/attachments'

/** Patterns and reviews are told more of than other nodes. */
export const NODE_TYPE = { PATTERN: 2, REVIEW: 4 } as const

export const NODE_STATE = { OPEN: 1, DONE: 2 } as const

export const NODE_STATES = [
  { value: NODE_STATE.OPEN, name: '未完成' },
  { value: NODE_STATE.DONE, name: '完成' },
]

export const PATTERN_REPORTS = [
  { value: 1, name: '放码' },
  { value: 2, name: '新纸样' },
  { value: 3, name: '改纸样' },
]

/** A step on the way of a design order. */
export interface DesignNode {
  id: number
  nodeName: string
  /** See `NODE_STATE`; all but `DONE` is open. */
  state: number
  /** See `NODE_TYPE`. */
  nodeType?: number
  /** How it counts, as the nodes of production do. */
  reportType?: number
  reportTimes?: number
  leaders?: { leaderName: string }[]
  /** The order may be sent back from here, to one of those nodes. */
  isNeedRejectButton?: boolean
  ableRejectNodeList?: DesignNode[]
  endTotalReportProgress?: number
  sumTotalReportNumber?: number
  sumReportNumber?: number
  /** When it is to be done. */
  finishTime?: number
}

export interface DesignReportLine {
  skuId: number
  colorId: number
  colorName: string
  colorShowOrder?: number
  sizeId: number
  sizeName: string
  sizeShowOrder?: number
  number: number
}

/** What somebody has done of a node. */
export interface DesignNodeReportRecord {
  id: number
  /** That of the node afterwards. */
  state: number
  totalReportProgress?: number
  /** See `PATTERN_REPORTS`. */
  type?: number
  reviewResultName?: string
  /** Who did it; the handler entered it. */
  businessUser?: string
  handler?: string
  /** In hours. */
  realTime?: number
  businessTime: number
  orderReportDtList?: DesignReportLine[]
  remark?: string
  reportAttachmentList?: AttachmentRecord[]
}

/** The order was sent back from the node. */
export interface DesignNodeRejectRecord {
  businessTime: number
  handler?: string
  rejectReason?: string
  attachmentList?: AttachmentRecord[]
}
