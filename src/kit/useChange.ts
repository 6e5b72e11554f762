import { onScopeDispose } from 'vue'
import { leaveDialog } from '@/platform/dialogs'
import { showDone } from './overlay/showDone'
import { useInSight } from './page/useInSight'
import { loadsAsForm } from './page/useLoad'
import { useOnce, type MayOverwrite } from './useOnce'

/**
 * The changes that an editor makes; it closes after each, with the reply. Nothing closes that whoever has left has
 * opened since.
 */
export function useChange<Reply>(
  leave: (reply: Reply) => unknown,
  { busy, once, send }: ReturnType<typeof useOnce> = useOnce(),
) {
  const isInSight = useInSight()
  loadsAsForm()
  let isClosed = false
  onScopeDispose(() => (isClosed = true))

  async function finish(reply: Reply, done?: string) {
    if (done) await showDone(done)
    // Whoever comes back to a form that is still open is asked before he sends it again.
    if (!isInSight()) return isClosed
    // Whoever is about to leave without saving is asked no more: it is saved.
    leaveDialog()
    await leave(reply)
    return true
  }
  const change = (request: () => Promise<Reply>, done?: string, mayOverwrite?: MayOverwrite) =>
    once(() => send(request, reply => finish(reply, done), mayOverwrite))

  return { busy, change }
}
