interface OfSku {
  materialSkuId: number
}

/**
 * The lines as they wait now, with what was typed before. Those of which nobody has moved anything stay the very same.
 * Of the others, where all that waited was to move, all that is left still is. `figures` are those that the user
 * cannot type, the `note` goes with no quantity.
 */
export const renewedLines = <Line extends OfSku>(
  now: readonly Line[],
  before: readonly Line[],
  {
    moved,
    waiting,
    figures,
    note,
  }: { moved: keyof Line; waiting: keyof Line; figures: readonly (keyof Line)[]; note?: keyof Line },
): Line[] =>
  now.flatMap(line => {
    const typed = before.find(({ materialSkuId }) => materialSkuId === line.materialSkuId)
    if (!typed) return []
    const fixed = [...figures, waiting]
    if (fixed.every(field => typed[field] === line[field])) return typed
    if (typed[moved] === typed[waiting]) return note ? { ...line, [note]: typed[note] } : line
    const renewed = Object.fromEntries(fixed.map(field => [field, line[field]]))
    return { ...typed, ...renewed }
  })
