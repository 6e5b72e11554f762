import { onBeforeUnmount } from 'vue'
import { showDone } from './overlay/showDone'
import { useOnce } from './useOnce'

/** The changes that an editor makes; it closes after each. Nothing closes that whoever has left has opened since. */
export function useChange(leave: () => void) {
  const { busy, once, send } = useOnce()
  let hasLeft = false
  onBeforeUnmount(() => (hasLeft = true))

  const change = (request: () => Promise<unknown>, done?: string) =>
    once(() =>
      send(request, async () => {
        if (done) await showDone(done)
        if (!hasLeft) leave()
      }),
    )

  return { busy, change }
}
