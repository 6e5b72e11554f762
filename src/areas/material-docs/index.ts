import { defineAsyncComponent } from 'vue'

export * from './factory/factoryOrders.api'
export * from './issue/issues.api'
export * from './picking/picking.api'
export * from './recovery/recoveries.api'
export { materialUses, preCutNumber, type MaterialUses } from './precut/preCut'

/** A list of the hub: pickings with `is-picking`, else returns. */
export const MaterialPicking = defineAsyncComponent(() => import('./picking/MaterialPicking.vue'))
