import {
  listGoodsWorkProcess,
  listOrderWorkProcess,
  saveWorkProcess,
  selectWorkProcessList,
} from '@/areas/nodes/record/nodes.api'
import type { OrderNode, WorkProcessNode } from '@/areas/nodes/record/workProcessNode'
import { accMul } from '@/common/decimals'
import { isFinal, wages, type Wage } from '../books/books'
import { styleNodes } from '../goods/nodes'
import { outwardFigures } from '../outsource/nodeFigures'
import { recall } from '../outsource/outwards'
import { nodeRows } from '../production/nodeFigures'
import { nodesOf, orderNodes, orders, type StoredOrder } from '../production/orders'
import { deleteReport, forgetFaults, isReported, reports } from '../production/reports'
import { serve } from '../serve'
import type { Session } from '../session'
import { auditInfo, awaitsAudit } from './editAudit'
import { fromBody, inOrder, keepNodes, shownNodes } from './lists'

/** With all that was reported on them and on the node before. */
export function orderNodeRows(order: StoredOrder, session: Session): OrderNode[] {
  const rows = nodeRows(order)
  return shownNodes(rows, session).map((node, index) => {
    const { reportType, sumSkuReportNumberList = [] } = rows[index - 1] ?? {}
    const numbers = sumSkuReportNumberList.map(({ skuId, sumSkuReportNumber: number }) => ({ skuId, number }))
    return {
      ...node,
      ...outwardFigures(node),
      lastNodeReportType: reportType,
      lastSkuNodeReportList: numbers,
    }
  })
}

/** What the record of an order says of its nodes. */
export const nodeBlocks = (order: StoredOrder, session: Session) => ({
  workProcessList: orderNodeRows(order, session),
  workProcessAttachmentList: order.nodeFiles,
  workProcessAuditInfo: auditInfo({ ordersSn: order.ordersSn }, session),
})

/** What was reported on a node that is left out, or sent out of it, goes with it. */
export function replaceOrderNodes(ordersSn: string, nodes: readonly WorkProcessNode[]) {
  const states = new Map(orderNodes.where({ ordersSn }).map(({ id, state }) => [id, state]))
  for (const id of states.keys()) {
    if (nodes.some(node => node.id === id)) continue
    recall(id)
    for (const report of reports.where({ workProcessId: id })) deleteReport(report.id)
    forgetFaults({ produceOrdersSn: ordersSn, workProcessId: id })
    orderNodes.delete(id)
  }
  const open = nodes.map(node => ({ ...node, state: states.get(node.id ?? 0) ?? 1 }))
  keepNodes(orderNodes, { ordersSn }, open)
}

/** Wages that were registered before follow the price of their node, unless they are settled. */
function reprice(found: readonly Wage[], nodes: readonly (WorkProcessNode & { id: number })[]) {
  const known = new Map(nodes.map(node => [node.id, node]))
  for (const wage of found) {
    const node = known.get(wage.workProcessId)
    if (!node || isFinal(wage)) continue
    const { workProcessName, price = 0, isHidePrice = 0 } = node
    // Their pieces may have been adjusted since.
    wages.update(wage.id, { workProcessName, price, isHidePrice, amount: accMul(wage.number, price) })
  }
}
export const repriceReports = (ordersSn: string) =>
  reprice(wages.rows({ produceOrdersSn: ordersSn }).filter(isReported), nodesOf(ordersSn))

/** The same for what faults have cost and repairs have brought, on an order or on a style without one. */
export const repriceQuality = ({ ordersSn = '', goodsId }: { ordersSn?: string; goodsId?: number }) =>
  reprice(
    wages.rows({ produceOrdersSn: ordersSn }).filter(wage => !isReported(wage)),
    ordersSn ? nodesOf(ordersSn) : styleNodes.where({ goodsId }),
  )

serve(selectWorkProcessList, ({ query, session }) => orderNodeRows(orders.bySn(query.ordersSn), session))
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
