interface Placed {
  /** Absent until it is saved. */
  id?: number
  workProcessName?: string
}

/**
 * An order gets its nodes as a whole, and loses with a node all that was reported on it: those that somebody else has
 * added since the list was loaded keep their places in it. One that was added here under the same name is the same:
 * both have added it, or it was saved and the answer got lost.
 */
export function withAdded<Node extends Placed>(
  edited: readonly Node[],
  live: readonly Node[],
  known: ReadonlySet<number | undefined>,
) {
  const all = [...edited]
  for (const [place, node] of live.entries()) {
    if (known.has(node.id)) continue
    const same = all.findIndex(({ id, workProcessName }) => !id && workProcessName === node.workProcessName)
    const own = all[same]
    if (own) {
      all[same] = { ...own, id: node.id }
      continue
    }
    const before = all.findIndex(({ id }) => id !== undefined && id === live[place - 1]?.id)
    all.splice(before < 0 ? place : before + 1, 0, node)
  }
  return all
}
