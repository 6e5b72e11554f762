import type { ChosenStaff } from '@/areas/account'
import { toUtc8DayRange } from '@/common/dates'
import { chosenState, eitherState } from '@/common/states/enabledStates'
import type { ClientItem } from './clientItems.api'
import type { ClientQuery } from './clients.api'

export interface ClientFilter {
  item?: ClientItem
  salesman?: ChosenStaff
  /** 1 enabled, 0 disabled, or either. */
  state: number
  begin: number | ''
  end: number | ''
}

export const noClientFilter = (): ClientFilter => ({ ...eitherState(), begin: '', end: '' })

export function clientConditions(filter: ClientFilter): ClientQuery {
  const { item, salesman, begin, end } = filter
  const [createTimeBegin, createTimeEnd] = toUtc8DayRange(begin, end)
  return {
    clientItem: item?.id,
    salesmanUserId: salesman?.id,
    state: chosenState(filter),
    createTimeBegin,
    createTimeEnd,
  }
}
