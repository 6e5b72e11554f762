/*
 * Keeps the steps of the design orders with their reports and rejections, and derives from them
 * the state of an order and whose task is next. Reporting, deleting a report and rejecting all
 * work alike: note the current node, change node states, then let follow compare the node before
 * with the node after. This module and the orders module import each other, which works because
 * neither uses the other's exports while it loads.
 */
import { NODE_STATE, type DesignNode } from '@/areas/design/nodes/designNode'
import { DESIGN_ORDER_STATUS } from '@/areas/design/orders/designOrder'
import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import type { DesignNodeReject, DesignNodeReport } from '@/areas/design/nodes/designNodes.api'
import { endOfDay } from '@/common/dates'
import { accSum } from '@/common/decimals'
import { lapseTasks, raiseTask, settleTasks, TASK_ITEM } from '../books/tasks'
import { Collection } from '../collection'
import { now, userId } from '../company'
import { staff } from '../organisation/staff'
import { refuse } from '../serve'
import { designOrders, isOpen, linesOf } from './orders'

/**
 * The place in the planned array is the order of work. Without leaderIds the node is unassigned
 * and raises no task.
 */
export interface PlannedNode {
  nodeName: string
  nodeType: number
  reportType: number
  leaderIds: number[]
  finishTime: number
}

interface StoredDesignNode extends PlannedNode {
  id: number
  designOrderId: number
  state: number
}

/**
 * The nodeId is lifted out of the nested report so that reports can be looked up by it. The
 * handler is the user who entered the report, while businessUid inside it names who did the work.
 */
interface StoredReport extends DesignNodeReport {
  id: number
  nodeId: number
  handlerId: number
}

interface StoredReject extends DesignNodeReject {
  id: number
  businessTime: number
  handlerId: number
}

export const designNodes = new Collection<StoredDesignNode>('版单节点')
export const nodeReports = new Collection<StoredReport>('节点汇报')
export const nodeRejects = new Collection<StoredReject>('驳回记录')

/**
 * The sequence counts: currentNode takes the first node not done, and earlierNodes cuts the list
 * at a node. Both rely on nodes coming back as they were inserted.
 */
export const nodesOfOrder = (designOrderId: number) => designNodes.where({ designOrderId })
export const reportsOfNode = (nodeId: number) => nodeReports.where({ nodeId })

/** The node at which an order is; none once all are done. */
export const currentNode = (designOrderId: number) =>
  nodesOfOrder(designOrderId).find(({ state }) => state !== NODE_STATE.DONE)

const { DIDNTSTART, PROCESSING, COMPLETE } = DESIGN_ORDER_STATUS
const NODE_OF_DESIGN_ORDER = 1054
/**
 * Order 3 with node 21 gives "3:21". Raising and closing a task must use the same key, or the task
 * is not found again.
 */
const taskKey = ({ id, designOrderId }: StoredDesignNode) => `${designOrderId}:${id}`

function raiseNodeTask(node: StoredDesignNode) {
  const { designOrderSn } = designOrders.get(node.designOrderId)
  if (!node.leaderIds.length) return
  raiseTask({
    taskItem: TASK_ITEM.设计单节点,
    executorIds: node.leaderIds,
    source: { item: NODE_OF_DESIGN_ORDER, key: taskKey(node) },
    title: `${designOrderSn}，${node.nodeName}`,
    deadlineTime: endOfDay(node.finishTime),
  })
}

/** After a change of its nodes: the state of the order, and who has to go on with it. */
function follow(designOrderId: number, before: StoredDesignNode | undefined) {
  // What was scrapped or revoked stays so.
  if (![DIDNTSTART, PROCESSING, COMPLETE].some(state => state === designOrders.get(designOrderId).state))
    return
  // Read anew after the caller's change, so it may lie after the earlier node, before it, or be
  // missing.
  const after = currentNode(designOrderId)
  const hasBegun = nodesOfOrder(designOrderId).some(({ id }) => reportsOfNode(id).length)
  // Deleting the sole report of an order takes it back to DIDNTSTART, and reopening a node of a
  // completed order takes it back to PROCESSING.
  designOrders.update(designOrderId, { state: after ? (hasBegun ? PROCESSING : DIDNTSTART) : COMPLETE })
  // After a partial report the same node is still current, so its task stays as it is.
  if (after?.id === before?.id) return
  if (before) {
    // A node that was finished has its task settled. If the order went back to an earlier node
    // instead, the former node is still open and its task lapses.
    const isDone = designNodes.get(before.id).state === NODE_STATE.DONE
    ;(isDone ? settleTasks : lapseTasks)(NODE_OF_DESIGN_ORDER, taskKey(before))
  }
  if (after) raiseNodeTask(after)
}

