import { ref, type Ref } from 'vue'

interface Options {
  /** Holds the sections where they are not the scroller's own children. */
  box?: Ref<HTMLElement | null>
  /** So many pixels at the top are covered by the tabs, where these stand in the page. */
  covered?: number
}

/**
 * Tabs over a long page: a tap leads to its section, and scrolling moves the active tab. The sections are the
 * children of the scroller, which is positioned.
 */
export function useSectionTabs(
  scroller: Ref<HTMLElement | null>,
  { box = scroller, covered = 0 }: Options = {},
) {
  const active = ref(0)
  let isJump = false
  const tops = () =>
    Array.from(box.value?.children ?? [], section => (section as HTMLElement).offsetTop - covered)

  /** False when too little stands below the section for it to reach the top. */
  function show(index: number) {
    const top = tops()[index] ?? 0
    const before = scroller.value?.scrollTop
    if (scroller.value) scroller.value.scrollTop = top
    const reached = scroller.value?.scrollTop ?? 0
    // The last sections are shown where they are.
    isJump = reached !== before
    active.value = index
    return reached > top - 1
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
