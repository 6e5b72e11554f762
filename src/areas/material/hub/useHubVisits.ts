import { onActivated, ref, watch, type Ref } from 'vue'
import { isRecord } from '@/common/values'
import { router } from '@/navigation/router'
import { isOpened, position } from '@/navigation/visits'
import { isHubKey } from './hubLists'
import { firstState, stateOfVisit, type HubState } from './hubVisit'
import type { HubWishes } from '@/navigation/openHubList'

interface Given {
  dropdownKey?: unknown
  initParams?: unknown
}

/**
 * What the hub shows, for one visit after the other: it stays alive between them. Whoever comes back from a screen
 * over it finds all as it was.
 */
export function useHubVisits(given: Given) {
  const state = ref(firstState('MaterialManagementList')) as Ref<HubState>
  /** Each visit builds the list anew. */
  const visits = ref(0)
  /** As each visit was left, by its place in the history. */
  const left = new Map<number, HubState>()
  let here = position()
  let seen: unknown
  let granted: unknown

  function enter() {
    const route = router.currentRoute.value
    if (route === seen) return
    const { dropdownKey, initParams } = given
    const key = isHubKey(dropdownKey) ? dropdownKey : state.value.key
    const isReturn = seen && !isOpened(route)
    const isSameVisit = isReturn && key === state.value.key && initParams === granted
    seen = route
    granted = initParams
    left.set(here, state.value)
    here = position()
    if (isSameVisit) return
    const wishes: HubWishes = isRecord(initParams) ? initParams : {}
    const before = isReturn ? left.get(here) : undefined
    const next = before?.key === key ? before : stateOfVisit(state.value, key, wishes)
    // Whoever asks again wants what has come since.
    const isSame = isReturn && wishes.searchKey && JSON.stringify(next) === JSON.stringify(state.value)
    if (!isSame) visits.value++
    state.value = next
  }
  watch(() => [given.dropdownKey, given.initParams], enter, { immediate: true })
  onActivated(enter)

  return { state, visits }
}
