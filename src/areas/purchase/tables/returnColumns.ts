/*
 * Defines the columns of a return to a supplier, for writing and for showing it after saving.
 * Unlike the purchase columns, which have a separate list of summed fields, these carry `isTotal`
 * themselves. `entered` overrides the four places of `typed` with undefined, while `quantity`
 * spreads `typed` itself and so keeps four.
 */
import { valueOf } from '@/kit/table/rows/gridRows'
import type { TableColumn } from '@/kit/table/types'
import { numberToCurrencyDecimal } from '@/store/materialNumbers'
import { money, orDash, typed } from './cells'

/** Columns with `isTotal` are summed. */
const figure = { align: 'right', renderBodyCell: orDash, isTotal: true, width: 68 } as const
/** With as many decimals as the company keeps of materials: those of the table. */
const entered = { ...typed, places: undefined } as const

/**
 * Opens both lists, so a column added here appears in the written and in the saved return.
 */
const material: TableColumn[] = [
  { field: 'imgUrl', title: '图片', width: 44, fixed: 'left' },
  {
    field: 'material',
    title: '物料名称',
    width: 96,
    fixed: 'left',
    customEditCell: true,
  },
  { field: 'materialSn', title: '物料货号' },
  { field: 'materialColor', title: '物料颜色' },
  { field: 'materialSpec', title: '物料规格' },
  { field: 'fabricTypeName', title: '面料属性' },
  { field: 'supplierColor', title: '色号' },
  { field: 'materialComposition', title: '成分', width: 90, ellipsis: { lineClamp: 2 } },
]
/** As the amounts over it. */
const amount = {
  ...money,
  // Stands after the spread of `money` and so replaces only its footer renderer; the body cells
  // keep the currency symbol handling. It reads `purchaseAmount` by name and not by the field of
  // the column, so `amount` fits no column with another field.
  renderFooterCell: ({ row }: { row: object }) =>
    numberToCurrencyDecimal(Number(valueOf(row, 'purchaseAmount'))),
  isTotal: true,
} as const
/**
 * Follows the return quantity, in whose unit `price` is entered too.
 */
const returnUnit: TableColumn = { field: 'purchaseUnit', title: '退货单位' }
const baseUnit: TableColumn = { field: 'unit', title: '基础单位' }

/** A return to the supplier that is being written, by SKU. */
export const PURCHASE_RETURN_EDIT_COLUMNS: readonly TableColumn[] = [
  ...material,
  { field: 'purchaseInstore', title: '采购已入库', ...figure },
  { field: 'purchaseRefundNumber', title: '退货数', ...entered, isTotal: true },
  returnUnit,
  { field: 'price', title: '单价', ...entered, ...money },
  { field: 'purchaseAmount', title: '金额', ...amount },
  { field: 'convertRate', title: '转换系数', ...entered },
  { field: 'quantity', title: '基础退货数', ...typed, isTotal: true },
  { field: 'basePrice', title: '基础单价', ...entered, ...money },
  baseUnit,
  { field: 'instore', title: '基础已入库', ...figure },
  { field: 'storedNumber', title: '当前库存', ...figure },
  { field: 'operation', title: '操作', width: 46, fixed: 'right', customEditCell: true },
]

/** One that was saved. */
export const PURCHASE_RETURN_COLUMNS: readonly TableColumn[] = [
  ...material,
  { field: 'purchaseRefundNumber', title: '退货数', ...figure },
  returnUnit,
  { field: 'price', title: '单价', ...money },
  { field: 'purchaseAmount', title: '采购金额', ...amount },
  { field: 'purchaseOutStore', title: '已出库', ...figure },
  { field: 'convertRate', title: '转换系数', align: 'right' },
  { field: 'quantity', title: '基础退货数', ...figure },
  baseUnit,
  { field: 'outstore', title: '基础已出库', ...figure },
]
