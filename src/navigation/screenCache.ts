import { onScopeDispose, ref } from 'vue'
import type { RouteLocationNormalized } from 'vue-router'
import { keepAliveConfig, screenName } from './keepAliveConfig'
import { offRouteChange, onRouteChange } from './routeChange'

let isReset = false

/** After a logout both caches let go of their screens on the next route change. */
export function resetScreenCaches() {
  isReset = true
}

/**
 * The names of the screens that a cache keeps alive. A reset cuts them to `afterReset`; from then on screens
 * join again as they are visited.
 */
export function useScreenCache(subscription: string, afterReset: string[]) {
  const include = ref([...keepAliveConfig.include])

  function follow(route: RouteLocationNormalized) {
    if (isReset) {
      include.value = [...afterReset]
      setTimeout(() => (isReset = false), 500)
      return
    }
    const name = screenName(route.name)
    if (keepAliveConfig.include.includes(name) && !include.value.includes(name)) include.value.push(name)
  }

  onRouteChange(subscription, follow)
  onScopeDispose(() => offRouteChange(subscription))
  return include
}
