import { defineAsyncComponent } from 'vue'

export * from './attributes/attributes.api'
export { attributeField, savedAttributes, type HeldAttribute } from './attributes/attributes'
export { loadAttributeDefinitions } from './attributes/attributeDefinitions'
export * from './bom/bom.api'
export { specOf, type BomLine } from './bom/bomLine'
export type { BomRow } from './bom/bomRows'
/** For tables that tell of materials. */
export {
  BOM_OPTIONS,
  dashed,
  optionalColumns,
  RATE_HELP,
  severalNames,
  usageColumns,
} from './bom/materialColumns'
export * from './detail/goodsStock.api'
export { styleSections } from './detail/styleSections'
export { GOODS_FILTER, goodsFilterQuery, type GoodsFilter, type GoodsFilterQuery } from './filter/goodsFilter'
export { GoodsPlanPicker } from './filter/goodsPlans'
export type { GoodsPlanRecord } from './filter/goodsPlans.api'
export * from './goods.api'
export * from './goodsLists.api'
export type { GoodsPart, GoodsPartSizeLength, GoodsTechnique } from './instructions/instructions'
export { locationsOfSkus, locationsOfStyle } from './locations/storedLocations'
export { GoodsPicker } from './picker/goodsPicker'
export { GOODS_SORTS } from './picker/useGoodsList'
export { aboveZero, withQuantities, type PickedGoods, type PickedSku } from './quantities/pickedGoods'
export type * from './record/goodsRecord'
export {
  formatterSampleSource,
  formatterSex,
  formatterYear,
  sampleSourceList,
  SEX_OPTIONS,
} from './baseInfo/choices'

/** For callers that open them in a popup of their own. */
export const GoodsSelect = defineAsyncComponent(() => import('./picker/GoodsSelect.vue'))
export const GoodsQuantitySelect = defineAsyncComponent(() => import('./quantities/GoodsQuantitySelect.vue'))
export const GoodsCountSelect = defineAsyncComponent(() => import('./quantities/GoodsCountSelect.vue'))
/** These are popups themselves. */
export const SkuGoodsSelect = defineAsyncComponent(() => import('./quantities/SkuGoodsSelect.vue'))
export const SkuQuantitySheet = defineAsyncComponent(() => import('./quantities/SkuQuantitySheet.vue'))
export const SearchConfig = defineAsyncComponent(() => import('./filter/SearchConfig.vue'))
export const StorehousePosition = defineAsyncComponent(() => import('./locations/StorehousePosition.vue'))
/** `<GoodsCard :goods="row" @open="…" @changed="row => list.replaceRow(row.id, row)" />` */
export const GoodsCard = defineAsyncComponent(() => import('./list/GoodsCard.vue'))
/** The same for samples: `<SampleCard :sample="row" of-design @changed="…" />`; the row alone is `SampleRow`. */
export const SampleCard = defineAsyncComponent(() => import('./list/SampleCard.vue'))
export const SampleRow = defineAsyncComponent(() => import('./list/SampleRow.vue'))
export const BomTable = defineAsyncComponent(() => import('./bom/BomTable.vue'))
export const SizeIndicate = defineAsyncComponent(() => import('./instructions/SizeIndicate.vue'))
export const Technology = defineAsyncComponent(() => import('./instructions/Technology.vue'))
export const StockTables = defineAsyncComponent(() => import('./detail/StockTables.vue'))
/** Adds, edits and copies one style, in a popup: `<StyleEditor :id type="popup" @close="…" />`. */
export const StyleEditor = defineAsyncComponent(() => import('./editor/StyleEditor.vue'))
/** What a record has in a field that the company has added: `definition`, `values`. */
export const AttributeFact = defineAsyncComponent(() => import('./attributes/AttributeFact.vue'))
/** The head of fields that each user arranges: `columns`, `config-key`. */
export const ArrangeFields = defineAsyncComponent(() => import('./baseInfo/ArrangeFields.vue'))
/** Steps of production with their sum: `nodes`, `attachments`. */
export const NodeRows = defineAsyncComponent(() => import('./detail/NodeRows.vue'))
/** Pictures and name over the views of a style or design: `form`, `views`, `v-model` of the view. */
export const StyleHead = defineAsyncComponent(() => import('./detail/StyleHead.vue'))
