import { cellTextOrDash } from '@/common/tableCells'
import { preFixMonySymbol } from '@/kit/table/cells/moneyCell'
import type { TableColumn } from '@/kit/table/types'
import { useUserStore } from '@/store/user'
import type { BomRow } from './bomRows'

/** Columns that a user may add, by their field. */
export const BOM_OPTIONS = {
  materialFabricWidth: '幅宽',
  materialGramWeight: '克重/安数',
  materialComposition: '成分',
  materialPostProcess: '后处理',
  materialPart: '部位',
} as const

export type BomOption = keyof typeof BOM_OPTIONS

type Column = TableColumn<BomRow>

/** The columns that the user may see and has chosen. */
export function bomColumns(chosen: readonly string[], isEditable: boolean): Column[] {
  const { materialCostPriceAuth: seesCosts, supplierInfoDataPermission, goodsDataAuthrity } = useUserStore()
  const seesUsage = goodsDataAuthrity.goodsDataMaterialNumberGet

  const dashed: Pick<Column, 'renderBodyCell'> = {
    renderBodyCell: cell => cellTextOrDash(cell, 'materialSkuId', undefined),
  }
  const ofFabrics = (...kinds: string[]): Pick<Column, 'renderBodyCell'> => ({
    renderBodyCell: cell =>
      kinds.includes(cell.row.fabricTypeName) ? cellTextOrDash(cell, 'materialSkuId', undefined) : '-',
  })
  /** Many names are cut, and lines break between them only. */
  const several: Pick<Column, 'ellipsis' | 'renderBodyCell'> = {
    ellipsis: { lineClamp: 2 },
    renderBodyCell: ({ row, column }) =>
      String(row[column.field as 'unitName'] ?? '').replaceAll(',', ',\u200b'),
  }
  const money = { renderBodyCell: preFixMonySymbol() }
  const when = (holds: boolean, ...columns: Column[]) => (holds ? columns : [])
  const option = (name: BomOption, ...columns: Column[]) => when(chosen.includes(name), ...columns)

  return [
    { field: 'name', title: '物料', width: 82, fixed: 'left' },
    { field: 'materialTypeName', title: '类型' },
    { field: 'fabricTypeName', title: '面料属性' },
    ...when(supplierInfoDataPermission, { field: 'supplierName', title: '供应商', width: 110, ...dashed }),
    { field: 'matColor', title: '物料颜色', width: 57 },
    { field: 'matSpec', title: '规格', width: 50 },
    { field: 'goodsColorNamesStr', title: '成衣颜色', width: 57, ...several },
    { field: 'goodsSizeNamesStr', title: '成衣尺码', width: 45, ...several },
    ...option('materialFabricWidth', {
      field: 'materialFabricWidth',
      title: '幅宽(cm)',
      ...ofFabrics('针织', '梭织'),
    }),
    ...option(
      'materialGramWeight',
      { field: 'materialGramWeight', title: '克重(g/㎡)', ...ofFabrics('针织', '梭织') },
      { field: 'materialQunce', title: '安数', ...ofFabrics('梭织') },
    ),
    ...option('materialComposition', { field: 'materialComposition', title: '成分', width: 110, ...dashed }),
    ...option('materialPart', { field: 'materialPart', title: '使用部位', ...dashed }),
    ...option('materialPostProcess', { field: 'materialPostProcess', title: '后处理', ...dashed }),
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
