import { computed, onMounted, ref, toRaw, watch, type Ref } from 'vue'
import { freeRoom, layOutColumns, leafColumns } from './columnLayout'
import { keepInView, placesOf } from './keepInView'
import { figureLengths, textScale, type FigureLengths } from '../figures'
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

  let opened: FigureLengths = {}
  let grown: FigureLengths = {}
  let rowsBefore = 0
  /**
   * As the table opened, and as they have grown since: an edit must not move other columns under the finger. A text, so
   * that the columns are laid out anew only when a figure outgrows them.
   */
  const figures = computed(() => {
    const { tableData, totalRow, footerData = [] } = props
    // To watch each cell of a large table would take longer than to draw it.
    const rows = isLarge.value ? toRaw(tableData) : tableData
    const now = figureLengths(columns.value, rows, totalRow ? [totalRow, ...footerData] : footerData)
    if (rows.length !== rowsBefore) {
      opened = now
      grown = {}
      rowsBefore = rows.length
    }
    for (const { field } of columns.value) {
      const length = Math.max(now[field] ?? 0, grown[field] ?? 0)
      if (length > (opened[field] ?? 0)) grown[field] = length
    }
    return JSON.stringify({ figures: opened, grown })
  })
  const room = ref(usualRoom)
  const layout = computed(() =>
    layOutColumns<Row>(props.columns ?? [], {
      hidden: props.columnHiddenOption?.defaultHiddenColumnKeys,
      ...(JSON.parse(figures.value) as Record<'figures' | 'grown', FigureLengths>),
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
  /** Kept from the last scrolling: to ask the frame would lay out the page once more. */
  let scrollLeft = 0
  function show(left = startOffset.value) {
    if (left || scrollLeft) frame.value?.scrollTo({ left })
    scrollLeft = left
  }
  watch(
    layout,
    ({ leaves }, before) => {
      if (!before.leaves.length) return show()
      // Before anybody has typed, the table opens where it says.
      const view = Object.keys(grown).length ? freeRoom(leaves, room.value) : Infinity
      const left = keepInView(placesOf(before.leaves), placesOf(leaves), scrollLeft, view)
      if (left !== scrollLeft) show(left)
    },
    { flush: 'post' },
  )
  watch(
    () => props.startAt,
    () => show(),
    { flush: 'post' },
  )
  onMounted(() => {
    watch(room, () => show(), { flush: 'post', immediate: true })
    room.value = usualRoom = frame.value?.clientWidth ?? 0
  })

  const columnWindow = useColumnWindow<Row>(frame, {
    leaves: () => layout.value.leaves,
    start: () => startOffset.value,
    isOn: () => isLarge.value,
  })
  function lookAside() {
    scrollLeft = frame.value?.scrollLeft ?? 0
    columnWindow.lookAside()
  }
  return { layout, drawnLeaves: columnWindow.drawnLeaves, isLarge, lookAside }
}
