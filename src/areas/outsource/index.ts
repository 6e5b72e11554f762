import { defineAsyncComponent } from 'vue'

export * from './outward'
export * from './outward.api'
export type * from './recovery'
export * from './recovery.api'
export * from './repair/outwardRepair'
export * from './repair/outwardRepairs.api'

/** All deliveries of one order: `:outward :records @changed`. */
export const RecoveryRecords = defineAsyncComponent(() => import('./recover/RecoveryRecords.vue'))
/** The deliveries of all factories, a list that shares its screen. */
export const OutsourceRecoverContent = defineAsyncComponent(
  () => import('./recover/OutsourceRecoverContent.vue'),
)
/** The list of outward orders, one of those that share a screen: `search-params`, `no-back`, its slot the title. */
export const OutsourceListContent = defineAsyncComponent(() => import('./list/OutsourceListContent.vue'))
