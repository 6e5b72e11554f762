import { closeToast, showLoadingToast } from 'vant'
import { nextTick } from 'vue'

const SIGN = 'busy-sign'

/** Keeps taps from the page and says why, for as long as `duration` allows; 0 is until `endBusy`. */
export function showBusy(message: string, duration = 0) {
  showLoadingToast({ message, forbidClick: true, duration, className: SIGN })
}

/** Takes the sign away, and no message that has taken its place. */
export async function endBusy() {
  await nextTick()
  if (document.querySelector(`.${SIGN}`)) closeToast()
}

/** Shows the sign while the work is done. */
export async function whileBusy<Result>(message: string, work: () => Promise<Result>, duration = 0) {
  showBusy(message, duration)
  try {
    return await work()
  } finally {
    await endBusy()
  }
}
