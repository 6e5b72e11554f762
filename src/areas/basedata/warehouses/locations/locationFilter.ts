/*
 * Holds the conditions that a list of locations can be narrowed by, checks their time ranges and
 * turns them into the filter for the query.
 */
import type { ChosenStaff } from '@/areas/account'
import { crossedRange } from '@/common/dateRange'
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

/** Of any age: most locations are as old as their warehouse. */
export const usualConditions = (): LocationConditions => ({
  createTimeBegin: '',
  createTimeEnd: '',
  updateTimeBegin: '',
  updateTimeEnd: '',
})

/**
 * The creation range is looked at first; a fault in the update range is told when that one has
 * none.
 */
export function conditionsFault(conditions: LocationConditions) {
  const { createTimeBegin, createTimeEnd, updateTimeBegin, updateTimeEnd } = conditions
  return crossedRange(createTimeBegin, createTimeEnd) ?? crossedRange(updateTimeBegin, updateTimeEnd)
}

/**
 * People are sent as their ids, undefined when nobody is picked, while the four times keep their
 * names.
 */
export function locationFilter({ creator, updater, ...times }: LocationConditions) {
  return filterValues({ handlerId: creator?.id, lastHandlerId: updater?.id, ...times }) as LocationFilter
}
