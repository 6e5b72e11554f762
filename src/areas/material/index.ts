import { defineAsyncComponent } from 'vue'

export * from './classes/classes.api'
export { MaterialCategoryPicker, materialCategories } from './classes/materialCategories'
export { MaterialTypePicker, materialTypes } from './classes/materialTypes'
export * from './records/lookUps.api'
export * from './records/materials.api'
export * from './records/stock.api'

/** For a popup of the caller's: `<MaterialEditor :id @close="saved => …" />`. Without an id it adds a material. */
export const MaterialEditor = defineAsyncComponent(() => import('./editor/MaterialEditor.vue'))
/** The specs that the company keeps. */
export const MaterialSpecList = defineAsyncComponent(() => import('./specs/MaterialSpecList.vue'))
