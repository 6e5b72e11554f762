import { onActivated, onDeactivated, onScopeDispose } from 'vue'
import { watchChanges } from '@/api/changes'

/**
 * For a list that stays alive: whoever has revoked a document from there, say, finds what is left now; who has only
 * looked, his place in the list.
 */
export function useChangesElsewhere(reload: () => unknown) {
  let unwatch: (() => void) | undefined
  let isOutdated = false
  onDeactivated(() => {
    unwatch = watchChanges(() => {
      if (unwatch) isOutdated = true
      else reload()
    })
  })
  onActivated(() => {
    unwatch?.()
    unwatch = undefined
    if (isOutdated) reload()
    isOutdated = false
  })
  onScopeDispose(() => unwatch?.())
}
