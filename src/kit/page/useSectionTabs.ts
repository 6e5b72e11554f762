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
    const { scrollTop = 0, clientHeight = 0, scrollHeight = 0 } = scroller.value ?? {}
    // Offsets are whole pixels, the scrolled distance is not.
    const passed = scrollTop + 1
    const all = tops()
    // At the end of the page a section that was jumped to is in view, but not at the top.
    const isInView = passed + clientHeight >= scrollHeight && (all[active.value] ?? 0) > passed
    if (!isInView) active.value = all.filter(top => top <= passed).length - 1
  }

  return { active, show, follow }
}
