import { onActivated, onDeactivated, onScopeDispose } from 'vue'
import { watchChanges } from '@/api/changes'
import type { RequestError } from '@/api/client'

/**
 * For what stays alive while another screen is open: tells how each change ends that is sent there, with its failure if
 * it has one, and whether the user is back by then.
 */
export function useChangesAway(ended: (isBack: boolean, failure?: RequestError) => unknown) {
  let unwatch: (() => void) | undefined
  onDeactivated(() => {
    unwatch = watchChanges(failure => void ended(!unwatch, failure))
  })
  onActivated(() => {
    unwatch?.()
    unwatch = undefined
  })
  onScopeDispose(() => unwatch?.())
}
