import type { SelectedValueRow } from '@/areas/basedata'

/**
 * Everything in an editor of styles names colours and sizes by what they were when the style was loaded. Only their
 * two lists know what has taken the place of what, and saving looks it up there, once. So a replacement, a swap or a
 * chain of them moves nothing and mixes nothing up. What is new has a key below 0, for another colour may once have
 * had its id.
 */
export const keyOf = ({ id, originId, newKey = -id }: Pick<SelectedValueRow, 'id' | 'originId' | 'newKey'>) =>
  originId ?? newKey

/** What is new keeps its key from now on; one that had its id before it may still have that key. */
export function withNewKeys(values: readonly SelectedValueRow[]) {
  const taken = new Set(values.map(({ newKey }) => newKey))
  return values.map(value => {
    if (value.originId !== undefined || value.newKey !== undefined) return value
    let newKey = -value.id
    while (taken.has(newKey)) newKey--
    taken.add(newKey)
    return { ...value, newKey }
  })
}

/** A colour or size under its key, for all parts of an editor but the lists themselves. */
export interface KeyedValue {
  id: number
  name: string
  able: boolean
}

export const keyed = (values: readonly SelectedValueRow[]): KeyedValue[] =>
  values.map(value => ({ id: keyOf(value), name: value.name, able: value.able !== false }))

/** Keys as ids; nothing for what has left the style. */
export function idsByKey(values: readonly SelectedValueRow[]) {
  return new Map(values.map(value => [keyOf(value), value.id]))
}

/**
 * What was taken out and is put back is the old one again, with its SKUs: the one that was loaded under this id, or the
 * one that had it when it was taken out. `known` holds all that there ever was, as it was loaded first.
 */
export function recognise(values: readonly SelectedValueRow[], known: readonly SelectedValueRow[]) {
  const present = new Set(values.map(({ originId }) => originId))
  return values.map(value => {
    if (value.originId !== undefined) return value
    const gone = known.filter(({ originId }) => !present.has(originId))
    const old = gone.find(({ originId }) => originId === value.id) ?? gone.find(({ id }) => id === value.id)
    if (!old) return value
    present.add(old.originId)
    return { ...value, originId: old.originId, skuIds: old.skuIds }
  })
}
