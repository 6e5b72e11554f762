import type { RouteLocationNormalized } from 'vue-router'
import { isTabRoute } from './routes'

type Records = RouteLocationNormalized[]

/** The way with one more stop, without the loops. */
export function recordRoute(records: Records, to: RouteLocationNormalized): Records {
  const sameName = records.findIndex(({ name }) => name === to.name)
  if (sameName === -1) return [...(isTabRoute(to.name) ? records.slice(0, -1) : records), to]
  if (to.meta.deduplicate) return [...records.slice(0, sameName), to]
  const sameAddress = records.findIndex(({ fullPath }) => fullPath === to.fullPath)
  return sameAddress === -1 ? [...records, to] : records.slice(0, sameAddress + 1)
}

let arrived: Records = []
let opening: Records = []

/**
 * The way that the user took. The browser's own history is another thing and stays as it is. A screen that was
 * on its way and never came leaves no trace here.
 */
export const routerRecords = {
  open(to: RouteLocationNormalized) {
    opening = recordRoute(arrived, to)
  },
  arrive() {
    arrived = opening
  },
  /** The stop before the newest: a screen that is entered from there is visited, any other is returned to. */
  getPreRecord: () => opening.at(-2),
}
