import type { OrderNode } from '../../record/orderParts'

/** What a node stands for. */
export const CORE = { CUTTING: 2, SEWING: 4, END: 5 } as const

export const isCutting = ({ core }: OrderNode) => core === CORE.CUTTING

/** Where rows and columns keep what the node has reported. */
export const fieldOf = ({ workProcessName, id }: OrderNode) => `${workProcessName}${id}`

const IN_PERCENT = 3

/** Nodes whose pieces are counted beside those of the cut, in their order. */
export const countedNodes = (nodes: readonly OrderNode[]) =>
  nodes
    .filter(node => node.isShowStatistics && node.reportType !== IN_PERCENT && !isCutting(node))
    .toSorted((a, b) => a.showOrder - b.showOrder)
