import { ref, watch, type Ref } from 'vue'
import { useDebounce } from '../widgets/search/useDebounce'

/**
 * Whether an overlay has opened a moment ago. So long no tap beside it closes it: that may be the second half of the
 * double tap that has opened it.
 */
export function useFresh(shown: Ref<boolean>) {
  const isFresh = ref(false)
  const settle = useDebounce(() => (isFresh.value = false))
  function begin(open: boolean) {
    if (!open) return
    isFresh.value = true
    settle()
  }
  watch(shown, begin, { immediate: true })
  return isFresh
}
