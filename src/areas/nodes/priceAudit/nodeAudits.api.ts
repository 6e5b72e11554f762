import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { ApprovalRecord } from '@/kit/audit/audit'
import type { NodeAudit, WorkProcessNode } from '../record/workProcessNode'

/** An audit in the list of all, with what it is about. */
export interface NodeAuditRow extends NodeAudit {
  applicantName?: string
  applyTime?: number
  contentObj?: NodeAudit['contentObj'] & {
    goodsId?: number
    goodsName?: string
    goodsSn?: string
    goodsImg?: string
    /** Of an order. */
    produceOrdersSn?: string
    produceOrdersBatchSn?: string
    /** Of all nodes. */
    price?: number
    remark?: string
  }
}

export interface NodeAuditQuery {
  id?: number
  state?: number
  customQuery?: {
    searchKey?: string
    /** 1 styles, 2 orders. */
    businessSource?: number
    produceOrGoodsCreateTimeBegin?: number
    produceOrGoodsCreateTimeEnd?: number
  }
  applicantId?: number
  applyTimeBegin?: number
  applyTimeEnd?: number
}

export const queryNodeAudits = endpoint<PagedList<NodeAuditRow>, NodeAuditQuery, Paging>(
  'approvalProcess/workProcessEdit/list',
)

export interface NodeAuditCounts {
  waitSubmitCount?: number
  waitAuditCount?: number
  rejectCount?: number
}
export const countNodeAudits = endpoint<NodeAuditCounts, NodeAuditQuery>(
  'approvalProcess/workProcessEdit/sumCount',
)

/** 5 agrees, 9 refuses. The flags say which wages follow the new prices. */
export interface NodeVerdict {
  processId: number
  operateType: 5 | 9
  remark: string
  attachments: AttachmentRecord[]
  /** Of quality checks and repairs. */
  isSynSalaryReport: 0 | 1
  /** Of an order: of tickets and reports. */
  isSyncReportPrice?: 0 | 1
  /** Of a style: of its orders. */
  isSyncProduceOrder?: 0
}
export const judgeNodes = command<NodeVerdict>('approvalProcess/workProcessEdit/audit')

export interface NodeAuditStep extends ApprovalRecord {
  id: number
  description?: string
  contentObj?: { workProcesses?: WorkProcessNode[] }
}
export const listNodeAuditSteps = endpoint<
  PagedList<NodeAuditStep>,
  void,
  { processId: number; page: number; limit: number }
>('approvalProcess/workProcessEdit/listRecord')
