import { showDone } from './overlay/showDone'
import { useInSight } from './page/useInSight'
import { useOnce } from './useOnce'

/** The changes that an editor makes; it closes after each. Nothing closes that whoever has left has opened since. */
export function useChange(leave: () => void) {
  const { busy, once, send } = useOnce()
  const isInSight = useInSight()

  const change = (request: () => Promise<unknown>, done?: string) =>
    once(() =>
      send(request, async () => {
        if (done) await showDone(done)
        if (isInSight()) leave()
      }),
    )

  return { busy, change }
}
