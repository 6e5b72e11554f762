import { ref, type Ref } from 'vue'

/**
 * Tabs over a long page: a tap leads to its section, and scrolling moves the active tab. The sections are the
 * children of the scroller, which is positioned.
 */
export function useSectionTabs(scroller: Ref<HTMLElement | null>) {
  const active = ref(0)
  let isJump = false
  const tops = () => Array.from(scroller.value?.children ?? [], section => (section as HTMLElement).offsetTop)

  function show(index: number) {
    const before = scroller.value?.scrollTop
    if (scroller.value) scroller.value.scrollTop = tops()[index] ?? 0
    // The last sections do not reach the top, and are shown all the same.
    isJump = scroller.value?.scrollTop !== before
    active.value = index
  }

  function follow() {
    if (isJump) {
      isJump = false
      return
    }
    // Offsets are whole pixels, the scrolled distance is not.
    const passed = (scroller.value?.scrollTop ?? 0) + 1
    active.value = tops().filter(top => top <= passed).length - 1
  }

  return { active, show, follow }
}
