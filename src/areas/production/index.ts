import { defineAsyncComponent } from 'vue'

export { disabledSkuQuestion, entrySkus, piecesCheck, styleSkus, type EntrySku } from './entry/entrySkus'
export { heldStore, heldStyle } from './entry/heldRows'
export { saveBatch, type SavedOrders } from './entry/saveBatch'
export * from './record/goodsCost.api'
export * from './record/orderDefaults.api'
export * from './detail/edits.api'
export * from './record/orderEdits.api'
export type * from './record/orderParts'
export * from './record/orders.api'
export * from './record/orderSaving.api'
export * from './record/processFee.api'
export * from './record/produceOrder'
export type * from './record/produceOrderRecord'
export type * from './record/produceOrderSave'
export * from './types/orderTypes.api'
export { produceOrderTypes, ProduceOrderTypePicker } from './types/orderTypes'
export { ProduceOrderPicker } from './list/produceOrderPicker'
export { openProduceOrder } from './card/openProduceOrder'
export { countdown } from './card/orderFacts'

/** The list of `ProduceOrderPicker`, for a popup of the caller's: `chosen`, `multiple`, `@confirm(rows)`, `@back`. */
export const ProduceOrderSelect = defineAsyncComponent(() => import('./list/ProduceOrderSelect.vue'))
/** An order in a list; what a tap on it does is the list's affair. */
export const ProduceOrderCard = defineAsyncComponent(() => import('./card/ProduceOrderCard.vue'))
/** Agreed quotations: `factoryId`, `goodsId`, `chosen` numbers, `@confirm([row])`, `@back`. */
export const QuotationSelect = defineAsyncComponent(() => import('./quotations/QuotationSelect.vue'))
/** Pieces of several styles, as plans or requests ask for them: `v-model` of lines, `number-title`, `show-plan`. */
export const ConversionTable = defineAsyncComponent(() => import('./entry/ConversionTable.vue'))
