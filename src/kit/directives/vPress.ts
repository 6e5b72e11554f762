import type { Directive } from 'vue'
import { latestCallback } from './latestCallback'

const HOLD = 500

type Press = (event: TouchEvent, type: string | undefined) => void
const callback = latestCallback<Press>()

/** Runs when the element is held; hands over its `data-type`. */
export const vPress: Directive<HTMLElement, Press> = {
  created: callback.keep,
  beforeUpdate: callback.keep,
  mounted(element) {
    let timer: ReturnType<typeof setTimeout> | undefined
    const stop = () => {
      clearTimeout(timer)
      timer = undefined
    }
    element.addEventListener(
      'touchstart',
      event => {
        timer ??= setTimeout(() => {
          stop()
          callback.of(element)?.(event, element.dataset.type)
        }, HOLD)
      },
      { passive: true },
    )
    for (const end of ['touchmove', 'touchend', 'touchcancel']) {
      element.addEventListener(end, stop, { passive: true })
    }
  },
}
