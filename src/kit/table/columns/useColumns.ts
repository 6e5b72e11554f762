import { computed, onMounted, ref, toRaw, watch, type Ref } from 'vue'
import { layOutColumns, leafColumns } from './columnLayout'
import { figureLengths, textScale } from '../figures'
import type { GridProps } from '../types'
import { useColumnWindow } from './useColumnWindow'

/** Larger tables draw only the cells in view. */
const LARGE_TABLE = 600

/** Most tables are as wide as the one before: so they are laid out once. */
let usualRoom = 0

/** Where the columns stand, and which of them are drawn. */
export function useColumns<Row extends object>(
  props: GridProps<Row> & { tableData: Row[]; totalRow?: Row },
  frame: Ref<HTMLElement | null>,
) {
  const columns = computed(() => leafColumns<Row>(props.columns ?? []))
  const isLarge = computed(
    () => props.virtualScrollOption?.enable ?? props.tableData.length * columns.value.length > LARGE_TABLE,
  )

  let longest: Record<string, number> = {}
  let rowsBefore = 0
  /** A text, so that the columns are laid out anew only when a figure outgrows them. */
  const figures = computed(() => {
    const { tableData, totalRow, footerData = [] } = props
    // To watch each cell of a large table would take longer than to draw it.
    const rows = isLarge.value ? toRaw(tableData) : tableData
    const now = figureLengths(columns.value, rows, totalRow ? [totalRow, ...footerData] : footerData)
    // A column that got narrower with a typed figure would move the others under the finger.
    const before = rows.length === rowsBefore ? longest : {}
    longest = Object.fromEntries(
      columns.value.map(({ field }) => [field, Math.max(now[field] ?? 0, before[field] ?? 0)]),
    )
    rowsBefore = rows.length
    return JSON.stringify(longest)
  })
  const room = ref(usualRoom)
  const layout = computed(() =>
    layOutColumns<Row>(props.columns ?? [], {
      hidden: props.columnHiddenOption?.defaultHiddenColumnKeys,
      figures: JSON.parse(figures.value) as Record<string, number>,
      startAt: props.startAt,
      room: room.value,
      scale: textScale(),
      view: innerWidth,
    }),
  )

  /** The width of the columns that come before the one to start at. */
  const startOffset = computed(() => {
    const { leaves, opening } = layout.value
    return leaves
      .slice(0, Math.max(opening, 0))
      .reduce((offset, { fixed, width }) => offset + (fixed ? 0 : width), 0)
  })
  onMounted(() => {
    watch([startOffset, room], ([left], [before]) => (left || before) && frame.value?.scrollTo({ left }), {
      flush: 'post',
      immediate: true,
    })
    room.value = usualRoom = frame.value?.clientWidth ?? 0
  })

  const { drawnLeaves, lookAside } = useColumnWindow<Row>(frame, {
    leaves: () => layout.value.leaves,
    start: () => startOffset.value,
    isOn: () => isLarge.value,
  })
  return { layout, drawnLeaves, isLarge, lookAside }
}
