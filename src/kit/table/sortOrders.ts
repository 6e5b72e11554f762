import type { Leaf } from './columns/columnLayout'
import type { SortOrder, TableColumn } from './types'

const following: Record<SortOrder, SortOrder> = { '': 'asc', asc: 'desc', desc: '' }

/** The order of every sortable column after a tap on one of them: only that one can have an order. */
export function ordersAfterTap<Row>(
  leaves: Leaf<Row>[],
  tapped: TableColumn<Row>,
): Record<string, SortOrder> {
  const sortable = leaves.map(({ column }) => column).filter(({ sortBy }) => sortBy !== undefined)
  return Object.fromEntries(
    sortable.map(column => [column.field, column === tapped ? following[column.sortBy ?? ''] : '']),
  )
}
