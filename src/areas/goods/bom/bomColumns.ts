/*
 * Puts together the column list of the material table from three things: the user's rights in the
 * store, the optional fields that were chosen, and whether the table can be edited. Plain columns,
 * the shared usage columns and groups that hang on a right are spread into one array, so the order
 * in the literal is the order of the columns.
 */
import { preFixMonySymbol } from '@/kit/table/cells/moneyCell'
import type { TableColumn } from '@/kit/table/types'
import { useUserStore } from '@/store/user'
import type { BomRow } from './bomRows'
import { dashed, optionalColumns, usageColumns } from './materialColumns'

type Column = TableColumn<BomRow>

/** The columns that the user may see and has chosen. */
export function bomColumns(chosen: readonly string[], isEditable: boolean): Column[] {
  // Read on each call and not when the module loads, as the store needs an active Pinia.
  const { materialCostPriceAuth: seesCosts, supplierInfoDataPermission, goodsDataAuthrity } = useUserStore()
  const seesUsage = goodsDataAuthrity.goodsDataMaterialNumberGet

  // Only the two raw prices take this renderer; the cost columns get texts from `bomRows` that
  // already hold the symbol, such as ￥13.00.
  const money = { renderBodyCell: preFixMonySymbol() }
  // Gives an empty array when the condition fails, so spreading it leaves no hole in the list. One
  // condition can carry a whole group.
  const when = (holds: boolean, ...columns: Column[]) => (holds ? columns : [])

  return [
    { field: 'name', title: '物料', width: 82, fixed: 'left' },
    { field: 'materialTypeName', title: '类型' },
    { field: 'fabricTypeName', title: '面料属性' },
    ...when(supplierInfoDataPermission, { field: 'supplierName', title: '供应商', width: 110, ...dashed }),
    ...usageColumns,
    ...optionalColumns(chosen),
    ...when(
      seesUsage,
      { field: 'avgGoodsNumber', title: '单件用量', number: true, width: 60 },
      { field: 'avgGoodsIncludingLossNumber', title: '含损耗单件用量', number: true },
    ),
    ...when(seesCosts, { field: 'price', title: '基础单价', number: true, ...money }),
    { field: 'unitName', title: '基础单位', ...dashed },
    ...when(
      seesCosts,
      { field: 'avgGoodsPrice', title: '单件成本', number: true },
      { field: 'avgGoodsIncludingLossPrice', title: '含损耗单件成本', number: true },
      { field: 'conversionRate', title: '转换系数', number: true },
      { field: 'purchasePrice', title: '采购单价', number: true, ...money },
    ),
    { field: 'purchaseUnitName', title: '采购单位', ...dashed },
    ...when(isEditable, { field: 'operation', title: '操作', align: 'center' }),
  ]
}
