import type { HubListInputs } from '@/kit/hub/hubList'
import { isZeroOrTruthy } from '@/common/values'
import type { HubWishes } from '@/navigation/openHubList'
import { HUB_LISTS, type HubKey } from './hubLists'

/** What the hub shows. */
export interface HubState {
  key: HubKey
  /** Purchases: 0 in groups, 1 one by one. */
  mode: number
  inputs: HubListInputs & { tab: number | string }
}

export const firstState = (key: HubKey): HubState => ({
  key,
  mode: 0,
  inputs: { searchKey: '', done: false, tab: 0 },
})

/** What the hub shows when somebody opens it, after what it has shown before. */
export function stateOfVisit(before: HubState, key: HubKey, wishes: HubWishes = {}): HubState {
  const { halves, keepsTab, forgetsFilter, hasModes } = HUB_LISTS[key]
  const { key: _, mode, inputs } = before.key === key ? before : { ...firstState(key), mode: before.mode }
  const { searchKey = '', tabBarActive, tabActive, clearParams } = wishes
  // What somebody has filtered before must not hide what a document has sent the user for.
  const isSent = Object.values(wishes).some(isZeroOrTruthy)
  return {
    key,
    mode: hasModes && Number(wishes.mode) === 1 ? 1 : mode,
    inputs: {
      searchKey,
      filter: forgetsFilter || isSent ? undefined : inputs.filter,
      done: halves && isZeroOrTruthy(tabBarActive) ? Number(tabBarActive) === 1 : inputs.done,
      // The records of one document are wanted whatever their age.
      anyDate: Boolean(clearParams || searchKey),
      tab: tabActive || (keepsTab ? inputs.tab : 0),
    },
  }
}
