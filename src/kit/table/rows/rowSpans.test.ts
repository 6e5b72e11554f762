/*
 * Checks how spans that start in earlier rows are treated when only part of a table is drawn. The
 * first two tests share one span rule over twelve rows and ask where a span may be parted and what
 * remains of it at a given row. The last one marks columns as out of view and checks which cells
 * are left.
 */
import { expect, it } from 'vitest'
import { layOutColumns } from '../columns/columnLayout'
import { cutCells, drawnCells, isEndOfSpan } from './rowSpans'
import type { CellSpan } from '../types'

const hidden = { rowspan: 0, colspan: 0 }

/** Three columns: the first spans rows 0 to 9, the second also rows 2 to 7, the third none. */
function nested({ column, rowIndex }: { column: { field: string }; rowIndex: number }): CellSpan | undefined {
  // Fields without an entry get begin and end 0, so the next line returns undefined for each of
  // their rows.
  const [begin = 0, end = 0] = { 0: [0, 10], 1: [2, 8] }[column.field] ?? []
  if (rowIndex < begin || rowIndex >= end) return undefined
  return rowIndex === begin ? { rowspan: end - begin, colspan: 1 } : hidden
}
const threeColumns = layOutColumns<number>([{ field: '0' }, { field: '1' }, { field: '2' }]).leaves
const twelveRows = Array.from({ length: 12 }, (_, row) => row)

// A covered row counts as an end unless the next three rows are covered too. The second column's
// cover ends at row 7, which gives 5, 6 and 7; the first's ends at row 9, which gives 7, 8 and 9.
it('parts spans only where the rest has room for what they show', () => {
  const ends = twelveRows.filter(row => isEndOfSpan(threeColumns, { bodyCellSpan: nested }, twelveRows, row))
  expect(ends).toEqual([5, 6, 7, 8, 9])
  // A cell that only spans columns leaves rowspan unset, so nothing reaches in from an earlier
  // row.
  const aside = { bodyCellSpan: () => ({ colspan: 3 }) }
  expect(isEndOfSpan(threeColumns, aside, twelveRows, 5)).toBe(false)
})

// The remaining rowspan also counts the row without height: cut at 4, the span of ten from row 0
// keeps 0 + 10 - 4 + 1 = 7. At 2 the second column's span only begins, so it is a gap.
it.each([
  { first: 0, cells: [] },
  { first: 2, cells: ['9 rows of 0', 'gap', 'gap'] },
  { first: 4, cells: ['7 rows of 0', '5 rows of 2', 'gap'] },
  { first: 10, cells: [] },
])('draws what reaches from above into row $first', ({ first, cells }) => {
  const drawn = cutCells(threeColumns, { bodyCellSpan: nested }, twelveRows, first)
  expect(drawn.map(({ from, span }) => (from ? `${span?.rowspan} rows of ${from.row}` : 'gap'))).toEqual(
    cells,
  )
})

// Each digit in `aside` is the field of a column out of view. Cells without a leaf are written as
// their colspan, the others as their field.
it.each([
  { what: 'neighbours share one', aside: '12', spans: {}, cells: ['0', '2 columns', '3'] },
  {
    what: 'a cell covered from above parts them',
    aside: '02',
    spans: { 1: hidden },
    cells: ['1 columns', '1 columns', '3'],
  },
  {
    what: 'one that reaches into the view is drawn',
    aside: '01',
    spans: { 1: { colspan: 2 } },
    cells: ['1 columns', '1', '3'],
  },
])('leaves out columns out of view: $what', ({ aside, spans, cells }) => {
  const { leaves } = layOutColumns([{ field: '0' }, { field: '1' }, { field: '2' }, { field: '3' }])
  const marked = leaves.map(leaf => ({ ...leaf, isAside: aside.includes(leaf.column.field) }))
  const rule = {
    bodyCellSpan: ({ column }: { column: { field: string } }) =>
      (spans as Record<string, CellSpan>)[column.field],
  }
  const drawn = drawnCells(marked, rule, { row: undefined as never, rowIndex: 0 })
  expect(drawn.map(({ leaf, span }) => leaf?.column.field ?? `${span?.colspan} columns`)).toEqual(cells)
})
