import { onScopeDispose } from 'vue'
import { DEBOUNCE_DURATION } from '@/common/constants'

/** Runs the action once its calls have paused; the last call wins. Nothing runs after the component is gone. */
export function useDebounce<Given extends unknown[]>(
  action: (...given: Given) => void,
  pause = DEBOUNCE_DURATION,
) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const cancel = () => clearTimeout(timer)
  onScopeDispose(cancel)

  function run(...given: Given) {
    cancel()
    timer = setTimeout(() => action(...given), pause)
  }
  return Object.assign(run, { cancel })
}
