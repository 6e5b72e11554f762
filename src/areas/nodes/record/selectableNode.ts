import { REPORT_TYPE, type OrderNode } from './workProcessNode'

/** What a node needs to be chosen; without the right, a tap says why not. */
export type SelectableNode = Pick<OrderNode, 'id' | 'workProcessName' | 'hasWorkProcessEditPermission'> &
  Partial<OrderNode>

/** How much of a node was reported: pieces of the order's, or percent. */
export function reportedText(node: SelectableNode) {
  const { reportType, produceNumber, sumTotalReportNumber = 0, sumReportNumber = 0 } = node
  if (!produceNumber) return ''
  if (reportType === REPORT_TYPE.PERCENT) return `(${node.endTotalReportProgress ?? 0}%)`
  return `(${reportType === REPORT_TYPE.WHOLE ? sumTotalReportNumber : sumReportNumber}/${produceNumber})`
}

/** How many pieces were sent out. */
export const sentOutText = ({ produceNumber, outWardNumber = 0 }: SelectableNode) =>
  produceNumber ? `(${outWardNumber}/${produceNumber})` : ''