/**
 * Nodes are stored even for an order that is not open, such as one being audited, but a task is
 * raised only for an open one.
 */
export function startNodes(designOrderId: number, planned: readonly PlannedNode[]) {
  for (const node of planned) designNodes.insert({ ...node, designOrderId, state: NODE_STATE.OPEN })
  const first = currentNode(designOrderId)
  if (first && isOpen(designOrders.get(designOrderId))) raiseNodeTask(first)
}

export function reportNode(report: DesignNodeReport) {
  const { designOrderNodeId: nodeId, designOrderId } = report.report
  if (!isOpen(designOrders.get(designOrderId))) refuse('该版单已不能汇报，请刷新后再试')
  // Must be read before the update; afterwards follow would see the same node twice and leave the
  // tasks alone.
  const before = currentNode(designOrderId)
  nodeReports.insert({ ...report, nodeId, handlerId: userId() })
  // The report itself says whether the node is now done, so a partial report leaves it open.
  designNodes.update(nodeId, { state: report.designNodeState })
  follow(designOrderId, before)
}

export function deleteNodeReport(id: number) {
  const { nodeId } = nodeReports.get(id)
  const { designOrderId, state } = designNodes.get(nodeId)
  const before = currentNode(designOrderId)
  nodeReports.delete(id)
  const last = reportsOfNode(nodeId).at(-1)
  // The latest remaining report decides, and with none left the node opens again. A node that is
  // already open stays so: after a rejection its old reports may still say done, and deleting one
  // must not finish it.
  if (state === NODE_STATE.DONE) {
    designNodes.update(nodeId, { state: last?.designNodeState ?? NODE_STATE.OPEN })
  }
  follow(designOrderId, before)
}

/** The nodes before it, once they are all done: the order can be sent back to them. */
function earlierNodes({ id, designOrderId }: StoredDesignNode) {
  // One unfinished node among the earlier ones gives an empty list, as does the first node, which
  // has none before it.
  const nodes = nodesOfOrder(designOrderId)
  const earlier = nodes.slice(
    0,
    nodes.findIndex(node => node.id === id),
  )
  return earlier.every(({ state }) => state === NODE_STATE.DONE) ? earlier : []
}

/** The chosen nodes have to be done again, and so has the one that found the fault. */
export function rejectNode(reject: DesignNodeReject) {
  const node = designNodes.get(reject.rejectNodeId)
  const earlier = earlierNodes(node).map(({ id }) => id)
  if (!reject.designOrderNodeIds.every(id => earlier.includes(id))) refuse('节点状态已改变，请刷新后再试')
  const before = currentNode(node.designOrderId)
  nodeRejects.insert({ ...reject, businessTime: now(), handlerId: userId() })
  // Nodes between the chosen ones and the rejecting one stay done. If the eighth sends back the
  // sixth, the seventh is kept, and the order goes from the sixth straight to the eighth.
  for (const id of [...reject.designOrderNodeIds, node.id]) designNodes.update(id, { state: NODE_STATE.OPEN })
  follow(node.designOrderId, before)
}

export function nodeRow(node: StoredDesignNode): DesignNode {
  const order = designOrders.get(node.designOrderId)
  const reports = reportsOfNode(node.id)
  const earlier = [PROCESSING, COMPLETE].some(state => state === order.state) ? earlierNodes(node) : []
  // Such a node is reported without numbers per SKU, so once it is done the whole quantity of the
  // order stands as its total.
  const isWhole = node.reportType === REPORT_TYPE.WHOLE && node.state === NODE_STATE.DONE
  return {
    ...node,
    leaders: node.leaderIds.map(id => ({ leaderName: staff.get(id).name })),
    reportTimes: reports.length,
    isNeedRejectButton: earlier.length > 0,
    ableRejectNodeList: earlier,
    endTotalReportProgress: Number(reports.at(-1)?.report.totalReportProgress ?? 0),
    sumTotalReportNumber: isWhole ? accSum(linesOf(order).map(({ number }) => number)) : 0,
    sumReportNumber: accSum(
      reports.flatMap(({ reportDtList = [] }) => reportDtList.map(({ number }) => number)),
    ),
  }
}
