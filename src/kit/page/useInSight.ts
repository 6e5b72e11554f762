import { showToast } from 'vant'
import { onActivated, onDeactivated, onScopeDispose } from 'vue'

/** Whether the user still has the component before him: neither closed, nor left for another screen. */
export function useInSight() {
  let isInSight = true
  onActivated(() => (isInSight = true))
  onDeactivated(() => (isInSight = false))
  onScopeDispose(() => (isInSight = false))
  return () => isInSight
}

/** Says so to whoever has left before a step that he had tapped could begin. */
export const tellGivenUp = () => void showToast('已离开页面，操作未执行')
