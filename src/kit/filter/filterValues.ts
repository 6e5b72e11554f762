import { isEmptyValue } from '@/common/values'

const isUnset = (value: unknown) => isEmptyValue(value) || (Array.isArray(value) && value.length === 0)
const isZero = (value: unknown) => value === 0 || value === '0'

/**
 * The conditions that are set, as list requests take them: what is at its unset value is left out. A 0 stands for
 * all, except in the fields of `keep`, where it is a condition like any other.
 */
export function filterValues<Filter extends object>(
  filter: Filter,
  keep: readonly (keyof Filter)[] = [],
): Partial<Filter> {
  const set = Object.entries(filter).filter(
    ([field, value]) => !isUnset(value) && (!isZero(value) || keep.includes(field as keyof Filter)),
  )
  return Object.fromEntries(set) as Partial<Filter>
}

const textOf = (value: unknown) => (isUnset(value) ? '' : JSON.stringify(value))
/** In milliseconds; no id or state is as large. */
const isTime = (value: unknown) => typeof value === 'number' && value > 1e11

/** What a filter says otherwise than the defaults. Who has set one end of a period means the other as it stands. */
export function changedValues<Filter extends object>(
  filter: Partial<Filter>,
  defaults: Filter,
): Partial<Filter> {
  const values = Object.entries({ ...defaults, ...filter })
  const usual = (field: string) => defaults[field as keyof Filter]
  const changed = values.filter(([field, value]) => textOf(value) !== textOf(usual(field)))
  const hasPeriod = changed.some(([field]) => isTime(usual(field)))
  return Object.fromEntries(
    hasPeriod ? [...changed, ...values.filter(([field]) => isTime(usual(field)))] : changed,
  ) as Partial<Filter>
}

/** The periods of a filter that has some, left open. */
export const ofAnyDate = <Filter extends object>(filter: Filter) =>
  Object.fromEntries(
    Object.entries(filter).flatMap(([field, value]) => (isTime(value) ? [[field, '']] : [])),
  ) as Partial<Filter>

/** Whether the filter shows other rows than the list does by itself. */
export const isFiltered = <Filter extends object>(filter: Filter, defaults: Filter) =>
  Object.keys(changedValues(filter, defaults)).length > 0
