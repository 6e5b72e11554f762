import { onActivated, onDeactivated, onScopeDispose } from 'vue'

/** Whether the user still has the component before him: neither closed, nor left for another screen. */
export function useInSight() {
  let isInSight = true
  onActivated(() => (isInSight = true))
  onDeactivated(() => (isInSight = false))
  onScopeDispose(() => (isInSight = false))
  return () => isInSight
}
