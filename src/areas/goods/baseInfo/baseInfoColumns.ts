/*
 * Lists the fields of a style that a user can arrange, and works out which of them he sees.
 * `baseInfoColumns` joins the fixed fields with those the company has added; `shownColumns` then
 * applies the arrangement stored under `GOODS_BASE_INFO_CONF`. Permissions and arrangement come
 * from the user store, so the user has to be loaded first.
 */
import { getCheckedCustomColumns, type CustomColumn } from '@/kit/columns/customColumns'
import { useUserStore } from '@/store/user'
import { attributeField } from '../attributes/attributes'
import type { AttributeDefinition } from '../attributes/attributes.api'

/** Where each user keeps which fields he sees, and in which order. */
export const GOODS_BASE_INFO_CONF = 'DisplayByAppGoodsBaseInfo'

/**
 * The user can move these but not hide them.
 */
const always = { disabled: true }
/**
 * Hidden until the user asks for them.
 */
const onDemand = { defaultChecked: false }

/** The fields of a style in their usual order. */
export const GOODS_BASE_INFO_FIELDS = [
  { field: 'name', title: '名称', ...always },
  { field: 'goodsSn', title: '货号', ...always },
  { field: 'colorList', title: '颜色', ...always },
  { field: 'sizeList', title: '尺码', ...always },
  { field: 'sampleSource', title: '来源' },
  { field: 'designSn', title: '设计款号' },
  { field: 'supplierSn', title: '供应商货号' },
  { field: 'devTime', title: '开发日期' },
  { field: 'clientId', title: '客户' },
  { field: 'customDesignSn', title: '客户款号', ...onDemand },
  { field: 'blandId', title: '品牌' },
  { field: 'categoryId', title: '分类' },
  { field: 'sex', title: '性别' },
  { field: 'year', title: '年份' },
  { field: 'seasonId', title: '季节' },
  { field: 'gramWeight', title: '克重(g/㎡)' },
  { field: 'composition', title: '成分' },
  { field: 'rangesId', title: '波段' },
  { field: 'designer', title: '设计师' },
  { field: 'patternMakerId', title: '打版师' },
  { field: 'factoryId', title: '加工厂' },
  { field: 'followerId', title: '跟单员' },
  { field: 'executeStandardId', title: '执行标准' },
  { field: 'securityTypeId', title: '安全分类' },
  { field: 'remark', title: '备注' },
  { field: 'syncIs', title: '同步进销存' },
  { field: 'isOnSale', title: '启用状态' },
  { field: 'image', title: '图片' },
  { field: 'reorderOrderInfo', title: '新款/翻单', ...onDemand },
  { field: 'firstOrderCount', title: '预计首单数量', ...onDemand },
  { field: 'firstOrderTime', title: '首单日期', ...onDemand },
  { field: 'reorderOrderTime', title: '首翻日期', ...onDemand },
] as const satisfies readonly CustomColumn[]

/**
 * Taken from the list itself: a field added there also needs an entry in `BASE_INFO_PARTS`, and in
 * `BASE_INFO_TEXTS` unless it is excluded there, or the types no longer fit.
 */
export type BaseInfoField = (typeof GOODS_BASE_INFO_FIELDS)[number]['field']

/** One of these fields, or one that the company has added. */
export interface BaseInfoColumn extends CustomColumn {
  /**
   * Absent for the fixed fields, which tells the two sorts apart.
   */
  definition?: AttributeDefinition
}

/** All fields that the user may arrange; the style exists already, or is new. */
export function baseInfoColumns(
  isNew: boolean,
  definitions: readonly AttributeDefinition[],
): BaseInfoColumn[] {
  // A new style has no state to switch yet, and `syncIs` is offered only while it is new.
  const missing = isNew ? 'isOnSale' : 'syncIs'
  // Without the permission the field is not even there to be arranged, whereas the one in
  // `missing` stays in the list with `hideItem`.
  const known = GOODS_BASE_INFO_FIELDS.filter(
    ({ field }) => field !== 'factoryId' || useUserStore().supplierInfoDataPermission,
  )
  // The prefix keeps the company's keys clear of the fixed names: definition 7 becomes
  // `customField-7`. They come last until the user moves them.
  return [
    ...known.map(column => ({ ...column, hideItem: column.field === missing })),
    ...definitions.map(definition => ({
      field: attributeField(definition),
      title: definition.attributeName,
      definition,
    })),
  ]
}

/** Those that he sees, in his order. */
export const shownColumns = (columns: readonly BaseInfoColumn[]) =>
  getCheckedCustomColumns(columns, GOODS_BASE_INFO_CONF)
