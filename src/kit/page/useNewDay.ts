import { onActivated, onScopeDispose } from 'vue'
import { startOfDay } from '@/common/dates'
import { useInSight } from './useInSight'

/**
 * The phone sleeps with the app open: what is shown of today begins anew for whoever looks at it on another day, or
 * comes back to it.
 */
export function useNewDay(begin: () => unknown) {
  const isInSight = useInSight()
  let day = startOfDay()
  function look() {
    const today = startOfDay()
    if (day === today || document.hidden || !navigator.onLine) return
    day = today
    void begin()
  }
  const lookInSight = () => void (isInSight() && look())
  // Within a screen that is shown again, this may come before it is known to be in sight.
  onActivated(look)
  document.addEventListener('visibilitychange', lookInSight)
  // The network may wake up after the screen.
  addEventListener('online', lookInSight)
  onScopeDispose(() => {
    document.removeEventListener('visibilitychange', lookInSight)
    removeEventListener('online', lookInSight)
  })
}
