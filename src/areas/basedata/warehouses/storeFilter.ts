import type { StorehouseFilter } from '@/api/defaults.api'
import type { ChosenStaff } from '@/areas/account'

const EITHER_STATE = 2

export interface StoreFilter {
  administrator?: ChosenStaff
  /** 1 enabled, 0 disabled, or either. */
  state: number
}

export const STORE_STATES = [
  { value: EITHER_STATE, text: '全部' },
  { value: 1, text: '启用' },
  { value: 0, text: '禁用' },
]

export const noStoreFilter = (): StoreFilter => ({ state: EITHER_STATE })

export const storeConditions = ({ administrator, state }: StoreFilter): StorehouseFilter => ({
  administratorId: administrator?.id,
  state: state === EITHER_STATE ? undefined : state,
})
