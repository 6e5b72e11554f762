import { onActivated } from 'vue'
import { useChangesAway } from '../page/useChangesAway'

/**
 * For a list that stays alive: whoever has revoked a document from there, say, finds what is left now; who has only
 * looked, his place in the list.
 */
export function useChangesElsewhere(reload: () => unknown) {
  let isOutdated = false
  useChangesAway(isBack => (isBack ? reload() : (isOutdated = true)))
  onActivated(() => {
    if (isOutdated) reload()
    isOutdated = false
  })
}
