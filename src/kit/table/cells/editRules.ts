import { toNumberOrZero } from '@/common/decimals'
import { leafColumns } from '../columns/columnLayout'
import { valueOf } from '../rows/gridRows'
import type { TableColumn, TableProps } from '../types'

/** A cell of the body, or of the header, which has no row. */
export interface Cell<Row> {
  column: TableColumn<Row>
  rowIndex: number
  row?: Row
}

/** What a confirmed value is written into. */
export type Reach = 'cell' | 'row' | 'column' | 'table'

const EMPTY_CELL = '请输入'
/** Screens mark an invalid value with it, such as a barcode that exists twice. */
const INVALID = 'error'

/** A colour that does not come in that size. */
export function isVoid<Row extends object>(props: TableProps<Row>, { column, row }: Cell<Row>) {
  return (
    props.editMode === 'subTotal' && props.noEditNoNum === true && row !== undefined && !(column.field in row)
  )
}

function reachInQuantityGrid<Row extends object>(props: TableProps<Row>, cell: Cell<Row>) {
  const { column, row } = cell
  if (column.field === props.lastColumnField || column.edit === 'none' || isVoid(props, cell)) {
    return undefined
  }
  if (column.field === props.firstColumnField) return row ? 'row' : 'table'
  return row ? 'cell' : 'column'
}

function isEditedCell<Row extends object>(props: TableProps<Row>, { column, row, rowIndex }: Cell<Row>) {
  const { field } = column
  if (!row || field === props.lastColumnTotal) return false
  if (props.editMode === 'single')
    return field !== props.firstColumnField && !props.noEditFields?.includes(field)
  if (props.customEditCellFlag) return props.customEditCellFlag(row, rowIndex, column)
  return (
    props.editColumns?.includes(field) &&
    (!Array.isArray(props.editRows) || props.editRows.includes(rowIndex))
  )
}

/** What a tap edits, if anything; after `rowCount` rows come sums. */
export function reachOf<Row extends object>(
  props: TableProps<Row>,
  cell: Cell<Row>,
  rowCount: number,
): Reach | undefined {
  const { column, row, rowIndex } = cell
  const isTotalRow = row && rowIndex >= rowCount
  if (isTotalRow || column.children) return undefined
  const reach =
    props.editMode === 'subTotal' ? reachInQuantityGrid(props, cell) : isEditedCell(props, cell) && 'cell'
  return reach || (!row && column.isBatchEdit ? 'column' : undefined)
}

export function takesNumbers<Row extends object>(
  { editMode }: TableProps<Row>,
  { number, editType }: TableColumn<Row>,
) {
  return number || (editType ?? (editMode === 'subTotal' ? 'number' : 'text')) === 'number'
}

/** What the editor opens with. Several cells at once start empty. */
export function startingValue<Row extends object>(reach: Reach, { row, column }: Cell<Row>) {
  const value = reach === 'cell' && row ? valueOf(row, column.field) : ''
  if (value === null || value === undefined || value === EMPTY_CELL) return ''
  return typeof value === 'string' ? value.replace(INVALID, '') : value
}

/** Of the number or the text entered. */
export function confirmedValue<Row extends object>(
  props: TableProps<Row>,
  column: TableColumn<Row>,
  started: unknown,
  entered: unknown,
) {
  if (takesNumbers(props, column)) return toNumberOrZero(entered)
  // Nobody has typed.
  if (typeof started === 'number' && String(started) === entered) return started
  return typeof entered === 'string' ? entered.trim() : entered
}

function fieldsWithin<Row extends object>({
  columns = [],
  firstColumnField,
  lastColumnField,
}: TableProps<Row>) {
  return leafColumns<Row>(columns)
    .filter(({ field, edit }) => field !== firstColumnField && field !== lastColumnField && edit !== 'none')
    .map(({ field }) => field)
}

/** Writes into the rows themselves. A colour that comes without a size gets none when its row or the table is filled. */
export function writeValue<Row extends object>(
  props: TableProps<Row>,
  rows: Row[],
  reach: Reach,
  { column, rowIndex }: Cell<Row>,
  value: unknown,
) {
  const isWithinRow = reach === 'cell' || reach === 'row'
  const isOneField = reach === 'cell' || reach === 'column'
  const fields = isOneField ? [column.field] : fieldsWithin(props)
  const mayAdd = reach === 'cell' || (reach === 'column' && !props.noEditNoNum)
  for (const row of isWithinRow ? rows.slice(rowIndex, rowIndex + 1) : rows) {
    for (const field of fields) if (mayAdd || field in row) (row as Record<string, unknown>)[field] = value
  }
}
