/*
 * Keeps what warehouses are filtered by and turns it into query conditions: the administrator
 * picked becomes an id, undefined when there is none.
 */
import type { StorehouseFilter } from '@/api/defaults.api'
import type { ChosenStaff } from '@/areas/account'
import { chosenState, eitherState } from '@/common/states/enabledStates'

export interface StoreFilter {
  administrator?: ChosenStaff
  /** 1 enabled, 0 disabled, or either. */
  state: number
}

export const noStoreFilter = (): StoreFilter => eitherState()

export const storeConditions = (filter: StoreFilter): StorehouseFilter => ({
  administratorId: filter.administrator?.id,
  state: chosenState(filter),
})
