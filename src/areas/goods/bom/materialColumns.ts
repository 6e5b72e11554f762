/*
 * Column pieces for tables of materials: the optional columns, the usage columns and the cell
 * renderers that they share. `optionalColumns` turns the chosen keys of `BOM_OPTIONS` into
 * columns, and the exported objects are meant to be spread into a column definition.
 */
import { cellTextOrDash } from '@/common/tableCells'
import type { TableColumn } from '@/kit/table/types'

/** Columns that a user may add, by their field. */
export const BOM_OPTIONS = {
  materialFabricWidth: '幅宽',
  materialGramWeight: '克重/安数',
  materialComposition: '成分',
  materialPostProcess: '后处理',
  materialPart: '部位',
} as const

export type BomOption = keyof typeof BOM_OPTIONS

export const RATE_HELP = `主要用于不同单位的数量转换，可以理解为“1个采购单位换算多少基础单位”。
1、默认是1，可以自定义修改。如果是特殊面料、单位则会自动计算系数。系数=采购单价/基础单价。
2、可运用于其他特殊物料的单位转换。例如扣子，1包100个，则转换系数填入100，会自动计算基础单价`

/**
 * The least that a row must have for these renderers, so that tables with different rows can share
 * them.
 */
interface MaterialRow {
  materialSkuId: number
  /** Designs do not tell it. */
  fabricTypeName?: string
}

export const dashed: Pick<TableColumn<MaterialRow>, 'renderBodyCell'> = {
  renderBodyCell: cell => cellTextOrDash(cell, 'materialSkuId', undefined),
}

/** Those of `BOM_OPTIONS` that were chosen. */
export function optionalColumns(chosen: readonly string[]): TableColumn<MaterialRow>[] {
  // For values that make sense for some kinds of fabric only: a row of 针织 shows a dash under 安数,
  // whatever value it holds.
  const ofFabrics = (...kinds: string[]): typeof dashed => ({
    renderBodyCell(cell) {
      const { fabricTypeName: kind } = cell.row
      // A row without a kind is not ruled out, and shows its value if it has one.
      const isTold = kind === undefined || kinds.includes(kind)
      return isTold ? cellTextOrDash(cell, 'materialSkuId', undefined) : '-'
    },
  })
  // One option may bring several columns, as the weight does. Unknown strings in `chosen` match
  // nothing and are ignored.
  const option = (name: BomOption, ...columns: TableColumn<MaterialRow>[]) =>
    chosen.includes(name) ? columns : []
  // The order is fixed here and does not follow the order of choosing.
  return [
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
  ]
}

/** Many names are cut, and lines break between them only. */
export const severalNames: Pick<TableColumn<object>, 'ellipsis' | 'renderBodyCell'> = {
  ellipsis: { lineClamp: 2 },
  // The zero-width space after each comma is invisible but allows a line break there. The shown
  // text is therefore not equal to the field's value.
  renderBodyCell: ({ row, column }) =>
    String((row as Record<string, unknown>)[column.field] ?? '').replaceAll(',', ',\u200b'),
}

/** Which colour and spec of a material goes into which colours and sizes of the garment. */
export const usageColumns: readonly TableColumn<object>[] = [
  { field: 'matColor', title: '物料颜色', width: 57 },
  { field: 'matSpec', title: '规格', width: 50 },
  { field: 'goodsColorNamesStr', title: '成衣颜色', width: 57, ...severalNames },
  { field: 'goodsSizeNamesStr', title: '成衣尺码', width: 45, ...severalNames },
]
