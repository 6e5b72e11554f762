/*
 * Works out which rows are ticked and what a tick changes. The screen's `selectedRowKeys` win over
 * the list kept here, so while they are passed a toggle shows only once the screen passes new
 * ones. Both toggles build on the set in force, store the result here and report it.
 */
import { computed, ref, watch } from 'vue'
import { valueOf } from './rows/gridRows'
import type { GridProps, RowKey } from './types'

/** The rows ticked in the checkbox column, in the order of their choice. */
export function useSelection<Row extends object>(props: GridProps<Row>) {
  const own = ref<RowKey[]>([])
  watch(
    // A list that reads the same is no new choice.
    () => JSON.stringify(props.checkboxOption?.defaultSelectedRowKeys ?? []),
    keys => (own.value = JSON.parse(keys) as RowKey[]),
    { immediate: true },
  )
  const selected = computed(() => new Set(props.checkboxOption?.selectedRowKeys ?? own.value))

  const keyOf = (row: Row, rowIndex: number) =>
    props.rowKeyFieldName ? (valueOf(row, props.rowKeyFieldName) as RowKey) : rowIndex
  const isChecked = (row: Row, rowIndex: number) => selected.value.has(keyOf(row, rowIndex))

  // Undefined without ticks or without rows. Ticks of rows outside the table count too: key 9 over
  // rows 1 and 2 gives 'some'.
  const checked = computed(() => {
    const rows = props.tableData ?? []
    if (!selected.value.size || !rows.length) return undefined
    return rows.every(isChecked) ? 'all' : 'some'
  })

  function toggleRow(row: Row, rowIndex: number) {
    const key = keyOf(row, rowIndex)
    const isSelected = !selected.value.has(key)
    const selectedRowKeys = [...selected.value].filter(other => other !== key)
    if (isSelected) selectedRowKeys.push(key)
    own.value = selectedRowKeys
    props.checkboxOption?.selectedRowChange?.({ row, isSelected, selectedRowKeys })
  }

  // From 'some' this ticks every row. Either way, keys of rows outside `tableData` are dropped.
  function toggleAll() {
    const isSelected = checked.value !== 'all'
    const selectedRowKeys = isSelected ? (props.tableData ?? []).map(keyOf) : []
    own.value = selectedRowKeys
    props.checkboxOption?.selectedAllChange?.({ isSelected, selectedRowKeys })
  }

  return { isChecked, checked, toggleRow, toggleAll }
}
