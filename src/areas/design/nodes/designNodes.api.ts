import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { DesignNode, DesignNodeRejectRecord, DesignNodeReportRecord } from './designNode'

export const selectDesignNodeList = listEndpoint<DesignNode, void, { designOrderId: number }>(
  'design/order/selectDesignNodeList',
)

export interface DesignNodeRecords {
  designOrderReportDTOList?: DesignNodeReportRecord[]
  designOrderDesignNodeRejectList?: DesignNodeRejectRecord[]
}

export const queryDesignOrderReportList = endpoint<DesignNodeRecords, void, { designOrderNodeId: number }>(
  'design/order/queryDesignOrderReportList',
)

export interface DesignNodeReport {
  /** Of the node afterwards. */
  designNodeState: number
  report: {
    designOrderId: number
    designOrderNodeId: number
    businessTime: number
    remark: string
    /** Who did the work. */
    businessUid: number
    /** In hours. */
    realTime?: number
    /** Of a node that counts percent. */
    totalReportProgress?: number
    /** Of a pattern. */
    type?: number
  }
  reportAttachmentList: AttachmentRecord[]
  /** Of a node that counts SKUs: all of the order. */
  reportDtList?: {
    designOrderId: number
    /** The id of the node. */
    reportId: number
    designId: number
    designSkuId: number
    number: number
  }[]
  /** Of a review. */
  designNodeReviewResultId?: number
}

export const reportDesignNode = command<DesignNodeReport>('design/order/designNodeReport')
export const deleteDesignNodeReport = command<void, { reportId: number }>('design/order/reportDelete')

export interface DesignNodeReject {
  /** Where the order goes on. */
  designOrderNodeIds: number[]
  rejectReason: string
  attachmentList: AttachmentRecord[]
  /** From where it is sent back. */
  rejectNodeId: number
}

export const rejectDesignNode = command<DesignNodeReject>('design/order/designNodeReject')

export interface ReviewResult {
  id: number
  name: string
}

export const getReviewResultList = endpoint<PagedList<ReviewResult>, { searchKey?: string }, Paging>(
  'design/order/getDesignNodeReviewResultList',
)
