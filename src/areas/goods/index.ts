import { defineAsyncComponent } from 'vue'

export * from './attributes/attributes.api'
export { savedAttributes, type HeldAttribute } from './attributes/attributes'
export * from './bom/bom.api'
export type { BomLine } from './bom/bomLine'
/** For tables that tell of materials. */
export { BOM_OPTIONS, dashed, optionalColumns, RATE_HELP, severalNames } from './bom/materialColumns'
export * from './detail/stock.api'
export * from './goods.api'
export type { GoodsPart, GoodsPartSizeLength, GoodsTechnique } from './instructions/instructions'
export type * from './record/goodsRecord'
export {
  formatterSampleSource,
  formatterSex,
  formatterYear,
  sampleSourceList,
  SEX_OPTIONS,
} from './baseInfo/choices'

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
export const AttributeFields = defineAsyncComponent(() => import('./attributes/AttributeFields.vue'))
