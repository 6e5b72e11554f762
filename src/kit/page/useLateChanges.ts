import { onActivated } from 'vue'
import { changesUnderWay } from '@/api/changes'
import { useInSight } from './useInSight'
import { renew } from './useLoad'

/**
 * For a page that is only read. Whoever saves something and goes back before the answer finds it without what he has
 * saved, and might do it again: it is loaded anew once the answer is there.
 */
export function useLateChanges(load: () => Promise<unknown>) {
  const isInSight = useInSight()
  const again = () => void (isInSight() && renew(load))
  /** Each once, though a page that stays alive is activated as it is made, too. */
  const followed = new WeakSet<Promise<unknown>>()
  function follow() {
    for (const change of changesUnderWay) {
      if (!followed.has(change)) change.then(again, again)
      followed.add(change)
    }
  }
  follow()
  onActivated(follow)
}
