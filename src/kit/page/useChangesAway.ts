import { onActivated, onDeactivated, onScopeDispose } from 'vue'
import { changesUnderWay, watchChanges } from '@/api/changes'
import type { RequestError } from '@/api/client'

/**
 * For what stays alive while another screen is open: tells how each change ends that is sent there, with its failure if
 * it has one, and whether the user has been back since he sent it. He also is where he has come for the first time.
 */
export function useChangesAway(ended: (isBack: boolean, failure?: RequestError) => unknown) {
  let unwatch: (() => void) | undefined
  let returns = 0
  const tellBack = (failure?: RequestError) => void ended(true, failure)
  for (const change of changesUnderWay) change.then(() => tellBack(), tellBack)
  onDeactivated(() => {
    const before = returns
    unwatch = watchChanges(failure => void ended(returns > before, failure))
  })
  onActivated(() => {
    unwatch?.()
    returns++
  })
  onScopeDispose(() => unwatch?.())
}
