import type { ChosenStaff } from '@/areas/account'
import { crossedRange, lastDays } from '@/common/dateRange'
import { filterValues } from '@/kit/filter/filterValues'
import type { LocationFilter } from './locations.api'

export interface LocationConditions {
  creator?: ChosenStaff
  updater?: ChosenStaff
  createTimeBegin: number | ''
  createTimeEnd: number | ''
  updateTimeBegin: number | ''
  updateTimeEnd: number | ''
}

export function usualConditions(): LocationConditions {
  const { begin, end } = lastDays(30)
  return { createTimeBegin: begin, createTimeEnd: end, updateTimeBegin: begin, updateTimeEnd: end }
}

export function conditionsFault(conditions: LocationConditions) {
  const { createTimeBegin, createTimeEnd, updateTimeBegin, updateTimeEnd } = conditions
  return crossedRange(createTimeBegin, createTimeEnd) ?? crossedRange(updateTimeBegin, updateTimeEnd)
}

export function locationFilter({ creator, updater, ...times }: LocationConditions) {
  return filterValues({ handlerId: creator?.id, lastHandlerId: updater?.id, ...times }) as LocationFilter
}
