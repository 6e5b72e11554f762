import { showToast } from 'vant'
import { computed, ref, shallowRef } from 'vue'
import type { OrderSku } from '@/areas/production'
import { accMul, accSum } from '@/common/decimals'
import { showDone } from '@/kit/overlay/showDone'
import {
  copied,
  cutRows,
  newRow,
  piecesField,
  withColumns,
  withCopy,
  type SizeColumn,
  type TableRow,
} from './cutTable'
import { MAX_BUNDLES, type CutRow } from './numbering'

interface Named {
  id: number
  name: string
}

const bundlesIn = (rows: readonly CutRow[]) => accSum(rows.map(({ bundleNumber }) => bundleNumber))

/** The table of a cut, and what was added from it. */
export function useCutTable(lines: () => readonly OrderSku[]) {
  const columns = shallowRef<SizeColumn[]>([])
  const rows = ref<TableRow[]>([])
  const added = shallowRef<CutRow[]>([])
  /** Pieces were entered that no step has added yet. */
  let isTyped = false
  /** A cut has several steps; each is dealt by itself. */
  let step = 1

  const sizes = computed(() => [...new Set(columns.value.map(({ sizeId }) => sizeId))])
  /** A chosen size keeps its column, and what stands in it, also while it is not offered any more. */
  function chooseSizes(ids: readonly number[], offered: readonly Named[]) {
    const fresh = ids
      .filter(id => !sizes.value.includes(id))
      .flatMap(id => offered.find(size => size.id === id) ?? [])
      .map(({ id: sizeId, name }): SizeColumn => ({ sizeId, name, copy: 0 }))
    columns.value = [...columns.value.filter(({ sizeId }) => ids.includes(sizeId)), ...fresh]
    if (fresh.length) rows.value = withColumns(rows.value, fresh, true)
  }
  function copySize(column: SizeColumn) {
    const next = withCopy(columns.value, column)
    columns.value = next.columns
    rows.value = withColumns(rows.value, [next.copy])
  }
  const dropSize = (column: SizeColumn) => (columns.value = columns.value.filter(other => other !== column))

  const addColor = (color: Named, before = rows.value.length) =>
    (rows.value = rows.value.toSpliced(before, 0, newRow(color, columns.value)))
  function clear() {
    rows.value = []
    columns.value = []
  }
  function removeRow(index: number) {
    rows.value = rows.value.toSpliced(index, 1)
    if (!rows.value.length) clear()
  }
  function enter(rowIndex: number, field: string, value: number, vertical: boolean) {
    rows.value = copied(rows.value, columns.value, { rowIndex, field, value, vertical })
    isTyped = true
  }
  /** The bundles of a whole column, one more or less. */
  function count(field: string, by: 1 | -1) {
    rows.value = rows.value.map(row => ({ ...row, [field]: Math.max(0, Number(row[field]) + by) }))
    isTyped = true
  }

  const isFilled = () =>
    rows.value.some(row => columns.value.some(column => Number(row[piecesField(column)])))
  function add() {
    step++
    if (!isFilled()) return showToast('请添加件数和扎数')
    const fresh = cutRows(rows.value, columns.value, lines(), step)
    if (!fresh.length) return showToast('所填颜色和尺码没有对应的单品，未添加')
    const next = [...added.value, ...fresh]
    if (bundlesIn(next) > MAX_BUNDLES) return showToast('单次编菲扎数不能超过1000!')
    added.value = next
    isTyped = false
    // The second half of a double tap would cut all of it once more.
    return showDone('添加成功')
  }

  const hasTyped = () => isTyped && isFilled()
  const summary = computed(() =>
    added.value.map(({ colorId = 0, colorName, sizeId = 0, sizeName, number, bundleNumber }) => ({
      colorId,
      colorName,
      sizeId,
      sizeName,
      totalNumber: accMul(number, bundleNumber),
    })),
  )
  return {
    columns,
    rows,
    added,
    sizes,
    chooseSizes,
    copySize,
    dropSize,
    addColor,
    removeRow,
    clear,
    enter,
    count,
    add,
    hasTyped,
    isUnsaved: () => hasTyped() || added.value.length > 0,
    summary,
    bundles: computed(() => bundlesIn(added.value)),
    pieces: computed(() => accSum(summary.value.map(({ totalNumber }) => totalNumber))),
  }
}
