import { ref, watch } from 'vue'
import { keepAliveConfig, screenName } from './keepAliveConfig'
import { openingRoute } from './openingRoute'

let isReset = false

/** After a logout both caches let go of their screens on the next route change. */
export function resetScreenCaches() {
  isReset = true
}

/**
 * The names of the screens that a cache keeps alive. A reset cuts them to `afterReset`; from then on screens
 * join again as they are visited.
 */
export function useScreenCache(afterReset: string[]) {
  const include = ref([...keepAliveConfig.include])

  watch(
    openingRoute,
    route => {
      if (isReset) {
        include.value = [...afterReset]
        setTimeout(() => (isReset = false), 500)
        return
      }
      const name = screenName(route?.name)
      if (keepAliveConfig.include.includes(name) && !include.value.includes(name)) include.value.push(name)
    },
    { immediate: true, flush: 'sync' },
  )
  return include
}
