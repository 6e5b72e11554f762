import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import { reportedBySku, reportedPercent, reportedTotal } from '@/areas/nodes/report/reported'
import type { NodeProgress } from '@/areas/production/record/produceOrder'
import { accDiv, accSum } from '@/common/decimals'
import { startOfDay } from '@/common/dates'
import { NODE_PROGRESS_STATE } from '@/common/states/productionStates'
import { NODE_FINISHED, nodesOf, orders, sumNumber, type OrderNode } from './orders'
import { reports } from './reports'

const { COMPLETED, OVERDUE, PROCESSING, WAIT_PROCESS } = NODE_PROGRESS_STATE

/** What the reports on a node add up to. */
export function nodeFigures({ id: workProcessId, ordersSn, reportType, state }: OrderNode) {
  const order = orders.bySn(ordersSn)
  const produceNumber = sumNumber(order)
  const made = reports.where({ workProcessId })
  const times = made.map(({ businessTime }) => businessTime)
  const total = reportedTotal(made, reportType)
  const percent = reportedPercent(made)
  const share = reportType === REPORT_TYPE.PERCENT ? percent : accDiv(total * 100, produceNumber || 1)
  const isLate = Boolean(order.deliveryTime) && Number(order.deliveryTime) < startOfDay()
  const open = isLate ? OVERDUE : made.length ? PROCESSING : WAIT_PROCESS
  return {
    produceNumber,
    reportTimes: made.length,
    sumTotalReportNumber: reportType === REPORT_TYPE.WHOLE ? total : 0,
    sumReportNumber: reportType === REPORT_TYPE.BY_SKU ? total : 0,
    sumSkuReportNumberList: reportedBySku(made).map(({ skuId, number }) => ({
      skuId,
      sumSkuReportNumber: number,
    })),
    endTotalReportProgress: percent,
    beginTime: times.length ? Math.min(...times) : undefined,
    endTime: times.length ? Math.max(...times) : undefined,
    progress: Math.min(100, Math.floor(share)),
    progressState: state === NODE_FINISHED ? COMPLETED : open,
  }
}

/** How far the nodes of an order are, in their order. */
export const nodesProgress = (ordersSn: string): NodeProgress[] =>
  nodesOf(ordersSn).map(node => {
    const { progress, progressState } = nodeFigures(node)
    return { id: node.id, workProcessName: node.workProcessName, state: node.state, progress, progressState }
  })

/** Of the whole order, in percent: each node counts the same. */
export const wholeProgress = (nodes: readonly NodeProgress[]) =>
  Math.floor(accSum(nodes.map(({ progress }) => progress)) / (nodes.length || 1))
