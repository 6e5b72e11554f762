import { defineAsyncComponent } from 'vue'

export * from './classes/classes.api'
export { MaterialCategoryPicker, materialCategories } from './classes/materialCategories'
export { MaterialTypePicker, materialTypes } from './classes/materialTypes'
export { loadMaterialInfo } from './records/loadMaterial'
export * from './records/lookUps.api'
export * from './records/materials.api'
export * from './records/materialStock.api'
export { materialConditions, noMaterialFilter, type MaterialFilterValues } from './list/materialFilter'
export type { LoadMaterials } from './list/useMaterialList'
export { enteredLines, type MaterialLine, type NewMaterialLine } from './picker/enteredMaterials'
export { MaterialPicker } from './picker/materialPicker'

/** For a popup of the caller's: `<MaterialEditor :id @close="saved => …" />`. Without an id it adds a material. */
export const MaterialEditor = defineAsyncComponent(() => import('./editor/MaterialEditor.vue'))
/** The specs that the company keeps. */
export const MaterialSpecList = defineAsyncComponent(() => import('./specs/MaterialSpecList.vue'))

/** For callers that open them in a popup of their own. */
export const MaterialSelect = defineAsyncComponent(() => import('./picker/MaterialSelect.vue'))
export const MaterialQuantitySelect = defineAsyncComponent(
  () => import('./picker/MaterialQuantitySelect.vue'),
)
export const MaterialCountSelect = defineAsyncComponent(() => import('./picker/MaterialCountSelect.vue'))
export const MaterialListPage = defineAsyncComponent(() => import('./picker/MaterialListPage.vue'))
/** Scans or chooses materials for a document, whose list stands in the slot. */
export const MaterialEntry = defineAsyncComponent(() => import('./picker/MaterialEntry.vue'))
/** These are popups themselves. */
export const MaterialSkuSelect = defineAsyncComponent(() => import('./picker/MaterialSkuSelect.vue'))
export const MaterialFilter = defineAsyncComponent(() => import('./list/MaterialFilter.vue'))
