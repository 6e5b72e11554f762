import type { Directive } from 'vue'
import { latestCallback } from './latestCallback'

const PAUSE = 500

const callback = latestCallback<() => void>()

/** Takes a tap and ignores those that follow it too soon. */
export const vPreventReclick: Directive<HTMLElement, () => void> = {
  created: callback.keep,
  beforeUpdate: callback.keep,
  mounted(element) {
    let taken = -Infinity
    element.addEventListener('click', ({ timeStamp }) => {
      if (timeStamp - taken <= PAUSE) return
      taken = timeStamp
      callback.of(element)?.()
    })
  },
}
