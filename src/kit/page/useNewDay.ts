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
    if (day === today || document.hidden || !navigator.onLine || !isInSight()) return
    day = today
    void begin()
  }
  onActivated(look)
  document.addEventListener('visibilitychange', look)
  // The network may wake up after the screen.
  addEventListener('online', look)
  onScopeDispose(() => {
    document.removeEventListener('visibilitychange', look)
    removeEventListener('online', look)
  })
}
