import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import { reportedBySku, reportedPercent, reportedTotal } from '@/areas/nodes/report/reported'
import type { NodeProgress } from '@/areas/production/record/produceOrder'
import { accDiv, accSum } from '@/common/decimals'
import { startOfDay } from '@/common/dates'
import { NODE_PROGRESS_STATE } from '@/common/states/productionStates'
import { NODE_FINISHED, orderNodes, orders, sumNumber, type OrderNode, type StoredOrder } from './orders'
import { reports } from './reports'

/** What the reports on a node add up to. */
export function nodeFigures({ id: workProcessId, ordersSn, reportType }: OrderNode) {
  const made = reports.where({ workProcessId })
  const times = made.map(({ businessTime }) => businessTime)
  const total = reportedTotal(made, reportType)
  return {
    produceNumber: sumNumber(orders.bySn(ordersSn)),
    reportTimes: made.length,
    sumTotalReportNumber: reportType === REPORT_TYPE.WHOLE ? total : 0,
    sumReportNumber: reportType === REPORT_TYPE.BY_SKU ? total : 0,
    sumSkuReportNumberList: reportedBySku(made).map(({ skuId, number }) => ({
      skuId,
      sumSkuReportNumber: number,
    })),
    endTotalReportProgress: reportedPercent(made),
    beginTime: times.length ? Math.min(...times) : undefined,
    endTime: times.length ? Math.max(...times) : undefined,
  }
}

const { COMPLETED, OVERDUE, PROCESSING, WAIT_PROCESS } = NODE_PROGRESS_STATE

/** How far the nodes of an order are, in their order. */
export function nodesProgress(order: StoredOrder): NodeProgress[] {
  const number = sumNumber(order)
  const isLate = Boolean(order.deliveryTime) && Number(order.deliveryTime) < startOfDay()
  return orderNodes.where({ ordersSn: order.ordersSn }).map(({ id, workProcessName, state, reportType }) => {
    const made = reports.where({ workProcessId: id })
    const share =
      reportType === REPORT_TYPE.PERCENT
        ? reportedPercent(made)
        : accDiv(reportedTotal(made, reportType) * 100, number || 1)
    const open = isLate ? OVERDUE : made.length ? PROCESSING : WAIT_PROCESS
    const progress = Math.min(100, Math.floor(share))
    return { id, workProcessName, state, progress, progressState: state === NODE_FINISHED ? COMPLETED : open }
  })
}

/** Of the whole order, in percent: each node counts the same. */
export const wholeProgress = (nodes: readonly NodeProgress[]) =>
  Math.floor(accSum(nodes.map(({ progress }) => progress)) / (nodes.length || 1))
