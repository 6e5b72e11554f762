import { onActivated, onBeforeUnmount, onDeactivated, ref, watch, type Ref } from 'vue'
import { backButtonManager } from '@/platform/backButtonManager'

/** The back key closes what is shown, the newest first, as long as its screen is the one in view. */
export function useBackClose(shown: Ref<boolean>, beforeOpen?: () => void) {
  const inView = ref(true)
  onActivated(() => (inView.value = true))
  onDeactivated(() => (inView.value = false))

  // Not when a screen that was left with the overlay open is shown again.
  watch(shown, open => open && beforeOpen?.(), { immediate: true })

  const close = () => (shown.value = false)
  watch(
    () => shown.value && inView.value,
    (open, _, onCleanup) => {
      if (!open) return
      const node = backButtonManager.addHandler(close)
      onCleanup(() => backButtonManager.removeHandler(node))
    },
    { immediate: true },
  )
  onBeforeUnmount(close)
}
