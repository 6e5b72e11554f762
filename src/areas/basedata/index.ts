/*
 * Gathers what other areas may use of the base data: pickers and endpoints for colours, sizes,
 * units, seasons, ranges and brands, the warehouse helpers, and the parts that show stock
 * movements. The dictionaries themselves stay inside, as only their pickers are passed on, and
 * `configList` is not exported either. Pickers are imported at once, while the larger screens are
 * async components that fetch their code on first rendering.
 */
import { defineAsyncComponent } from 'vue'

export { default as ColorOrSizePicker } from './colorsAndSizes/ColorOrSizePicker.vue'
export { default as ColorSelectCom } from './colorsAndSizes/ColorSelectCom.vue'
export {
  colorEndpoints,
  getDefaultColor,
  sizeEndpoints,
  type ValueType,
} from './colorsAndSizes/colorsAndSizes.api'
export { createList, type SelectedValueRow, type StyleSku } from './colorsAndSizes/selectedValues'
export * from './dictionaries/dictionaries.api'
export { BrandPicker } from './dictionaries/brands'
export { RangePicker } from './dictionaries/ranges'
export { SeasonPicker } from './dictionaries/seasons'
export { UnitPicker } from './dictionaries/units'
export { StorePicker } from './warehouses/storePicker'
export type { StorageLocation } from './warehouses/locations/locations.api'
export { storehouseNow } from './warehouses/storehouseNow'
export { ALL_STOREHOUSES, STALL_STOREHOUSE, STOREHOUSE_TYPE, type StoreOffer } from './warehouses/storeKinds'
/** For a list that drops down, or opens from something else than a field. */
export const StoreSelect = defineAsyncComponent(() => import('./warehouses/StoreSelect.vue'))
/** The places in the warehouses, to choose several in a popup. */
export const StorehousePositionSelect = defineAsyncComponent(
  () => import('./warehouses/locations/StorehousePositionSelect.vue'),
)
/** Screens for the movements of a stock, whatever it holds. */
export const StockFlowForm = defineAsyncComponent(() => import('./stockFlow/StockFlowForm.vue'))
/**
 * Belongs with `StockFlowForm`, which hands it the question in the shape of `FlowData`; the
 * helpers exported below build and read the parts of that form.
 */
export const StockFlowList = defineAsyncComponent(() => import('./stockFlow/StockFlowList.vue'))
export {
  chosenSkuIds,
  colorsAndSizesOf,
  flowAxis,
  givenItem,
  type FlowForm,
  type SkuMovement,
  type SkuMovementQuery,
} from './stockFlow/stockFlow'
export type { GoodsCategory } from './categories/categories.api'
export { CategoryPicker } from './categories/goodsCategories'
export { ExecuteStandardPicker, SecurityTypePicker } from './categories/standards'
