import type { AttachmentRecord } from '@/common/attachments'

/** What its reports are measured against. */
export type ExcessBasis = 'cutBedNumber' | 'produceNumber' | 'lastWorkProcessNumber' | 'appointWorkProcess'

/** What a node counts as in statistics. */
export const NODE_CORE = { NONE: 1, CUTTING: 2, COMPLETION: 3, WORKSHOP: 4, TAIL: 5 } as const
/** How progress is reported: one quantity, quantities by colour and size, or percent of the whole. */
export const REPORT_TYPE = { WHOLE: 1, BY_SKU: 2, PERCENT: 3 } as const
/** Who audits reports or is told of the end: staff, a role, the order's merchandiser, the next node's leaders. */
export const PERSON_TYPE = { STAFF: 1, ROLE: 2, FOLLOWER: 3, NEXT_LEADERS: 4 } as const

/** One or many, by `PERSON_TYPE`; only staff and roles have an id and a name. */
export interface NodePerson {
  type: number
  leaderId?: number
  leaderName?: string
}

export interface NodeLeader {
  leaderId: number
  leaderName?: string
}

/** What a node says apart from its people, the same loaded and saved. */
export interface NodeSettings {
  /** Absent until it is saved. */
  id?: number
  workProcessName: string
  showOrder?: number
  /** Wage for a piece; absent where it is hidden from the user. */
  price?: number
  /** See `REPORT_TYPE`; 0 until it is chosen. */
  reportType: number
  /** See `NODE_CORE`. */
  core: number
  isShowStatistics?: number
  /** 1 when a bundle is done only after it was scanned here. */
  workTicketState?: number
  excessType?: ExcessBasis
  /** Percent; 0 allows nothing more, absent does not limit. */
  excessLimit?: number
  excessHandle?: 'toast' | 'ban'
  /** The node that it is measured by, with the basis `appointWorkProcess`. */
  excessWorkProcessId?: number
  excessWorkProcessName?: string
  isReportAudit?: number
  /** Which ways of reporting are audited: tickets, mini program, app; without leading zeros. */
  auditChannelBinary?: string
  auditors?: NodePerson[]
  isFinishNotify?: number
  notifier?: NodePerson[]
  notifierNames?: string
  isOutward?: number
  isOutwardMaterial?: number
  materialUnitId?: number
  isRecoverMaterial?: number
  isOutwardGoods?: number
  /** Outside work is paid by 1 pieces or 2 material that come back. */
  pricePattern?: number
  isHidePrice?: number
}

/** A step of production: of a style, of an order or of a template. */
export interface WorkProcessNode extends NodeSettings {
  leaders?: NodeLeader[]
  materialUnitName?: string
}

/** The same as it is sent. */
export interface WorkProcessNodeBody extends Omit<NodeSettings, 'materialUnitId'> {
  leaderIds: number[]
  /** Empty for none. */
  materialUnitId: number | ''
}

/** A node of an order, with what has been reported on it. */
export interface OrderNode extends WorkProcessNode {
  id: number
  ordersSn: string
  /** 1 open, 2 finished. */
  state: number
  /** How many pieces the order has. */
  produceNumber?: number
  /** Whether the user may report on it and send it out. */
  hasWorkProcessEditPermission?: boolean
  /** How often was reported. */
  reportTimes?: number
  /** By `reportType`: of the whole, by colour and size, percent. */
  sumTotalReportNumber?: number
  sumReportNumber?: number
  endTotalReportProgress?: number
  sumSkuReportNumberList?: { skuId: number; sumSkuReportNumber: number }[]
  beginTime?: number
  endTime?: number
  /** Batches and pieces sent out, and received back. */
  outWardTimes?: number
  recoverTimes?: number
  outWardNumber?: number
  recoverNumber?: number
  outwardOrderDtList?: OutwardLine[]
  /** Of the node before. */
  lastNodeReportType?: number
  lastSkuNodeReportList?: { skuId: number; number: number }[]
}

/** What a factory has got of one SKU, and given back. */
export interface OutwardLine {
  skuId: number
  supplierId: number
  supplierName?: string
  sumNumber: number
  sumRecoverNumber: number
}

/** The audit that a changed list of nodes waits for; absent where the list is older than audits. */
export interface NodeAudit {
  id: number
  /** 0 to be submitted, 1 waiting, 5 agreed, 9 refused. */
  state: number
  stateStr?: string
  remark?: string
  /** 1 the nodes of a style, 2 those of an order. */
  businessSource: number
  /** What takes effect with the consent. */
  contentObj?: {
    workProcesses?: WorkProcessNode[]
    workProcessAttachmentList?: AttachmentRecord[]
  }
}

/** A list of nodes that styles and orders take over. */
export interface NodeTemplate {
  id: number
  name: string
  isDefault?: number
  remark?: string
  workProcessVOList?: TemplateNode[]
  workProcessAttachmentList?: AttachmentRecord[]
}

/** Templates have another word for the name of a node. */
export type TemplateNode = Omit<WorkProcessNode, 'workProcessName'> & { name: string }
