/*
 * Builds the column lists for the tables of purchases that are stored in, and for the shares that
 * production orders get of them. Each table comes in an edit variant, with waiting quantities and
 * an operation column, and in a variant for what is already stored in. The lists share column
 * objects, so a change to one of those shows in every list that names it. Columns spread from
 * `sum` carry `isTotal`, which `totalRow` reads, while the fabric columns carry `isDetail`, by
 * which `shownColumns` can hide them.
 */
import type { TableColumn } from '@/kit/table/types'
import { fabricColumns } from './fabricColumns'

/** Seven digits. */
const sum = { isTotal: true, align: 'right', width: 68 } as const
/**
 * Built on `sum`, so a typed quantity is totalled and aligned like the others, with four decimal
 * places.
 */
const quantity = { ...sum, editType: 'number', places: 4 } as const
const material: TableColumn[] = [
  { field: 'materialTypeName', title: '类型' },
  { field: 'fabricTypeName', title: '面料属性' },
  { field: 'supplierColor', title: '色号' },
  { field: 'materialComposition', title: '成分' },
]
const purchaseUnit: TableColumn = { field: 'purchaseUnitName', title: '采购单位' }
const baseUnit: TableColumn = { field: 'unitName', title: '基础单位' }
/**
 * Without `isTotal`: conversion factors of different SKUs add up to nothing meaningful.
 */
const rate: TableColumn = { field: 'conversionRate', title: '转换系数', editType: 'number', places: 4 }
/**
 * `quantity` is spread last but has no `fixed`, so the column stays pinned right.
 */
const baseNumber: TableColumn = { field: 'inNumber', title: '基础入库数', fixed: 'right', ...quantity }
/**
 * First column of the production tables apart from `operation`, so `totalRow` writes its label
 * here.
 */
export const COLOR_SPEC: TableColumn = { field: 'colorSpec', title: '颜色/规格', fixed: 'left', width: 100 }

/** A purchase that is stored in, by SKU. Columns with `isTotal` are summed. */
export const PURCHASE_STORE_IN_EDIT_COLUMNS: readonly TableColumn[] = [
  { field: 'operation', title: '操作', fixed: 'left', width: 46, customEditCell: true },
  { field: 'materialInfo', title: '物料信息', fixed: 'left', width: 96, customEditCell: true },
  { field: 'materialImgUrl', title: '图片', width: 44 },
  { field: 'materialSupplierSn', title: '供应商货号' },
  ...material,
  { field: 'purchaseNumber', title: '采购数', ...sum },
  purchaseUnit,
  ...fabricColumns(true),
  { field: 'hasInNumber', title: '已入库', ...sum },
  { field: 'winNumber', title: '采购待入库', ...sum },
  { field: 'purchaseInNumber', title: '此次入库', ...quantity },
  rate,
  baseUnit,
  { field: 'baseWinNumber', title: '基础待入库数', ...sum },
  baseNumber,
]

/** A purchase that was stored in, by SKU. */
export const PURCHASE_STORE_IN_COLUMNS: readonly TableColumn[] = [
  { field: 'materialInfo', title: '物料信息', fixed: 'left', width: 96, customEditCell: true },
  { field: 'materialImgUrl', title: '图片', width: 44 },
  ...material,
  ...fabricColumns(),
  { field: 'purchaseInNumber', title: '入库数', ...sum },
  purchaseUnit,
  rate,
  baseUnit,
  baseNumber,
]

/** What a production order gets of it. */
export const PRODUCTION_STORE_IN_EDIT_COLUMNS: readonly TableColumn[] = [
  { field: 'operation', title: '操作', fixed: 'left', width: 46, customEditCell: true },
  COLOR_SPEC,
  { field: 'purchaseNumber', title: '采购数', ...sum },
  purchaseUnit,
  { field: 'winNumber', title: '待入库', ...sum },
  { field: 'purchaseInNumber', title: '此次入库', ...quantity },
  baseUnit,
  { field: 'baseWinNumber', title: '基础待入库', ...sum },
  baseNumber,
]

/** What a production order got. */
export const PRODUCTION_STORE_IN_COLUMNS: readonly TableColumn[] = [
  COLOR_SPEC,
  purchaseUnit,
  { field: 'purchaseInNumber', title: '入库数', ...sum },
  baseUnit,
  baseNumber,
]
