import type { Leaf } from './columnLayout'

interface Place {
  field: string
  begin: number
  end: number
}

/** Where the columns stand that scroll. */
export function placesOf<Row>(leaves: readonly Leaf<Row>[]): Place[] {
  let end = 0
  return leaves.flatMap(({ column: { field }, fixed, width }) =>
    fixed ? [] : { field, begin: end, end: (end += width) },
  )
}

/**
 * How far to scroll so that columns stay where they are when others come, go or get wider, and so that one in view
 * that gets wider itself, as with a long number, can still be read. `view` is the room that the fixed ones leave.
 */
export function keepInView(before: readonly Place[], now: readonly Place[], left: number, view: number) {
  const places = new Map(now.map(place => [place.field, place]))
  const first = left ? before.find(({ field, end }) => end > left + 1 && places.has(field)) : undefined
  const kept = first ? left + (places.get(first.field)?.begin ?? 0) - first.begin : left
  const wider = before.find(({ field, begin, end }) => {
    const place = places.get(field)
    const seen = Math.min(end, left + view) - Math.max(begin, left)
    return place && place.end - place.begin > end - begin && seen > (end - begin) / 2
  })
  const { begin = kept, end = kept } = (wider && places.get(wider.field)) ?? {}
  return Math.min(begin, Math.max(kept, end - view))
}
