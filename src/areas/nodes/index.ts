import { defineAsyncComponent } from 'vue'

export * from './record/nodes.api'
export * from './record/workProcessNode'
export { canViewWorkProcessPrice, workProcessTotalText } from './record/nodePrices'
export type { EditedNodes } from './editor/editedNodes'
export type { NodeSource } from './sync/nodeSource'
export { NodePicker } from './record/nodePicker'

/**
 * The nodes of an order, to be changed. It stays open until `save` has succeeded:
 * `<OrderNodesEditor :nodes :attachments :save="edited => saveWorkProcess(…)" @back="…" />`
 */
export const OrderNodesEditor = defineAsyncComponent(() => import('./editor/OrderNodesEditor.vue'))
/** The list of `NodePicker`: `nodes`, `chosen`, `multiple`, slot `right`, `@confirm(nodes)`, `@back`. */
export const NodeSelect = defineAsyncComponent(() => import('./record/NodeSelect.vue'))
/** Copies nodes to other styles and orders: `v-model` opens it, `source`, `nodes`. */
export const NodeSync = defineAsyncComponent(() => import('./sync/NodeSync.vue'))
/** The state of an edit audit with what can be done: `audit`, `source`, `@done`. */
export const NodeAuditBar = defineAsyncComponent(() => import('./editAudit/NodeAuditBar.vue'))
