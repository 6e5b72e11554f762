import { onActivated, onBeforeUnmount, onDeactivated, ref, watch } from 'vue'
import { backButtonManager } from '@/platform/backButtonManager'

/** The back key closes what is shown, the newest first, as long as its screen is the one in view. */
export function useBackClose(shown: () => boolean, close: () => void) {
  const inView = ref(true)
  onActivated(() => (inView.value = true))
  onDeactivated(() => (inView.value = false))

  watch(
    () => shown() && inView.value,
    (open, _, onCleanup) => {
      if (!open) return
      const node = backButtonManager.addHandler(close)
      onCleanup(() => backButtonManager.removeHandler(node))
    },
    { immediate: true },
  )
  onBeforeUnmount(() => {
    if (shown()) close()
  })
}
