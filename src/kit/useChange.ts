import { onBeforeUnmount } from 'vue'
import { showDone } from './overlay/showDone'
import { useOnce } from './useOnce'

/**
 * The changes that an editor makes; it closes after each. The request may tell the list of it: whoever has left
 * before the reply finds the change there all the same, and nothing closes that he has opened since.
 */
export function useChange(leave: () => void) {
  const { busy, once } = useOnce()
  let hasLeft = false
  onBeforeUnmount(() => (hasLeft = true))

  const change = (request: () => Promise<unknown>, done?: string) =>
    once(async () => {
      await request()
      if (done) await showDone(done)
      if (!hasLeft) leave()
    })

  return { busy, change }
}
