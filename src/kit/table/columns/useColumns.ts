import { computed, onMounted, toRaw, watch, type Ref } from 'vue'
import { layOutColumns, leafColumns } from './columnLayout'
import { figureLengths } from '../figures'
import type { GridProps } from '../types'
import { useColumnWindow } from './useColumnWindow'

/** Larger tables draw only the cells in view. */
const LARGE_TABLE = 600

/** Where the columns stand, and which of them are drawn. */
export function useColumns<Row extends object>(
  props: GridProps<Row> & { tableData: Row[]; totalRow?: Row },
  frame: Ref<HTMLElement | null>,
) {
  const columns = computed(() => leafColumns<Row>(props.columns ?? []))
  const isLarge = computed(
    () => props.virtualScrollOption?.enable ?? props.tableData.length * columns.value.length > LARGE_TABLE,
  )

  /** A text, so that the columns are laid out anew only when a figure outgrows them. */
  const figures = computed(() => {
    const { tableData, totalRow, footerData = [] } = props
    // To watch each cell of a large table would take longer than to draw it.
    const rows = isLarge.value ? toRaw(tableData) : tableData
    return JSON.stringify(
      figureLengths(columns.value, rows, totalRow ? [totalRow, ...footerData] : footerData),
    )
  })
  const layout = computed(() =>
    layOutColumns<Row>(props.columns ?? [], {
      hidden: props.columnHiddenOption?.defaultHiddenColumnKeys,
      figures: JSON.parse(figures.value) as Record<string, number>,
    }),
  )

  /** The width of the columns that come before the one to start at. */
  const startOffset = computed(() => {
    const { leaves } = layout.value
    const start = leaves.findIndex(({ column }) => column.field === props.startAt)
    return leaves
      .slice(0, Math.max(start, 0))
      .reduce((offset, { fixed, width }) => offset + (fixed ? 0 : width), 0)
  })
  const scrollToStart = (left: number, before = 0) => (left || before) && frame.value?.scrollTo({ left })
  onMounted(() => watch(startOffset, scrollToStart, { flush: 'post', immediate: true }))

  const { drawnLeaves, lookAside } = useColumnWindow<Row>(frame, {
    leaves: () => layout.value.leaves,
    start: () => startOffset.value,
    isOn: () => isLarge.value,
  })
  return { layout, drawnLeaves, isLarge, lookAside }
}
