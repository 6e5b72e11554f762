/*
 * Checks which cells of a table are merged and when a zero is shown as a dash.
 */
import { expect, it, test } from 'vitest'
import { bodyCellSpan, cellTextOrDash } from './tableCells'

it('merges the cells of one material', () => {
  const rows = [1, 1, 1, 2].map(materialId => ({ materialId }))
  const spans = (field: string) =>
    rows.map((row, rowIndex) =>
      bodyCellSpan({ row, rowIndex, column: { field } }, rows, ['materialName'], 'materialId'),
    )
  const hidden = { rowspan: 0, colspan: 0 }
  // Row 0 spans 3 - 0 = 3 rows and covers the next two; a material with a single row gets no span.
  expect(spans('materialName')).toEqual([{ rowspan: 3, colspan: 1 }, hidden, hidden, undefined])
  expect(spans('number')).toEqual([undefined, undefined, undefined, undefined])
})

// A zero stays '0' only in the row named '合计'.
test.each([
  ['里布', 7, '7'],
  ['里布', 0, '-'],
  ['合计', 0, '0'],
])('in the row %s, %i reads %s', (name, number, text) => {
  const cell = { row: { name, number }, column: { field: 'number' } }
  expect(cellTextOrDash(cell, 'name', '合计')).toBe(text)
})
