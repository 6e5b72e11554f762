import { shallowRef, watch } from 'vue'
import { router } from '@/navigation/router'
import type { RouteName } from '@/navigation/routes'
import { isOpened, position } from '@/navigation/visits'

/** So many stay as they were left: a large order takes much memory. An older one begins anew. */
export const LEFT_OPEN = 3

/**
 * An editor that stays alive begins anew at each opening; whoever comes back finds it as he has left it, also when
 * something else was opened in it meanwhile:
 *
 *     <KeepAlive :max="LEFT_OPEN"><OrderEntry :key="opening.turn" v-bind="opening.given" /></KeepAlive>
 */
export function useEachOpening<Inputs extends object>(route: RouteName, inputs: () => Inputs) {
  let turn = 0
  /** By their places in the browser's history. */
  const openings = new Map<number, { turn: number; given: Inputs }>()
  function begin() {
    const opening = { turn: turn++, given: { ...inputs() } }
    openings.set(position(), opening)
    return opening
  }
  const opening = shallowRef(begin())
  watch(
    router.currentRoute,
    now => {
      if (now.name !== route) return
      opening.value = (isOpened(now) ? undefined : openings.get(position())) ?? begin()
    },
    { flush: 'post' },
  )
  return opening
}
