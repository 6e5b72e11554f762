import { onBeforeUnmount, onMounted } from 'vue'
import { backButtonManager, type BackHandlerNode } from '@/platform/backButtonManager'

/** The phone's back key does what the back arrow does, on a screen as in a popup. */
export function useBackKey(back: () => void) {
  let node: BackHandlerNode | undefined

  function listen() {
    node = backButtonManager.addHandler(() => {
      listen()
      back()
    })
  }
  onMounted(listen)
  onBeforeUnmount(() => backButtonManager.removeHandler(node))
}
