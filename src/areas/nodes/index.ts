import { defineAsyncComponent } from 'vue'

export * from './record/nodeNames.api'
export * from './record/nodes.api'
export * from './record/workProcessNode'
export { canViewWorkProcessPrice, piecePriceText, workProcessTotalText } from './record/nodePrices'
export { loadHiddenPrices, nodesBody, readNodes, type NodeForm, type NodeSource } from './record/nodeForm'
export { areNodesLocked } from './editAudit/areNodesLocked'
export { handleWorkProcessAudit } from './editAudit/handleWorkProcessAudit'
export { styleNodeFault } from './editor/nodeRules'
export { getWorkProcessInfo } from './detail/nodeDetail.api'
export { queryNodeAudits } from './priceAudit/nodeAudits.api'

/** The nodes of a style with their files, as a part of its editor. */
export const NodeListEditor = defineAsyncComponent(() => import('./editor/NodeListEditor.vue'))
/**
 * The nodes of an order, to be changed in a popup, which the caller closes once they are saved:
 * `<OrderNodesEditor :orders-sn :nodes :standing :attachments :reload :save="body => saveWorkProcess({ body }).then(…)" @back="…" />`
 */
export const OrderNodesEditor = defineAsyncComponent(() => import('./editor/OrderNodesEditor.vue'))
/** The list of `NodePicker`: `nodes`, `chosen`, `multiple`, slot `right`, `@confirm(nodes)`, `@back`. */
export const NodeSelect = defineAsyncComponent(() => import('./record/NodeSelect.vue'))
/** Copies nodes to other styles and orders: `v-model` opens it, `source`, `nodes`. */
export const NodeSync = defineAsyncComponent(() => import('./sync/NodeSync.vue'))
/** The state of an edit audit with what can be done: `audit`, `source`, `@done`. */
export const NodeAuditBar = defineAsyncComponent(() => import('./editAudit/NodeAuditBar.vue'))
export { PIECES, SKU_PIECES } from './report/entryRules'
export * from './report/progressReport'
export * from './report/progressReports.api'
export { reportedTotal } from './report/reported'
export { excessMessages, type ExcessRefusal, type SubmittedLine } from './excess/excess'
export { askExcess } from './excess/askExcess'

/** What a factory has got of an order, its state in the slot: `outward`. */
export const OutwardSummary = defineAsyncComponent(() => import('./detail/OutwardSummary.vue'))
/** Reported pieces by colour and size, to be read: `lines`. */
export const ReportedSkus = defineAsyncComponent(() => import('./report/ReportedSkus.vue'))
/** Pieces of a node by colour and size, to be typed or filled in: `v-model` of quantities, `target`. */
export const SkuReport = defineAsyncComponent(() => import('./report/SkuReport.vue'))
export type { SkuTarget } from './report/skuTarget'
