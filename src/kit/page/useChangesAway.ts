import { onActivated, onDeactivated, onUnmounted } from 'vue'
import { watchChanges } from '@/api/changes'
import type { RequestError } from '@/api/client'

/**
 * For what stays alive while another screen is open: tells how each change ends that is sent there, with its failure if
 * it has one, and whether the user has been back since he sent it.
 */
export function useChangesAway(ended: (isBack: boolean, failure?: RequestError) => unknown) {
  let unwatch: (() => void) | undefined
  let returns = 0
  onDeactivated(() => {
    const before = returns
    unwatch = watchChanges(failure => void ended(returns > before, failure))
  })
  onActivated(() => {
    unwatch?.()
    returns++
  })
  // Not sooner: what ends together with its screen is still told that it was left.
  onUnmounted(() => unwatch?.())
}
