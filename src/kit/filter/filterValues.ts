const UNSET: unknown[] = ['', 0, '0', null, undefined]

/** The conditions that are set, as list requests take them: what is at its unset value is left out. */
export function filterValues<Filter extends object>(filter: Filter): Partial<Filter> {
  const set = Object.entries(filter).filter(
    ([, value]) => !UNSET.includes(value) && !(Array.isArray(value) && value.length === 0),
  )
  return Object.fromEntries(set) as Partial<Filter>
}
