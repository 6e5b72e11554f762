import { ref, shallowRef, watch } from 'vue'
import { confirmedValue, startingValue, takesNumbers, writeValue, type Cell, type Reach } from './editRules'
import { valueOf } from '../rows/gridRows'
import type { TableProps } from '../types'

interface Reports {
  edited(): void
  closed(): void
}

/** The cell that is being edited, and what becomes of the value entered. */
export function useCellEdit<Row extends object>(
  props: TableProps<Row>,
  rows: () => Row[],
  { edited, closed }: Reports,
) {
  const edit = shallowRef<{
    cell: Cell<Row>
    reach: Reach
    editor: ReturnType<typeof editorFor>
    /** As the screen has it. */
    own?: Row
  }>()
  const isEditing = ref(false)
  watch(isEditing, isShown => isShown || closed())

  /**
   * Nothing brings back what a fill overwrites, so it says how far it goes. Far down a quantity grid the sizes are out of
   * sight, so one cell says its own.
   */
  function filledBy(reach: Reach, { column, row }: Cell<Row>) {
    const nameOf = (field = '') => String(row && valueOf(row, field))
    if (reach === 'row') return `填入整行：${nameOf(column.field)}`
    if (reach === 'column') return `填入整列：${column.title ?? ''}`
    if (reach === 'table') return '填入整张表'
    return props.editMode === 'subTotal'
      ? `${nameOf(props.firstColumnField)} · ${column.title ?? ''}`
      : undefined
  }

  function editorFor(cell: Cell<Row>, reach: Reach) {
    const { column, rowIndex } = cell
    return {
      column,
      takesNumbers: takesNumbers(props, column),
      places: props.places,
      value: startingValue(reach, cell),
      filled: filledBy(reach, cell),
      filter: (text: string) => props.pipeEditFn?.(text, column.field, rowIndex) ?? text,
    }
  }

  function open(cell: Cell<Row>, reach: Reach) {
    edit.value = { cell, reach, editor: editorFor(cell, reach), own: cell.row && rows()[cell.rowIndex] }
    isEditing.value = true
  }

  /** A label that was scanned a moment ago may have put its line above the row. Some screens copy rows to change one. */
  function placeNow(rowIndex: number, own: Row) {
    const isOwn = (row?: Row) =>
      row === own || (row && Object.entries(own).every(([field, value]) => valueOf(row, field) === value))
    const place = isOwn(rows()[rowIndex]) ? rowIndex : rows().findIndex(isOwn)
    return place < 0 ? rowIndex : place
  }

  function confirm(entered: unknown) {
    if (!edit.value) return
    const { cell: tapped, reach, editor, own } = edit.value
    const cell = own ? { ...tapped, rowIndex: placeNow(tapped.rowIndex, own) } : tapped
    const value = confirmedValue(props, cell.column, editor.value, entered)
    // Other figures that follow from it would be rounded once more.
    if (reach === 'cell' && cell.row && value === valueOf(cell.row, cell.column.field)) return
    writeValue(props, rows(), reach, cell, value)
    edited()
    // What the screen changes in other rows is shown too.
    props.onAfterEdit?.(rows(), cell.column, cell.rowIndex, value, !cell.row)
  }

  return { edit, isEditing, open, confirm }
}
