import { onActivated, onMounted, watch, type Ref } from 'vue'

/** When a page, or what it has loaded, last came in sight. */
export const latestPage = { shownAt: -Infinity }

export function noteShown(state: Ref) {
  const note = () => void (latestPage.shownAt = performance.now())
  onMounted(note)
  onActivated(note)
  watch(state, note, { flush: 'post' })
}
