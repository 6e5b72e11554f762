import { computed, ref, type Ref } from 'vue'
import type { Leaf } from './columnLayout'

/** In px: how far beside the view columns are drawn, and after how much scrolling others are. */
const MARGIN = 240
const STEP = 120

/** Draws only the columns in view of a wide table. Fixed ones always are. */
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

  const drawnLeaves = computed(() => {
    if (!isOn()) return leaves()
    let end = 0
    return leaves().map(leaf => {
      if (leaf.fixed) return leaf
      const start = end
      end += leaf.width
      const isNear = end > left.value - MARGIN && start < left.value + width.value + MARGIN
      return isNear ? leaf : { ...leaf, isAside: true }
    })
  })
  return { drawnLeaves, lookAside }
}
