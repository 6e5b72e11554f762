import { onActivated, onBeforeUnmount, onDeactivated, ref, watch, type Ref } from 'vue'
import { provideBackKey } from '@/navigation/useBackKey'
import { backButtonManager } from '@/platform/backButtonManager'

/** The back key closes what is shown, the newest first, as long as its screen is the one in view. */
export function useBackClose(shown: Ref<boolean>, beforeOpen?: () => void) {
  const inView = ref(true)
  onActivated(() => (inView.value = true))
  onDeactivated(() => (inView.value = false))

  const pressInside = provideBackKey()
  const close = () => (shown.value = false)
  let leftOpen = false
  watch(
    [shown, inView],
    ([isShown, isHere], [wasShown = false, wasHere = true], onCleanup) => {
      if (wasHere && !isHere) leftOpen = wasShown
      if (!isShown || !isHere) return
      // When its screen comes back with it open, that is no opening.
      if (wasHere || !leftOpen) beforeOpen?.()
      const node = backButtonManager.addHandler(() => pressInside() || close())
      onCleanup(() => backButtonManager.removeHandler(node))
    },
    { immediate: true },
  )
  onBeforeUnmount(close)
}
