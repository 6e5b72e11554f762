import type { RouteLocationNormalized } from 'vue-router'
import { useUserStore } from '@/store/user'
import { isCacheable } from './keepAliveConfig'

/** What a navigation hands to its screen: whole records, not the texts of the address. */
export interface Visit {
  query: Record<string, unknown>
  params: Record<string, unknown>
}

interface Entry extends Visit {
  address: string
}

/** Payloads on their way, by the address they are sent to. */
const sent = new Map<string, Visit>()
/** One payload per entry of the browser's history, by its position there. */
const entries = new Map<number, Entry>()
/** What is known of each navigation, its number among all of them included. */
const visits = new WeakMap<RouteLocationNormalized, { visit: Visit; number: number; isOpened: boolean }>()
let count = 0
/** Of the current entry in the browser's history. */
export const position = () => Number(window.history.state?.position ?? 0)

/** Sends a payload ahead of its navigation; the result takes it back. */
export function send(address: string, visit: Visit) {
  sent.set(address, visit)
  return () => {
    if (sent.get(address) === visit) sent.delete(address)
  }
}

/** Some 500 lines of a document: more would make every step of the history slow. Of more, what is plain is kept. */
const LONGEST = 100_000
const plain = (values: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => typeof value !== 'object'))

/** What the browser keeps beside the address over a reload of the page, for the user who has opened it. */
export function stateOf(address: string, visit: Visit) {
  const user = useUserStore().userLoginInfo.id
  const text = JSON.stringify({ address, ...visit, user })
  if (text.length <= LONGEST) return { visit: text }
  return { visit: JSON.stringify({ address, query: plain(visit.query), params: plain(visit.params), user }) }
}

function keptOverReload(): Entry | undefined {
  const text: unknown = window.history.state?.visit
  if (typeof text !== 'string' || !text) return undefined
  const { user, ...entry } = JSON.parse(text) as Entry & { user?: number }
  return user === useUserStore().userLoginInfo.id ? entry : undefined
}

/** Finds what a navigation brings along, before anyone looks at its route. */
export function openVisit(to: RouteLocationNormalized) {
  const fresh = sent.get((to.redirectedFrom ?? to).fullPath)
  const here = entries.get(position())
  const entry = here ?? keptOverReload()
  const kept = !fresh && entry?.address === to.fullPath ? entry : undefined
  // Coming back to a screen that stayed alive: it has had its params, and must not act on them twice.
  const params = fresh?.params ?? (here && isCacheable(to.name) ? {} : kept?.params)
  const visit = {
    query: { ...to.query, ...(fresh ?? kept)?.query },
    params: { ...params, ...to.params },
  }
  visits.set(to, { visit, number: ++count, isOpened: fresh !== undefined })
}

/** The navigation has arrived: its payload belongs to the current entry, and what lay ahead is gone. */
export function settleVisit(to: RouteLocationNormalized) {
  const visit = sent.get((to.redirectedFrom ?? to).fullPath)
  const here = position()
  if (!visit) {
    if (!entries.has(here)) entries.set(here, { address: to.fullPath, ...visitOf(to) })
    return
  }
  for (const ahead of entries.keys()) if (ahead > here) entries.delete(ahead)
  entries.set(here, { address: to.fullPath, ...visit })
}

/** Nothing that one user has opened reaches the next. */
export function forgetVisits() {
  entries.clear()
}

/**
 * A screen that is not kept alive begins anew with each visit, also from another of its kind: it never has to
 * watch its inputs. What holds screens of its own stays while these change.
 */
export function visitKey(route: RouteLocationNormalized) {
  return isCacheable(route.name) || route.matched.length > 1 ? undefined : visits.get(route)?.number
}

/** Whether somebody has opened the screen, and not gone back to it. */
export const isOpened = (route: RouteLocationNormalized) => visits.get(route)?.isOpened ?? false

export function visitOf(route: RouteLocationNormalized): Visit {
  return visits.get(route)?.visit ?? { query: route.query, params: route.params }
}
