import type { RouteLocationNormalized } from 'vue-router'

type Handler = (route: RouteLocationNormalized) => void

const subscriptions = new Map<string, Handler[]>()
let last: RouteLocationNormalized | undefined

/** Tells everyone where a navigation leads, before its screen is loaded. */
export function emitRouteChange(route: RouteLocationNormalized) {
  for (const handlers of subscriptions.values()) for (const handler of handlers) handler(route)
  last = route
}

/** A late subscriber hears the last route at once, unless it does not want the replay. */
export function onRouteChange(name: string, handler: Handler, replay = true) {
  subscriptions.set(name, [...(subscriptions.get(name) ?? []), handler])
  if (replay && last) handler(last)
}

export function offRouteChange(name: string) {
  subscriptions.delete(name)
}
