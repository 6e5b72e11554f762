import type { StorehouseFilter } from '@/api/defaults.api'
import type { ChosenStaff } from '@/areas/account'

export const EITHER_STATE = 2

export interface StoreFilter {
  administrator?: ChosenStaff
  /** 1 enabled, 0 disabled, or either. */
  state: number
}

export const storeConditions = ({ administrator, state }: StoreFilter): StorehouseFilter => ({
  administratorId: administrator?.id,
  state: state === EITHER_STATE ? undefined : state,
})
