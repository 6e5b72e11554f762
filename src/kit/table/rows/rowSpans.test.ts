import { expect, it } from 'vitest'
import { layOutColumns } from '../columns/columnLayout'
import { continuesSpan, drawnCells } from './rowSpans'
import type { CellSpan } from '../types'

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
  expect(continuesSpan(leaves, rule, { row: undefined as never, rowIndex: 1 })).toBe(joined)
})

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
