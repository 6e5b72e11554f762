import { ref, watch } from 'vue'

/** Asked before what was entered is lost. */
export const ENTERED = '是否放弃已填写的内容？'

/** The question to ask once something differs from what was there at the last `begin`. */
export function useEntered(entries: () => unknown) {
  const hasEntered = ref(false)
  watch(entries, () => (hasEntered.value = true), { deep: true, flush: 'sync' })
  return {
    begin: () => void (hasEntered.value = false),
    /** What the work fills in by itself is nothing that was entered. */
    fill(work: () => void) {
      const had = hasEntered.value
      work()
      hasEntered.value = had
    },
    question: () => (hasEntered.value ? ENTERED : undefined),
  }
}
