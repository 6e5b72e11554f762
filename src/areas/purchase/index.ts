import { defineAsyncComponent } from 'vue'

export { noPurchaseFilter } from './lists/purchaseFilter'

/** Lists of the hub: purchases, in groups or with `mode` 1 one by one; what went back; what suppliers have sent. */
export const PurchaseList = defineAsyncComponent(() => import('./lists/PurchaseList.vue'))
export const PurchaseRetailList = defineAsyncComponent(() => import('./lists/PurchaseRetailList.vue'))
export const MaterialDelivery = defineAsyncComponent(() => import('./lists/MaterialDelivery.vue'))
/** The filter of purchases: `panel`. */
export const PurchaseFilter = defineAsyncComponent(() => import('./lists/PurchaseFilter.vue'))
