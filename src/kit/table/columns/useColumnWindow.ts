import { computed, ref, type Ref } from 'vue'
import type { Leaf } from './columnLayout'

/** In px: how far beside the view columns are drawn, and after how much scrolling others are. */
const MARGIN = 240
const STEP = 120

interface Options<Row> {
  leaves(): Leaf<Row>[]
  /** Where the view begins at first. */
  start(): number
  isOn(): boolean
}

/** Cells of both look the same. */
const isAlike = <Row>(leaf: Leaf<Row>, other?: Leaf<Row>) =>
  leaf.column === other?.column &&
  leaf.cellClass === other.cellClass &&
  leaf.stop === other.stop &&
  leaf.isAside === other.isAside

/** Marks the columns of a large table that are out of view; fixed ones never are. */
export function useColumnWindow<Row>(frame: Ref<HTMLElement | null>, { leaves, start, isOn }: Options<Row>) {
  const left = ref<number>()
  const width = ref(innerWidth)

  function lookAside() {
    if (!frame.value) return
    left.value = Math.round(frame.value.scrollLeft / STEP) * STEP
    width.value = frame.value.clientWidth || innerWidth
  }

  /** A text, so that the rows are drawn anew only when another column comes into view. */
  const aside = computed(() => {
    if (!isOn()) return ''
    const from = (left.value ?? start()) - MARGIN
    const to = from + width.value + 2 * MARGIN
    let end = 0
    const marks = leaves().map(leaf => {
      if (leaf.fixed) return '-'
      const begin = end
      end += leaf.width
      return end < from || begin > to ? 'x' : '-'
    })
    return marks.join('')
  })
  /** A column that only gets wider draws no cell anew. */
  const drawnLeaves = computed<Leaf<Row>[]>(before => {
    const drawn = aside.value.includes('x')
      ? leaves().map((leaf, place) => (aside.value[place] === 'x' ? { ...leaf, isAside: true } : leaf))
      : leaves()
    const isSame =
      before?.length === drawn.length && drawn.every((leaf, place) => isAlike(leaf, before[place]))
    return isSame ? before : drawn
  })
  return { drawnLeaves, lookAside }
}
