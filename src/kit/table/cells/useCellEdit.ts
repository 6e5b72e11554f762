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
  const edit = shallowRef<{ cell: Cell<Row>; reach: Reach; editor: ReturnType<typeof editorFor> }>()
  const isEditing = ref(false)
  watch(isEditing, isShown => isShown || closed())

  /** Nothing brings back what a fill overwrites, so it says how far it goes. */
  function filledBy(reach: Reach, { column, row }: Cell<Row>) {
    if (reach === 'row') return `填入整行：${String(row && valueOf(row, column.field))}`
    if (reach === 'column') return `填入整列：${column.title ?? ''}`
    return reach === 'table' ? '填入整张表' : undefined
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
    edit.value = { cell, reach, editor: editorFor(cell, reach) }
    isEditing.value = true
  }

  function confirm(entered: unknown) {
    if (!edit.value) return
    const { cell, reach, editor } = edit.value
    const value = confirmedValue(props, cell.column, editor.value, entered)
    // Nothing may follow from what stays as it is, such as a rounded price from another.
    if (reach === 'cell' && cell.row && valueOf(cell.row, cell.column.field) === value) return
    writeValue(props, rows(), reach, cell, value)
    edited()
    // What the screen changes in other rows is shown too.
    props.onAfterEdit?.(rows(), cell.column, cell.rowIndex, value, !cell.row)
  }

  return { edit, isEditing, open, confirm }
}
