/*
 * Checks that a row counts as joined to the one above only if a cell is covered from there, not
 * from the left.
 */
import { expect, it } from 'vitest'
import { layOutColumns } from './columnLayout'
import { continuesSpan } from './rowSpans'
import type { CellSpan } from './types'

/**
 * Both kinds of cover look like this; only an earlier colspan tells them apart: 3 skips both
 * hidden cells, 2 leaves the third to be read.
 */
const hidden = { rowspan: 0, colspan: 0 }

it.each<{ what: string; spans: (CellSpan | undefined)[]; joined: boolean }>([
  { what: 'no spans', spans: [undefined, undefined, undefined], joined: false },
  { what: 'a cell covered from above', spans: [hidden, undefined, undefined], joined: true },
  { what: 'cells covered from the left', spans: [{ colspan: 3 }, hidden, hidden], joined: false },
  {
    what: 'one covered from the left, the next from above',
    spans: [{ colspan: 2 }, hidden, hidden],
    joined: true,
  },
])('a row with $what: joined to the one above $joined', ({ spans, joined }) => {
  const { leaves } = layOutColumns([{ field: '0' }, { field: '1' }, { field: '2' }])
  const rule = { bodyCellSpan: ({ column }: { column: { field: string } }) => spans[Number(column.field)] }
  expect(continuesSpan(leaves, rule, undefined as never, 1)).toBe(joined)
})
