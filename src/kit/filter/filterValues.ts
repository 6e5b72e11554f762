const isUnset = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0)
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

/** What a filter says otherwise than the defaults. */
export function changedValues<Filter extends object>(filter: Filter, defaults: Filter): Partial<Filter> {
  const textOf = (value: unknown) => (isUnset(value) ? '' : JSON.stringify(value))
  const changed = Object.entries({ ...defaults, ...filter }).filter(
    ([field, value]) => textOf(value) !== textOf(defaults[field as keyof Filter]),
  )
  return Object.fromEntries(changed) as Partial<Filter>
}

/** Whether the filter shows other rows than the list does by itself. */
export const isFiltered = <Filter extends object>(filter: Filter, defaults: Filter) =>
  Object.keys(changedValues(filter, defaults)).length > 0
