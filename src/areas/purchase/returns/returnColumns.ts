import { preFixMonySymbol } from '@/kit/table/cells/moneyCell'
import type { TableColumn } from '@/kit/table/types'

/** Seven digits. */
const sum = { isTotal: true, align: 'right', width: 68 } as const
const money = { isPrice: true, align: 'right', renderBodyCell: preFixMonySymbol() } as const
const material: TableColumn[] = [
  { field: 'imgUrl', title: '图片', width: 44, fixed: 'left' },
  {
    field: 'material',
    title: '物料名称',
    width: 84,
    fixed: 'left',
    ellipsis: { lineClamp: 2 },
    customEditCell: true,
  },
  { field: 'materialSn', title: '物料货号' },
  { field: 'materialColor', title: '物料颜色' },
  { field: 'materialSpec', title: '物料规格' },
  { field: 'fabricTypeName', title: '面料属性' },
  { field: 'supplierColor', title: '色号' },
  { field: 'materialComposition', title: '成分' },
]
const returned: TableColumn = { field: 'purchaseRefundNumber', title: '退货数', ...sum }
const returnUnit: TableColumn = { field: 'purchaseUnit', title: '退货单位' }
const price: TableColumn = { field: 'price', title: '单价', ...money }
const rate: TableColumn = { field: 'convertRate', title: '转换系数', align: 'right' }
const inBaseUnits: TableColumn = { field: 'quantity', title: '基础退货数', ...sum, places: 4 }
const baseUnit: TableColumn = { field: 'unit', title: '基础单位' }
const amount = { field: 'purchaseAmount', align: 'right', isPrice: true } as const

/** What goes back to a supplier, by SKU. Columns with `isTotal` are summed. */
export const PURCHASE_RETURN_EDIT_COLUMNS: readonly TableColumn[] = [
  ...material,
  { field: 'purchaseInstore', title: '采购已入库', ...sum },
  returned,
  returnUnit,
  price,
  { ...amount, title: '金额' },
  rate,
  inBaseUnits,
  { field: 'basePrice', title: '基础单价', ...money },
  baseUnit,
  { field: 'instore', title: '基础已入库', ...sum },
  { field: 'storedNumber', title: '当前库存', ...sum },
  { field: 'operation', title: '操作', width: 46, fixed: 'right', customEditCell: true },
]

/** What was sent back. */
export const PURCHASE_RETURN_COLUMNS: readonly TableColumn[] = [
  ...material,
  returned,
  returnUnit,
  price,
  { ...amount, title: '采购金额' },
  { field: 'purchaseOutStore', title: '已出库', ...sum },
  rate,
  inBaseUnits,
  baseUnit,
  { field: 'outstore', title: '基础已出库', ...sum },
]

export const EDITED = ['purchaseRefundNumber', 'price', 'convertRate', 'quantity', 'basePrice']
