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
  const follow = () => changesUnderWay.forEach(change => void change.then(again, again))
  follow()
  onActivated(follow)
}
