/*
 * Gathers what other areas may use of goods: the calls and types of the goods API, pickers, filter
 * helpers, the list logic and the larger selection screens. The pickers and helpers are imported
 * at once, whereas the screens below are async components whose code is fetched when they are
 * first rendered. Since `goods.api` is passed on as a whole, anything newly exported there becomes
 * visible here too.
 */
import { defineAsyncComponent } from 'vue'

export * from './goods.api'
export { GoodsPicker } from './list/goodsPicker'
export { locationsOfSkus, locationsOfStyle } from './locations/storedLocations'
export { aboveZero, withQuantities } from './quantities/pickedGoods'
export type { PickedGoods, PickedSku, SkusToPick } from './quantities/pickedGoods'

export type { GoodsCategory } from './categories/categories.api'
export { CategoryPicker } from './categories/goodsCategories'
export { ExecuteStandardPicker, SecurityTypePicker } from './categories/standards'
export { GoodsPlanPicker } from './filter/goodsPlans'
export type { GoodsPlanRecord } from './filter/goodsPlans.api'
export {
  GOODS_FILTER,
  goodsFilterQuery,
  type GoodsFilter,
  type GoodsFilterPage,
  type GoodsFilterQuery,
} from './filter/goodsFilter'
export { default as GoodsSearchMethodSwitch } from './list/GoodsSearchMethodSwitch.vue'
export { useGoodsList, GOODS_SORTS } from './list/useGoodsList'

/** For callers that open them in a popup of their own. */
export const GoodsSelect = defineAsyncComponent(() => import('./list/GoodsSelect.vue'))
export const GoodsQuantitySelect = defineAsyncComponent(() => import('./quantities/GoodsQuantitySelect.vue'))
export const GoodsCountSelect = defineAsyncComponent(() => import('./quantities/GoodsCountSelect.vue'))
/** These are popups themselves. */
export const SkuGoodsSelect = defineAsyncComponent(() => import('./quantities/SkuGoodsSelect.vue'))
/**
 * Being async, it shows nothing until its code has arrived, so a caller cannot count on its
 * instance right after the first render.
 */
export const SkuQuantitySheet = defineAsyncComponent(() => import('./quantities/SkuQuantitySheet.vue'))
export const SearchConfig = defineAsyncComponent(() => import('./filter/SearchConfig.vue'))
export const StorehousePosition = defineAsyncComponent(() => import('./locations/StorehousePosition.vue'))
