/*
 * Lists the columns of an order's material table, whose fields are the keys of the rows from
 * `needRows`. Rights in the user store decide on the supplier, the costs and the usage for one
 * piece; the total need and the stock are shown regardless.
 */
import { dashed, optionalColumns, severalNames } from '@/areas/goods'
import { preFixMonySymbol } from '@/kit/table/cells/moneyCell'
import type { TableColumn } from '@/kit/table/types'
import { useUserStore } from '@/store/user'
import type { NeedRow } from './materialNeeds'

/**
 * `withValue` handles these same four, but takes any name besides price, purchasePrice and remark
 * for the rate. A further field that is passed to it needs a branch of its own there.
 */
export const EDITED_FIELDS = ['price', 'convertRate', 'purchasePrice', 'remark']

/** What the user may see of the materials of an order, with the further columns that he has chosen. */
export function needColumns(chosen: readonly string[]): TableColumn<NeedRow>[] {
  // Read afresh at each call: a list that was built before the rights changed keeps its old
  // columns.
  const {
    materialCostPriceAuth: seesCosts,
    supplierInfoDataPermission,
    goodsDataAuthrity,
    switches,
  } = useUserStore()
  const money = { number: true, renderBodyCell: preFixMonySymbol(), renderFooterCell: preFixMonySymbol() }
  // Spread into the rate's column too, which then sets its own `popupPlaceholder`; that has to
  // stay behind the spread, or the rate would ask for an amount of money.
  const typed = { places: switches.materialDecimal, popupPlaceholder: '输入金额' }
  // Gives an empty array when the right is missing, so that spreading it leaves no gap or `false`
  // among the columns.
  const when = (holds: boolean, ...columns: TableColumn<NeedRow>[]) => (holds ? columns : [])
  // Without `seesCosts` four columns go: price, rate, purchase price and material cost. The first
  // three are edited fields, so they cannot be typed in this table either.
  return [
    { field: 'name', title: '物料名称', width: 100, fixed: 'left', ellipsis: { lineClamp: 2 } },
    { field: 'materialTypeName', title: '类型', customEditCell: true },
    { field: 'fabricTypeName', title: '面料属性' },
    ...when(supplierInfoDataPermission, { field: 'supplierName', title: '供应商', width: 110 }),
    { field: 'matColor', title: '物料颜色' },
    { field: 'matSpec', title: '物料规格' },
    { field: 'goodsColorNamesStr', title: '成衣颜色', ...severalNames },
    { field: 'goodsSizeNamesStr', title: '成衣尺码', ...severalNames },
    ...optionalColumns(chosen),
    { field: 'materialUnit', title: '基础单位', ...dashed },
    ...when(
      seesCosts,
      { field: 'price', title: '基础单价', ...money, ...typed, popupTitle: '基础单价' },
      {
        field: 'convertRate',
        title: '转换系数',
        number: true,
        ...typed,
        popupTitle: '转换系数',
        popupPlaceholder: '输入转换系数',
      },
    ),
    { field: 'materialPurchaseUnit', title: '采购单位', ...dashed },
    ...when(seesCosts, {
      field: 'purchasePrice',
      title: '采购单价',
      ...money,
      ...typed,
      popupTitle: '采购单价',
    }),
    ...when(goodsDataAuthrity.goodsDataMaterialNumberGet, {
      field: 'avgGoodsNumber',
      title: '单件用量',
      number: true,
    }),
    { field: 'number', title: '预计总用量', number: true },
    { field: 'purchaseNumber', title: '预计采购数', number: true },
    ...when(seesCosts, { field: 'amount', title: '物料成本', ...money }),
    { field: 'materialAvailableNumber', title: '可用库存', number: true },
    {
      field: 'remark',
      title: '备注',
      width: 120,
      tagType: 'textarea',
      popupTitle: '备注',
      popupPlaceholder: '请输入',
    },
  ]
}
