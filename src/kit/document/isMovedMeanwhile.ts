import { showToast } from 'vant'
import { nextTick } from 'vue'

/**
 * Two may have the same record open: what the first has moved must not be moved again. Loads it once more, which keeps
 * what was typed, and tells the user when less waits than he has seen.
 */
export async function isMovedMeanwhile(load: () => Promise<unknown>, waiting: () => number, verb: string) {
  const seen = waiting()
  await load()
  await nextTick()
  const isMoved = waiting() !== seen
  if (isMoved) showToast(`待${verb}数已改变，请核对后再${verb}`)
  return isMoved
}
