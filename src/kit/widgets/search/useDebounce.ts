import { onScopeDispose } from 'vue'
import { DEBOUNCE_DURATION } from '@/common/constants'

/** Runs the action once its calls have paused; the last call wins. Nothing runs after the component is gone. */
export function useDebounce<Given extends unknown[]>(
  action: (...given: Given) => void,
  pause = DEBOUNCE_DURATION,
) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let waiting: Given | undefined

  function cancel() {
    clearTimeout(timer)
    waiting = undefined
  }
  onScopeDispose(cancel)

  /** Does not wait any longer with a call that is due. */
  function now() {
    const given = waiting
    cancel()
    if (given) action(...given)
  }

  function run(...given: Given) {
    cancel()
    waiting = given
    timer = setTimeout(now, pause)
  }
  return Object.assign(run, { cancel, now })
}
