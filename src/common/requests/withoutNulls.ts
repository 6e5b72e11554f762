import { isObject } from '../values'

/** Servers say null for what they have not. Here it is missing, so that defaults hold. */
export function withoutNulls(value: unknown): unknown {
  if (!isObject(value)) return value
  const members = value as Record<string, unknown>
  let hasNulls = false
  // In place: a large order has a hundred thousand members.
  for (const key of Object.keys(members)) {
    const member = members[key]
    if (member === null) hasNulls = true
    else if (typeof member === 'object') members[key] = withoutNulls(member)
  }
  if (!hasNulls || Array.isArray(value)) return value
  return Object.fromEntries(Object.entries(members).filter(([, member]) => member !== null))
}
