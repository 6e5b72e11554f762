import { pause } from '@/common/pause'
import type { RequestError } from './client'

/** What this phone asks the servers to change: whoever shows it learns when to look again. */
const watchers = new Set<(change: Promise<unknown>) => void>()
/** Sent, and not answered yet. */
export const changesUnderWay = new Set<Promise<unknown>>()

export function noteChange(change: Promise<unknown>) {
  for (const watch of watchers) watch(change)
  const end = () => changesUnderWay.delete(change)
  changesUnderWay.add(change)
  change.then(end, end)
}

/** Resolves once all that was sent is answered, or after so many ms. */
export const changesDone = (patience = 10_000) =>
  Promise.race([Promise.allSettled(changesUnderWay), pause(patience)])

/**
 * Tells how each change ends that is sent from now on, until the result is called: with its failure, if it has one.
 * What is under way by then is still told.
 */
export function watchChanges(ended: (failure?: RequestError) => void) {
  const watch = (change: Promise<unknown>) => void change.then(() => ended(), ended)
  watchers.add(watch)
  return () => void watchers.delete(watch)
}
