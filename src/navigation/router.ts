import { createRouter, createWebHashHistory, type RouteRecordRaw } from 'vue-router'
import { hideLoading, showLoading } from '@/platform/loading'
import { openingRoute } from './openingRoute'
import { routerRecords } from './routerRecords'
import { ROUTES, type RouteName } from './routes'
import type { ScreenInputs } from './screens'
import { openVisit, send, settleVisit, stateOf } from './visits'

/** The one router. Its screens are added at start, by the floor that knows them. */
export const router = createRouter({ history: createWebHashHistory(), routes: [] })

let waiting: (() => RouteRecordRaw[]) | undefined

/**
 * Adding all the routes takes a cheap phone as long as drawing the login. So the first ones come at once, unless
 * the start leads elsewhere, and the rest when they are needed.
 */
export function addRoutes(first: RouteRecordRaw[], rest: () => RouteRecordRaw[]) {
  for (const route of first) router.addRoute(route)
  waiting = rest
  if (!router.resolve(router.options.history.location).matched.length) completeRoutes()
}

export function completeRoutes() {
  for (const route of waiting?.() ?? []) router.addRoute(route)
  waiting = undefined
}

router.beforeEach(to => {
  openVisit(to)
  routerRecords.open(to)
  openingRoute.value = to
  showLoading('screen')
})

router.afterEach((to, _from, failure) => {
  if (to === openingRoute.value) hideLoading('screen')
  if (failure) return
  routerRecords.arrive()
  settleVisit(to)
})

router.onError((_error, _to, from) => {
  openingRoute.value = from
  hideLoading('screen')
})

/** Stays on the screen while another is still on its way; false when none is. */
export function callOffOpening() {
  const here = router.currentRoute.value
  // On the way back the address has changed already: that can only go on.
  const isLeaving = openingRoute.value !== here && router.options.history.location === here.fullPath
  if (isLeaving) {
    openingRoute.value = here
    hideLoading('screen')
    // A newer navigation ends the one under way, and this one leads nowhere.
    void router.replace(here.fullPath)
  }
  return isLeaving
}

export interface Destination<Inputs = Record<string, unknown>> {
  query?: Inputs
  params?: Inputs
  /** Takes the place of the current screen instead of covering it. */
  replace?: boolean
}

/** What of a payload can stand in the address, so that a reload finds it again. */
function texts(values: Record<string, unknown>) {
  const plain = Object.entries(values).filter(([, value]) =>
    ['string', 'number', 'boolean'].includes(typeof value),
  )
  return Object.fromEntries(plain.map(([key, value]) => [key, String(value)]))
}

function inPath(name: RouteName, params: Record<string, unknown>) {
  return texts(
    Object.fromEntries(Object.entries(params).filter(([key]) => ROUTES[name].path.includes(`:${key}`))),
  )
}

/**
 * Opens a screen for what is known only when it runs: a link, a message, a menu. Query and params reach it as they
 * are, records included, and what it does not declare is left out.
 */
export async function openScreen(
  name: RouteName,
  { query = {}, params = {}, replace = false }: Destination = {},
) {
  completeRoutes()
  const target = { name, query: texts(query), params: inPath(name, params) }
  const address = router.resolve(target).fullPath
  const takeBack = send(address, { query, params })
  // The address alone cannot tell two payloads apart.
  const force = Object.keys(query).length + Object.keys(params).length > 0
  try {
    await router.push({ ...target, replace, force, state: stateOf(address, { query, params }) })
  } finally {
    takeBack()
  }
}

/** Opens a screen with what it declares: the query stands in the address, the params beside it. */
export const navigate: <Name extends RouteName>(
  name: Name,
  destination?: Destination<ScreenInputs<Name>>,
) => Promise<void> = openScreen

/** What the screen begins with when the page is loaded anew, as after a photo on a small phone. */
export function reopenWith(params: Record<string, unknown>) {
  const { fullPath } = router.currentRoute.value
  const { history } = window
  history.replaceState({ ...history.state, ...stateOf(fullPath, { query: {}, params }) }, '')
}

export function goBack() {
  router.back()
}

/** Asked once an answer has come: whether the user is still where he was. Elsewhere it must open nothing. */
export function whileHere() {
  const here = router.currentRoute.value
  return () => router.currentRoute.value === here
}

/** The screen shown now. */
export const currentScreen = () => router.currentRoute.value.name as RouteName
