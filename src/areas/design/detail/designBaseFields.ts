/*
 * Describes the base facts of a design as a fixed list, each with its key, its title and a
 * function that reads its text from the whole record. Order in the list is the usual order of
 * display. Small helpers above it format days, half years and the colours and sizes in use, so
 * that the entries stay one-liners. `always` and `onDemand` are spread into entries to set their
 * column options.
 */
import { formatterSampleSource, formatterSex, formatterYear } from '@/areas/goods'
import { formatTime } from '@/common/dates'
import type { CustomColumn } from '@/kit/columns/customColumns'
import type { FactValue } from '@/kit/widgets/facts'
import type { DesignRecord, DesignSku } from '../designRecord'

/**
 * A column of the settings that can also tell its own value.
 */
interface DesignField extends CustomColumn {
  /** On the page, where it is another than in the settings. */
  label?: string
  help?: string
  /**
   * Gets the whole record and not just its head, since colours, sizes and order facts lie beside
   * `design`. Those parts may be absent, so a function has to cope without them.
   */
  textOf: (record: DesignRecord) => FactValue
}

const day = (time?: number) => formatTime(time, 'YYYY-MM-DD')
/**
 * Names each colour or size once, in the order of the SKUs. Red in S, red in M and a disabled blue
 * in S give only red; with no SKUs the text is empty.
 */
const inUse = (skus: DesignRecord['designSkus'], name: 'designSkuColorName' | 'designSkuSizeName') => {
  // An empty array makes `flatMap` drop the disabled SKU. A colour is still named if another SKU
  // with it is enabled.
  const ableNames = (skus ?? []).flatMap((sku: DesignSku) => (sku.isDisable ? [] : sku[name]))
  return [...new Set(ableNames)].join('、')
}

/** The second half of a year ends in ".5". */
function halfYear(year = '') {
  // "2024.5" becomes 2024.5, of which the whole part 2024 is the year and the remainder 0.5
  // selects half 2; "2024" leaves no remainder and selects half 1. A missing year arrives as 0
  // with half 1.
  const number = Number(year)
  return formatterYear(Math.floor(number), number % 1 ? 2 : 1)
}

/**
 * Help text for a date that follows the earliest order of a kind until somebody changes it by
 * hand; `kind` is the word put into the sentence.
 */
const KEPT = (kind: string) => `默认同步商品${kind}类型最早业务日期，若手动修改则不再同步`
const always = { disabled: true }
/**
 * For fields that are not ticked from the start.
 */
const onDemand = { defaultChecked: false }

/** What a design is, in the usual order. */
export const DESIGN_BASE_FIELDS: readonly DesignField[] = [
  { field: 'designSn', title: '设计款号', textOf: ({ design }) => design.designSn },
  {
    field: 'colorList',
    title: '颜色',
    ...always,
    // Collected from the SKUs, as the head of a design has no field for colours.
    textOf: ({ designSkus }) => inUse(designSkus, 'designSkuColorName'),
  },
  {
    field: 'sizeList',
    title: '尺码',
    ...always,
    textOf: ({ designSkus }) => inUse(designSkus, 'designSkuSizeName'),
  },
  {
    field: 'sampleSource',
    title: '来源',
    textOf: ({ design }) => formatterSampleSource(design.sampleSource),
  },
  { field: 'supplierSn', title: '供应商货号', textOf: ({ design }) => design.supplierSn },
  { field: 'devTime', title: '开发日期', textOf: ({ design }) => day(design.devTime) },
  { field: 'clientId', title: '客户', textOf: ({ design }) => design.designClientName },
  {
    field: 'customDesignSn',
    title: '客户款号',
    ...onDemand,
    textOf: ({ designExtra }) => designExtra?.customDesignSn,
  },
  { field: 'planId', title: '企划名称', textOf: ({ design }) => design.designPlanName },
  { field: 'blandId', title: '品牌', textOf: ({ design }) => design.designBrandName },
  { field: 'categoryId', title: '分类', textOf: ({ design }) => design.designCategoryName },
  { field: 'sex', title: '性别', textOf: ({ design }) => formatterSex(design.sex) },
  { field: 'styleId', title: '款式', textOf: ({ design }) => design.designStyleName },
  { field: 'seasonId', title: '季节', textOf: ({ design }) => design.designSeasonName },
  { field: 'year', title: '年份', textOf: ({ design }) => halfYear(design.year) },
  { field: 'gramWeight', title: '克重(g/㎡)', textOf: ({ design }) => design.gramWeight },
  { field: 'composition', title: '成分', textOf: ({ design }) => design.composition },
  { field: 'rangesId', title: '波段', textOf: ({ design }) => design.designRangesName },
  { field: 'silhouette', title: '廓形', textOf: ({ design }) => design.silhouette },
  { field: 'designer', title: '设计师', textOf: ({ design }) => design.designDesignerName },
  { field: 'factoryId', title: '加工厂', textOf: ({ design }) => design.designFactoryName },
  { field: 'followerId', title: '跟单员', textOf: ({ design }) => design.followerName },
  { field: 'patternMakerId', title: '打版师', textOf: ({ design }) => design.designPatternMakerName },
  { field: 'executeStandardId', title: '执行标准', textOf: ({ design }) => design.executeStandardName },
  {
    field: 'securityTypeId',
    title: '安全分类',
    label: '安全类别',
    // The page shows this fact under `label`, while the settings keep `title`.
    textOf: ({ design }) => design.securityTypeName,
  },
  { field: 'convertGoodsState', title: '大货状态', textOf: () => undefined },
  { field: 'remark', title: '备注', textOf: ({ design }) => design.remark },
  {
    field: 'reorderOrderInfo',
    title: '新款/翻单',
    ...onDemand,
    help: '【新款/翻单】未出现翻单生产单时显示：新款。出现翻单时显示：翻单，x次',
    // An empty text counts as no reorder too, so the design is then shown as new.
    textOf: ({ goodsExtra }) => goodsExtra?.reorderOrderInfo || '新款',
  },
  {
    field: 'firstOrderCount',
    title: '预计首单数量',
    ...onDemand,
    // A count of 0 is passed on as 0; only a missing `goodsExtra` or count gives undefined.
    textOf: ({ goodsExtra }) => goodsExtra?.firstOrderCount,
  },
  {
    field: 'firstOrderTime',
    title: '首单日期',
    ...onDemand,
    help: KEPT('首单'),
    textOf: ({ goodsExtra }) => day(goodsExtra?.firstOrderTime),
  },
  {
    field: 'reorderOrderTime',
    title: '首翻日期',
    ...onDemand,
    help: KEPT('翻单'),
    // Without `goodsExtra` the time is undefined, and it is left to `formatTime` what is shown
    // then.
    textOf: ({ goodsExtra }) => day(goodsExtra?.reorderOrderTime),
  },
]
