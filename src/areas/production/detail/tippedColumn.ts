import { h } from 'vue'
import type { CustomColumn } from '@/kit/columns/customColumns'
import HelpMark from '@/kit/fields/HelpMark.vue'
import type { TableColumn } from '@/kit/table/types'

/** A column that users may hide; `tip` explains it in its header. */
export type OrderColumn<Row> = TableColumn<Row> & CustomColumn & { tip?: string }

export function tipped<Row>(column: OrderColumn<Row>): OrderColumn<Row> {
  const { title, tip } = column
  if (!tip) return column
  return {
    ...column,
    renderHeaderCell: () => [title, ' ', h(HelpMark, { title, message: tip })],
  }
}
