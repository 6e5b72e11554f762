import { ref, type Ref } from 'vue'

/** With the space below them, in pixels. */
const TABS_HEIGHT = 56

/**
 * Tabs over a long page: a tap leads to its section, and scrolling moves the active tab. The sections are the
 * children of the scroller, which is positioned, or of a box in it: then the tabs stand there too, and cover its top.
 */
export function useSectionTabs(scroller: Ref<HTMLElement | null>, box = scroller) {
  const covered = box === scroller ? 0 : TABS_HEIGHT
  const active = ref(0)
  /** Where the page stood when a tap had led to a section, until the user scrolls. */
  let jump: { scrollTop: number; scrollHeight: number } | undefined
  const tops = () =>
    Array.from(box.value?.children ?? [], section => (section as HTMLElement).offsetTop - covered)

  /** False when too little stands below the section for it to reach the top. */
  function show(index: number) {
    const all = tops()
    // The last one may have been deleted.
    const top = all[index] ?? all.at(-1) ?? 0
    active.value = index
    if (!scroller.value) return true
    scroller.value.scrollTop = top
    // The last sections are shown where they are.
    const { scrollTop, scrollHeight } = scroller.value
    jump = { scrollTop, scrollHeight }
    return scrollTop > top - 1
  }

  function follow() {
    const { scrollTop = 0, clientHeight = 0, scrollHeight = 0 } = scroller.value ?? {}
    // Contents that came late have moved the section; room for the keyboard has not.
    const isLifted = scroller.value?.dataset.lift === 'up'
    if (jump && jump.scrollHeight !== scrollHeight && !isLifted) return void show(active.value)
    if (jump?.scrollTop === scrollTop) return
    jump = undefined
    // Offsets are whole pixels, the scrolled distance is not.
    const passed = scrollTop + 1
    const all = tops()
    // At the end of the page a section that was jumped to is in view, but not at the top.
    const isInView = passed + clientHeight >= scrollHeight && (all[active.value] ?? 0) > passed
    if (!isInView) active.value = all.filter(top => top <= passed).length - 1
  }

  return { active, show, follow }
}
