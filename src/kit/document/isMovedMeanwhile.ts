import { showToast } from 'vant'
import { nextTick } from 'vue'
import { restOfTap } from '../restOfTap'

/**
 * Two may have the same record open. Loads it once more, which keeps what was typed, and tells the user when that is
 * not what he has seen. The second half of a double tap comes before he has read that.
 */
export async function isChangedMeanwhile(load: () => Promise<unknown>, shown: () => unknown, text: string) {
  const seen = JSON.stringify(shown())
  await load()
  await nextTick()
  const isChanged = JSON.stringify(shown()) !== seen
  if (isChanged) {
    showToast(text)
    await restOfTap()
  }
  return isChanged
}

/** What somebody else has moved must not be moved again: less waits than the user has seen. */
export const isMovedMeanwhile = (load: () => Promise<unknown>, waiting: () => number, verb: string) =>
  isChangedMeanwhile(load, waiting, `待${verb}数已改变，请核对后再${verb}`)
