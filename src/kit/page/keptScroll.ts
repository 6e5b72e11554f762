import { inject, onActivated, provide, type InjectionKey, type Ref } from 'vue'

const SCROLLER = Symbol('scroller') as InjectionKey<Ref<HTMLElement | null>>

/**
 * A screen that stays alive is shown again where it was left. The browser forgets the offset of what it takes out
 * of the page, so it is noted with every scroll; the result is the handler for that.
 */
export function useKeptScroll(scroller: Ref<HTMLElement | null>) {
  let offset = 0
  provide(SCROLLER, scroller)
  onActivated(() => {
    if (scroller.value) scroller.value.scrollTop = offset
  })
  return () => {
    offset = scroller.value?.scrollTop ?? 0
  }
}

/** What scrolls around this component. */
export const useScroller = () => inject(SCROLLER, undefined)

/** Scrolls the screen around this component back to its top. */
export function useScrollToTop() {
  const scroller = useScroller()
  return () => {
    if (scroller?.value) scroller.value.scrollTop = 0
  }
}
