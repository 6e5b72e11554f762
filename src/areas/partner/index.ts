import { defineAsyncComponent } from 'vue'

export { SupplierPicker } from './suppliers/supplierPicker'
export { supplierNow } from './suppliers/supplierNow'
export { default as SupplierTitle } from './suppliers/SupplierTitle.vue'
export type { ChosenSupplier, SupplierOffer } from './suppliers/chosenSupplier'
export { mayKnowSuppliers, maySeeDebts } from './suppliers/supplierRights'
export { isFactory, SUPPLIER_TYPE, supplierTypeNames } from './suppliers/supplierTypes'
export * from './suppliers/suppliers.api'
export { useSupplierBinding, type SupplierBinding } from './suppliers/useSupplierBinding'
export { SupplierLevelPicker, supplierLevels } from './levels/levels'
export type { SupplierLevel } from './levels/levels.api'
export { ClientPicker } from './clients/clientPicker'
export { clientNow } from './clients/clientNow'
export type { ChosenClient } from './clients/chosenClient'
export * from './clients/clients.api'
export { ClientItemPicker, clientItems } from './clients/clientItems'

/** For callers that open them in a popup of their own. */
export const SupplierDetails = defineAsyncComponent(() => import('./suppliers/SupplierDetails.vue'))
export const AddSupplier = defineAsyncComponent(() => import('./suppliers/editor/AddSupplier.vue'))
export const SupplierSelect = defineAsyncComponent(() => import('./suppliers/SupplierSelect.vue'))
export const ClientSelect = defineAsyncComponent(() => import('./clients/ClientSelect.vue'))
/** Says whether the supplier of a document follows it: `binding`, `supplier-id`, `supplier-name`, `orders-sn`. */
export const SupplierNews = defineAsyncComponent(() => import('./suppliers/SupplierNews.vue'))
