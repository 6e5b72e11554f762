import { nextTick, ref, watch, type Ref } from 'vue'

/**
 * Draws a long page part by part, each when the one before it comes to its end: the top is there at once, and what
 * nobody looks at costs nothing. `v-if="index < drawn"` on the parts, `@scroll="more"` on what scrolls.
 */
export function useStages(scroller: Ref<HTMLElement | null>, count: () => number) {
  const drawn = ref(1)

  function more() {
    const box = scroller.value
    if (!box || drawn.value >= count()) return
    const below = box.scrollHeight - box.scrollTop - box.clientHeight
    if (below > box.clientHeight) return
    drawn.value++
    // Taps and keys come between.
    requestAnimationFrame(() => setTimeout(more))
  }
  watch(scroller, box => box && requestAnimationFrame(() => setTimeout(more)), { flush: 'post' })

  /** So many parts at once, and as many more as it takes, for who goes there without scrolling. */
  async function draw(parts: number, isEnough: () => boolean) {
    drawn.value = Math.max(drawn.value, parts)
    await nextTick()
    if (!isEnough() && drawn.value < count()) await draw(drawn.value + 1, isEnough)
  }

  return { drawn, more, draw }
}
