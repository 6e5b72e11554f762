import { computed, ref, type Ref } from 'vue'
import type { Leaf } from './columnLayout'

/** In px: how far beside the view columns are drawn, and after how much scrolling others are. */
const MARGIN = 240
const STEP = 120

/** Marks the columns of a wide table that are out of view; fixed ones never are. */
export function useColumnWindow<Row>(
  frame: Ref<HTMLElement | null>,
  leaves: () => Leaf<Row>[],
  isOn: () => boolean,
) {
  const left = ref(0)
  const width = ref(innerWidth)

  function lookAside() {
    if (!frame.value) return
    left.value = Math.round(frame.value.scrollLeft / STEP) * STEP
    width.value = frame.value.clientWidth || innerWidth
  }

  function isAside(start: number, end: number) {
    return end < left.value - MARGIN || start > left.value + width.value + MARGIN
  }
  /** A text, so that the rows are drawn anew only when another column comes into view. */
  const aside = computed(() => {
    if (!isOn()) return ''
    let end = 0
    const marks = leaves().map(leaf => {
      const start = end
      if (!leaf.fixed) end += leaf.width
      return !leaf.fixed && isAside(start, end) ? 'x' : '-'
    })
    return marks.join('')
  })
  const drawnLeaves = computed(() =>
    aside.value.includes('x')
      ? leaves().map((leaf, place) => (aside.value[place] === 'x' ? { ...leaf, isAside: true } : leaf))
      : leaves(),
  )
  return { drawnLeaves, lookAside }
}
