import { shallowRef, watch } from 'vue'
import { router } from '@/navigation/router'
import type { RouteName } from '@/navigation/routes'
import { isOpened } from '@/navigation/visits'

/**
 * An editor that stays alive begins anew at each opening; whoever comes back finds it as he has left it:
 * `<OrderEntry :key="opening.turn" v-bind="opening.given" />`.
 */
export function useEachOpening<Inputs extends object>(route: RouteName, inputs: () => Inputs) {
  const opening = shallowRef({ turn: 0, given: { ...inputs() } })
  watch(
    router.currentRoute,
    now => {
      if (now.name === route && isOpened(now))
        opening.value = { turn: opening.value.turn + 1, given: { ...inputs() } }
    },
    { flush: 'post' },
  )
  return opening
}
