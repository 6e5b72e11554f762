import { showDone } from '@/kit/overlay/showDone'

interface Change {
  request: () => Promise<unknown>
  /** Told for a moment. */
  done: string
}

/** One change at a time; a refused one leaves the form for another try. */
export function useChange(changed: () => void, leave?: () => void) {
  let busy = false
  return async ({ request, done }: Change) => {
    if (busy) return
    busy = true
    try {
      await request()
      changed()
      await showDone(done)
      leave?.()
    } finally {
      busy = false
    }
  }
}
