import { NODE_CORE, REPORT_TYPE } from '@/areas/nodes'
import type { ShownNode } from '../nodes/shownNodes'

export const isCutting = ({ core }: ShownNode) => core === NODE_CORE.CUTTING

/** Where rows and columns keep what the node has reported. */
export const fieldOf = ({ workProcessName, id }: ShownNode) => `${workProcessName}${id ?? ''}`

/** Nodes whose pieces are counted beside those of the cut, in their order. */
export const countedNodes = (nodes: readonly ShownNode[]) =>
  nodes
    .filter(node => node.isShowStatistics && node.reportType !== REPORT_TYPE.PERCENT && !isCutting(node))
    .toSorted((a, b) => Number(a.showOrder) - Number(b.showOrder))
