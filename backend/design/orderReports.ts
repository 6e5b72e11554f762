/*
 * Serves the requests about the nodes of a design order: listing them, showing the reports and
 * rejections of one, and reporting, deleting or rejecting. Changes are passed on to the functions
 * of the order nodes, which keep the states and tasks right; the reads add names and SKU details
 * to what is stored.
 */
import {
  deleteDesignNodeReport,
  getReviewResultList,
  queryDesignOrderReportList,
  rejectDesignNode,
  reportDesignNode,
  selectDesignNodeList,
} from '@/areas/design/nodes/designNodes.api'
import { Collection, page, search } from '../collection'
import { staffName } from '../organisation/staff'
import { serve } from '../serve'
import {
  deleteNodeReport,
  designNodes,
  nodeRejects,
  nodeRow,
  nodesOfOrder,
  rejectNode,
  reportNode,
  reportsOfNode,
} from './orderNodes'
import { designOrders, linesOf } from './orders'

const RESULTS = ['通过', '通过，小改后做大货', '不通过，重新改版', '待客户确认']
/**
 * Ids follow the position from 1, so a new result belongs at the end; reports store the id.
 */
const reviewResults = new Collection(
  '审版结果',
  RESULTS.map((name, index) => ({ id: index + 1, name })),
)

serve(selectDesignNodeList, ({ query }) => nodesOfOrder(Number(query.designOrderId)).map(nodeRow))

/** The latest first. */
serve(queryDesignOrderReportList, ({ query }) => {
  const node = designNodes.get(query.designOrderNodeId)
  // In these lines skuId and designSkuId are the same id, so a reported designSkuId finds its
  // line.
  const lines = new Map(linesOf(designOrders.get(node.designOrderId)).map(line => [line.skuId, line]))
  return {
    designOrderReportDTOList: reportsOfNode(node.id)
      .toReversed()
      .map(({ id, designNodeState, report, reportDtList = [], ...kept }) => ({
        ...report,
        id,
        state: designNodeState,
        reviewResultName: reviewResults.find(kept.designNodeReviewResultId)?.name,
        businessUser: staffName(report.businessUid),
        handler: staffName(kept.handlerId),
        reportAttachmentList: kept.reportAttachmentList,
        orderReportDtList: reportDtList.flatMap(({ designSkuId, number }) => {
          // A SKU unknown to the order or a number of 0 drops out. Otherwise the reported number
          // replaces the ordered one: 4 reported of 10 shows 4.
          const line = lines.get(designSkuId)
          return line && number ? { ...line, number } : []
        }),
      })),
    designOrderDesignNodeRejectList: nodeRejects
      .where({ rejectNodeId: node.id })
      .toReversed()
      .map(({ handlerId, ...reject }) => ({ ...reject, handler: staffName(handlerId) })),
  }
})

serve(reportDesignNode, ({ body }) => reportNode(body), { right: 'designNodeReport' })
serve(deleteDesignNodeReport, ({ query }) => deleteNodeReport(query.reportId), {
  right: 'designNodeReportDelete',
})
// Rejecting carries the same right as reporting, while deleting a report has its own.
serve(rejectDesignNode, ({ body }) => rejectNode(body), { right: 'designNodeReport' })
serve(getReviewResultList, ({ body, query }) =>
  page(search(reviewResults.all(), body.searchKey, 'name'), query),
)
