import { computed } from 'vue'
import type { RouteName } from '@/navigation/routes'
import { useEachOpening } from './useEachOpening'

/**
 * `useEachOpening` for a screen of an order, which shows nothing without one:
 *
 *     <KeepAlive :max="LEFT_OPEN"><ReportForm v-if="opened" :key="count" v-bind="opened" /></KeepAlive>
 */
export function useOpened<Visit extends { ordersSn?: string }>(route: RouteName, visit: () => Visit) {
  const opening = useEachOpening(route, visit)
  const opened = computed(() => {
    const { given } = opening.value
    return given.ordersSn ? { ...given, ordersSn: given.ordersSn } : undefined
  })
  return { opened, count: computed(() => opening.value.turn) }
}
