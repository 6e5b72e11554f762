/*
 * Builds the column lists for purchase returns that leave the warehouse, one for typing what goes
 * out now and one for what has gone. Both open with the same columns that identify the material,
 * followed by quantities in the unit of the return, the conversion rate and the base quantity.
 */
import type { TableColumn } from '@/kit/table/types'

/** Seven digits. */
const sum = { isTotal: true, align: 'right', width: 68 } as const
/**
 * The picture comes first, so `totalRow` puts its label under `materialImgUrl`. Putting another
 * column before it moves the label there.
 */
const material: TableColumn[] = [
  { field: 'materialImgUrl', title: '图片', width: 44, fixed: 'left' },
  {
    field: 'materialName',
    title: '物料名称',
    width: 84,
    fixed: 'left',
    ellipsis: { lineClamp: 2 },
    customEditCell: true,
  },
  { field: 'materialSn', title: '物料货号' },
  { field: 'color', title: '颜色' },
  { field: 'spec', title: '规格' },
  { field: 'materialTypeName', title: '类型' },
  { field: 'fabricTypeName', title: '面料属性' },
]
/**
 * Reads the same `purchaseUnitName` field as the store-in tables, under the title of a return.
 */
const returnUnit: TableColumn = { field: 'purchaseUnitName', title: '退货单位' }
const baseUnit: TableColumn = { field: 'unitName', title: '基础单位' }

/** A purchase return that is stored out, by SKU. Columns with `isTotal` are summed. */
export const PURCHASE_RETURN_STORE_OUT_EDIT_COLUMNS: readonly TableColumn[] = [
  ...material,
  { field: 'purchaseRefundNumber', title: '退货数', ...sum },
  returnUnit,
  { field: 'hasOutNumber', title: '已出库', ...sum },
  { field: 'woutNumber', title: '采购单位待出库', ...sum },
  { field: 'purchaseOutNumber', title: '此次出库', editType: 'number', ...sum },
  { field: 'conversionRate', title: '转换系数', editType: 'number' },
  { field: 'outNumber', title: '基础出库数', editType: 'number', ...sum },
  baseUnit,
]

/** One that was stored out. */
export const PURCHASE_RETURN_STORE_OUT_COLUMNS: readonly TableColumn[] = [
  ...material,
  { field: 'purchaseOutNumber', title: '出库数', ...sum },
  returnUnit,
  { field: 'conversionRate', title: '转换系数' },
  { field: 'outNumber', title: '基础出库数', ...sum },
  baseUnit,
]
