import { shallowRef } from 'vue'
import type { RouteLocationNormalized } from 'vue-router'

/** Where the last navigation leads: known before its screen is loaded. */
export const openingRoute = shallowRef<RouteLocationNormalized>()
