/*
 * Describes table columns for factory lines: one list for the facts of a material SKU, one for
 * quantities that are open or given up. The open ones go through `waiting`, which draws its own
 * cell.
 */
import { h } from 'vue'
import type { TableColumn } from '@/kit/table/types'
import type { LineFigure } from '../lines/lineFigures'
import type { FactoryLine } from './factoryLine'

/** What is known of each material SKU. */
export const FACTORY_NAMES: TableColumn<FactoryLine>[] = [
  { field: 'imgUrl', title: '图片', width: 43, customEditCell: true },
  { field: 'colorName', title: '颜色', width: 55 },
  { field: 'specList', title: '规格', width: 64 },
  { field: 'materialTypeName', title: '类型', width: 50 },
  { field: 'supplierColor', title: '色号', width: 50 },
  { field: 'composition', title: '成分', width: 60, ellipsis: { lineClamp: 5 } },
  { field: 'unitName', title: '单位', width: 45 },
]

/** Still to be moved. */
const waiting = (field: 'woutNumber' | 'winNumber', title: string): LineFigure<FactoryLine> => ({
  field,
  title,
  // `??` replaces null and undefined but not 0: a 0 appears as a plain 0, a 3 with the warning
  // class.
  renderBodyCell: ({ row }) => h('span', { class: row[field] ? 'text-warning-ink' : '' }, row[field] ?? '-'),
})

/** What has become of the lines of a posted order. */
export const MOVED_FIGURES: LineFigure<FactoryLine>[] = [
  waiting('woutNumber', '待出库'),
  { field: 'terminateOutNumber', title: '放弃出库' },
  waiting('winNumber', '待入库'),
  { field: 'terminateInNumber', title: '放弃入库' },
]
