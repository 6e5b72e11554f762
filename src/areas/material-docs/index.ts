import { defineAsyncComponent } from 'vue'

export * from './factory/factoryOrders.api'
export * from './issue/issues.api'
export { noFactoryFilter } from './lists/factoryFilter'
export * from './picking/picking.api'
export * from './recovery/recoveries.api'
export { tellReplaced } from './lines/tellReplaced'
export { useSkuFigures } from './lines/useSkuFigures'
export { materialUses, preCutNumber, type MaterialUses } from './precut/preCut'

/** A list of the hub: pickings with `is-picking`, else returns. */
export const MaterialPicking = defineAsyncComponent(() => import('./picking/MaterialPicking.vue'))
/** Lists of the hub with their filter: issues to factories, and with `is-recovery` what comes back. */
export const FactoryOrderList = defineAsyncComponent(() => import('./lists/FactoryOrderList.vue'))
export const FactoryFilter = defineAsyncComponent(() => import('./lists/FactoryFilter.vue'))
