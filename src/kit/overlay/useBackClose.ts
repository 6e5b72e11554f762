import { computed, onActivated, onBeforeUnmount, onDeactivated, ref, watch, type Ref } from 'vue'
import { provideBackKey } from '@/navigation/useBackKey'
import { backButtonManager } from '@/platform/backButtonManager'

/**
 * The back key closes what is shown, the newest first. Gives what the control kit is to show: nothing while the screen
 * is out of view. A screen that was left with an overlay open comes back with it as it was.
 */
export function useBackClose(
  shown: Ref<boolean>,
  beforeOpen?: () => void,
  mayClose?: () => boolean | Promise<boolean>,
) {
  const inView = ref(true)
  onActivated(() => (inView.value = true))
  onDeactivated(() => (inView.value = false))

  watch(shown, open => open && beforeOpen?.(), { immediate: true })

  const close = () => (shown.value = false)
  const visible = computed({
    get: () => shown.value && inView.value,
    set(open) {
      // The control kit itself closes what it shows when a screen is left, and opens it on return. It does so a
      // moment before the screen is known to be out of view, or back.
      if (open) shown.value ||= inView.value
      else void Promise.resolve().then(() => inView.value && close())
    },
  })

  async function closeIfAllowed() {
    if (await mayClose?.()) close()
  }
  const pressInside = provideBackKey()
  /** It stays open while it asks. */
  const press = () => pressInside() || (mayClose ? Boolean(closeIfAllowed()) : close())
  watch(
    visible,
    (open, _, onCleanup) => {
      if (!open) return
      const node = backButtonManager.addHandler(press)
      onCleanup(() => backButtonManager.removeHandler(node))
    },
    { immediate: true },
  )
  onBeforeUnmount(close)
  return visible
}
