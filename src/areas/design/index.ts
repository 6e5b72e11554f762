import { defineAsyncComponent } from 'vue'

export type * from './designRecord'
export * from './designs.api'
export * from './samples.api'

/** Designs to choose, for a popup of the caller's: `chosen`, `multiple`, `@confirm(designs)`, `@back`. */
export const DesignSelect = defineAsyncComponent(() => import('./samples/DesignSelect.vue'))
