/*
 * Turns the reports on an order's nodes into progress figures. nodeRows takes the order's piece
 * count once and hands it to nodeRow, which reads the node's reports afresh on each call, so
 * nothing here has to be kept up to date. nodesProgress cuts these rows down for lists, and
 * wholeProgress averages such rows, giving 0 when there are none.
 */
import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import { reportedBySku, reportedPercent, reportedTotal } from '@/areas/nodes/report/reported'
import type { NodeProgress } from '@/areas/production/record/produceOrder'
import { accDiv, accSum } from '@/common/decimals'
import { NODE_PROGRESS_STATE } from '@/common/states/productionStates'
import {
  isLate,
  mayReport,
  NODE_FINISHED,
  nodesOf,
  sumNumber,
  type OrderNode,
  type StoredOrder,
} from './orders'
import { reports } from './reports'

const { COMPLETED, OVERDUE, PROCESSING, WAIT_PROCESS } = NODE_PROGRESS_STATE

/** A node with all that was reported on it, for whoever asks. */
function nodeRow(node: OrderNode, order: StoredOrder, produceNumber: number) {
  const { id: workProcessId, reportType } = node
  const made = reports.where({ workProcessId })
  const times = made.map(({ businessTime }) => businessTime)
  const total = reportedTotal(made, reportType)
  const percent = reportedPercent(made)
  // A percent node uses its reported percentage as it is; others compare pieces, so 150 of 200
  // gives 75. An order without pieces divides by 1 instead of 0, and the row below caps the result
  // at 100.
  const share = reportType === REPORT_TYPE.PERCENT ? percent : accDiv(total * 100, produceNumber || 1)
  // Lateness goes before reports, so a late node is overdue even when work on it has begun. A
  // finished node ignores this value and is completed, late or not.
  const open = isLate(order) ? OVERDUE : made.length ? PROCESSING : WAIT_PROCESS
  return {
    ...node,
    hasWorkProcessEditPermission: mayReport(node),
    produceNumber,
    reportTimes: made.length,
    sumTotalReportNumber: reportType === REPORT_TYPE.WHOLE ? total : 0,
    sumReportNumber: reportType === REPORT_TYPE.BY_SKU ? total : 0,
    sumSkuReportNumberList: (reportType === REPORT_TYPE.BY_SKU ? reportedBySku(made) : []).map(
      ({ skuId, number }) => ({ skuId, sumSkuReportNumber: number }),
    ),
    endTotalReportProgress: percent,
    beginTime: times.length ? Math.min(...times) : undefined,
    endTime: times.length ? Math.max(...times) : undefined,
    progress: Math.min(100, Math.floor(share)),
    progressState: node.state === NODE_FINISHED ? COMPLETED : open,
  }
}

/** The nodes of an order as they follow each other. */
export function nodeRows(order: StoredOrder) {
  const number = sumNumber(order)
  return nodesOf(order.ordersSn).map(node => nodeRow(node, order, number))
}

/** As much of them as a list shows. */
export const nodesProgress = (order: StoredOrder): NodeProgress[] =>
  nodeRows(order).map(({ id, workProcessName, state, progress, progressState }) => ({
    id,
    workProcessName,
    state,
    progress,
    progressState,
  }))

/** Of the whole order, in percent: each node counts the same. */
export const wholeProgress = (nodes: readonly NodeProgress[]) =>
  Math.floor(accSum(nodes.map(({ progress }) => progress)) / (nodes.length || 1))
