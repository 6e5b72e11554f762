import {
  listGoodsWorkProcess,
  listOrderWorkProcess,
  saveWorkProcess,
  selectWorkProcessList,
} from '@/areas/nodes/record/nodes.api'
import type { OrderNode, WorkProcessNode } from '@/areas/nodes/record/workProcessNode'
import { styleNodes } from '../goods/nodes'
import { nodeFigures } from '../production/nodeFigures'
import { nodesOf, orderNodes, orders, type StoredOrder } from '../production/orders'
import { deleteReport, judgeReport, reports } from '../production/reports'
import { serve } from '../serve'
import type { Session } from '../session'
import { auditInfo, awaitsAudit } from './editAudit'
import { fromBody, inOrder, keepNodes, shownNodes } from './lists'

/** With all that was reported on them. */
export const orderNodeRows = (ordersSn: string, session: Session): OrderNode[] =>
  shownNodes(nodesOf(ordersSn), session).map((node, index, all) => {
    const before = all[index - 1]
    const { sumSkuReportNumberList = [] } = before ? nodeFigures(before) : {}
    const { leaders = [] } = node
    return {
      ...node,
      ...nodeFigures(node),
      hasWorkProcessEditPermission:
        leaders.length === 0 || leaders.some(({ leaderId }) => leaderId === session.userId),
      lastNodeReportType: before?.reportType,
      lastSkuNodeReportList: sumSkuReportNumberList.map(({ skuId, sumSkuReportNumber: number }) => ({
        skuId,
        number,
      })),
    }
  })

/** What the record of an order says of its nodes. */
export const nodeBlocks = ({ ordersSn, nodeFiles }: StoredOrder, session: Session) => ({
  workProcessList: orderNodeRows(ordersSn, session),
  workProcessAttachmentList: nodeFiles,
  workProcessAuditInfo: auditInfo({ ordersSn }, session),
})

/** What was reported on a node that is left out goes with it. */
export function replaceOrderNodes(ordersSn: string, nodes: readonly WorkProcessNode[]) {
  const states = new Map(orderNodes.where({ ordersSn }).map(({ id, state }) => [id, state]))
  for (const id of states.keys()) {
    if (nodes.some(node => node.id === id)) continue
    for (const report of reports.where({ workProcessId: id })) deleteReport(report.id)
    orderNodes.delete(id)
  }
  const open = nodes.map(node => ({ ...node, state: states.get(node.id ?? 0) ?? 1 }))
  keepNodes(orderNodes, { ordersSn }, open)
}

/** Wages that were registered before follow the price of their node. */
export function repriceReports(ordersSn: string) {
  for (const { id, auditState } of reports.where({ ordersSn })) judgeReport(id, auditState)
}

serve(selectWorkProcessList, ({ query, session }) => orderNodeRows(query.ordersSn, session))
serve(listOrderWorkProcess, ({ query, session }) => ({
  workProcesses: shownNodes(nodesOf(query.ordersSn), session),
}))
serve(listGoodsWorkProcess, ({ query, session }) => ({
  workProcesses: shownNodes(inOrder(styleNodes.where({ goodsId: Number(query.goodsId) })), session),
}))
serve(
  saveWorkProcess,
  ({ body: { ordersSn, workProcessList, workProcessAttachmentList, isSynReport } }) => {
    const nodes = fromBody(workProcessList)
    if (awaitsAudit({ ordersSn }, nodes, workProcessAttachmentList)) return
    replaceOrderNodes(ordersSn, nodes)
    orders.change(ordersSn, { nodeFiles: workProcessAttachmentList })
    if (isSynReport) repriceReports(ordersSn)
  },
  { right: 'produceOrderSubmit' },
)
