import { chosenIds } from '@/common/lists'
import { chosenState, eitherState } from '@/common/states/enabledStates'
import type { SupplierLevel } from '../levels/levels.api'
import type { SupplierQuery } from './suppliers.api'

export interface SupplierFilter {
  /** None stands for all, and for suppliers without a grade too. */
  levels: SupplierLevel[]
  /** 1 enabled, 0 disabled, or either. */
  state: number
  begin: number | ''
  end: number | ''
}

export const noSupplierFilter = (): SupplierFilter => ({ ...eitherState(), levels: [], begin: '', end: '' })

/** The server counts in whole seconds. */
const wholeSecond = (time: number | '') => (time === '' ? time : new Date(Math.floor(time / 1000) * 1000))

export function supplierConditions(filter: SupplierFilter): SupplierQuery {
  const { levels, begin, end } = filter
  const status = chosenState(filter)
  return {
    levelIdList: chosenIds(levels),
    ...(status !== undefined && { status }),
    createTimeBegin: wholeSecond(begin),
    createTimeEnd: wholeSecond(end),
  }
}
