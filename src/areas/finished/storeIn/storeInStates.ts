/*
 * Ties the state numbers of a store-in to their texts and colours, for looking up one state and
 * for tabs. The numbers do not rise with progress, as reviewed is 2 and waiting 4, so compare them
 * for equality only.
 */
import type { StateOption } from '@/common/states/documentStates'

export const STORE_IN_STATE = { DRAFT: 1, WAITING: 4, PART: 5, REVIEWED: 2, REVOKED: 9 } as const

export const storeInStates: StateOption[] = [
  { val: STORE_IN_STATE.DRAFT, text: '草稿', color: 'blue' },
  { val: STORE_IN_STATE.WAITING, text: '待复核', color: 'lightRed' },
  { val: STORE_IN_STATE.PART, text: '部分复核', color: 'orange' },
  { val: STORE_IN_STATE.REVIEWED, text: '已复核', color: 'green' },
  { val: STORE_IN_STATE.REVOKED, text: '已撤销', color: 'gray' },
]
export const storeInState = (state?: number) => storeInStates.find(({ val }) => val === state)

/** Tabs say it shorter. */
export const storeInTabs = storeInStates.map(state =>
  state.val === STORE_IN_STATE.REVOKED ? { ...state, text: '撤销' } : state,
)
