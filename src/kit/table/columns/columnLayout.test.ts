/*
 * Runs layOutColumns on small sets of columns and checks the header spans, resting places, widths
 * and opening column that it returns. Nothing is mounted: the room, the width of the phone, the
 * text scale and the lengths of figures go in as options. Two tests measure those lengths with
 * figureLengths first.
 */
import { expect, it } from 'vitest'
import { h } from 'vue'
import { layOutColumns } from './columnLayout'
import { figureLengths } from '../figures'
import type { TableColumn } from '../types'

const columns: TableColumn[] = [
  { field: 'material', fixed: 'left', width: 100 },
  { field: 'code', fixed: 'left', width: '60px' },
  {
    field: 'made',
    children: [
      { field: 'cut', width: 70 },
      {
        field: 'sewn',
        children: [
          { field: 'front', width: 70 },
          { field: 'back', width: 70 },
        ],
      },
    ],
  },
  {
    field: 'sums',
    fixed: 'right',
    children: [
      { field: 'number', width: 50 },
      { field: 'price', width: 40 },
    ],
  },
]

const headers = (hidden?: string[]) =>
  layOutColumns(columns, { hidden }).headerRows.map(row =>
    row.map(({ column, colspan, rowspan }) => `${column.field} ${colspan}×${rowspan}`),
  )

it('stands groups over their columns, as deep as the deepest', () => {
  expect(headers()).toEqual([
    ['material 1×3', 'code 1×3', 'made 3×1', 'sums 2×1'],
    ['cut 1×2', 'sewn 2×1', 'number 1×2', 'price 1×2'],
    ['front 1×1', 'back 1×1'],
  ])
  // With both its children hidden, sewn goes too. The headers are then two deep instead of three,
  // and material spans 2 rows.
  expect(headers(['front', 'back', 'price'])).toEqual([
    ['material 1×2', 'code 1×2', 'made 1×1', 'sums 1×1'],
    ['cut 1×1', 'number 1×1'],
  ])
})

it('lines fixed columns up at their edge, group headers with them', () => {
  const { leaves, headerRows } = layOutColumns(columns)
  const stops = [...leaves, ...headerRows.flat()].filter(({ stop }) => stop)
  // The outermost columns, material and price, rest at the very edge and have no stop. The header
  // of sums takes its stop from price, its outermost column, so it is not listed either.
  expect(stops.map(({ column, stop }) => `${column.field} ${stop}`)).toEqual([
    'code left:100px',
    'number right:40px',
    'code left:100px',
    'number right:40px',
  ])
  expect(headerRows[0]?.at(-1)?.cellClass).toContain('is-fixed-right')
})

it('gives long figures room, sums included, but not texts', () => {
  const money: TableColumn<object>[] = [
    { field: 'number', title: '数量', width: 49 },
    { field: 'price', renderBodyCell: ({ row }) => `￥${(row as { price: number }).price}` },
    { field: 'code', ellipsis: {} },
    { field: 'time', renderBodyCell: () => '2026-03-12' },
  ]
  const rows = [{ number: 9999, price: 1234567, code: 240700012345, time: 1773273600000 }]
  const figures = figureLengths(money, rows, [{ number: 1234567 }])
  expect(figures).toEqual({ number: 7, price: 9 })
  // Seven digits at 10 each plus 12 make 82, more than the 49 given, so number is widened to what
  // its figure needs. The texts keep the least width of 56 plus 16 of padding.
  expect(layOutColumns(money, { figures }).leaves.map(({ width }) => width)).toEqual([68, 84, 72, 72])
})

it('knows figures that are coloured, or computed where they are drawn', () => {
  const drawn: TableColumn<object>[] = [
    { field: 'left', renderBodyCell: () => h('span', { class: 'text-danger' }, 123456) },
    { field: 'share', align: 'right', renderBodyCell: () => 1234567 },
  ]
  // The row has no share; its seven digits exist only in what the render function returns.
  expect(figureLengths(drawn, [{ left: 123456 }], [])).toEqual({ left: 6, share: 7 })
})

it('cuts no column beside those at the right when it opens', () => {
  const widths = (startAt: string, room: number) =>
    layOutColumns(columns, { startAt, room }).leaves.map(({ width }) => width)
  // The fixed columns take 250 of 340. Of the 90 left, cut uses 70, front no longer fits, and cut
  // gets the remaining 20. With a room of 300 only 50 are left, less than cut needs, so nothing is
  // widened.
  expect(widths('cut', 340)).toEqual([100, 60, 90, 70, 70, 50, 40])
  expect(widths('back', 340)).toEqual([100, 60, 70, 70, 90, 50, 40])
  expect(widths('cut', 300)).toEqual([100, 60, 70, 70, 70, 50, 40])
})

it('opens with what is typed in, should it not fit beside the column before', () => {
  const typed: TableColumn[] = [
    { field: 'waiting', width: 60 },
    { field: 'now', width: 60, editType: 'number' },
    { field: 'total', width: 60, fixed: 'right' },
  ]
  const opening = (digits: number) =>
    layOutColumns(typed, { figures: { now: digits }, startAt: 'waiting', room: 190 }).opening
  // Beside the fixed total 130 are free. Four digits leave now at 60, and 60 + 60 fits; nine
  // digits widen it past that, so it is opened with itself.
  expect([4, 9].map(opening)).toEqual([0, 1])
})

it('gives enlarged texts their room, and lets names go before they fill a small phone', () => {
  const names: TableColumn[] = [
    { field: 'picture', fixed: 'left', width: 70 },
    { field: 'name', fixed: 'left', width: 80, ellipsis: { lineClamp: 2 } },
    { field: 'color', fixed: 'left', width: 60 },
    { field: 'number', width: 60 },
  ]
  const fixed = (view: number, scale = 1) =>
    layOutColumns(names, { view, scale })
      .leaves.filter(leaf => leaf.fixed)
      .map(({ column, width, stop = '' }) => `${column.field} ${width} ${stop}`.trim())
  expect(fixed(375)).toEqual(['picture 70', 'name 80 left:70px', 'color 60 left:150px'])
  // At 1.5 the picture takes 105 and the colour 90, while the name keeps its 80 because it is cut
  // with an ellipsis. That leaves 85 of 360, below the 100 required, so the picture goes.
  expect(fixed(360, 1.5)).toEqual(['name 80', 'color 90 left:80px'])
  expect(fixed(260, 1.5)).toEqual(['color 90'])
})

it('lets a bin go before it cuts the figure to open with', () => {
  const lines: TableColumn[] = [
    { field: 'bin', fixed: 'left', width: 46 },
    { field: 'material', fixed: 'left', width: 96 },
    { field: 'now', width: 68 },
    { field: 'total', fixed: 'right', width: 68 },
  ]
  const fixed = (scale: number) =>
    layOutColumns(lines, { startAt: 'now', room: 351, view: 375, scale })
      .leaves.filter(leaf => leaf.fixed)
      .map(({ column }) => column.field)
  // At 1.3 the fixed columns leave 101 of 375. That passes the usual 100, but now needs 89 plus
  // the 24 by which the view exceeds the room, 113 in all.
  expect([1, 1.3].map(fixed)).toEqual([
    ['bin', 'material', 'total'],
    ['material', 'total'],
  ])
})

it('lets a name go and opens with the quantity where the fixed columns leave no room for the whole of it', () => {
  const lines: TableColumn[] = [
    { field: 'style', fixed: 'left', width: 120 },
    { field: 'color', fixed: 'left', width: 55 },
    { field: 'size', fixed: 'left', width: 44 },
    { field: 'number', align: 'right' },
    { field: 'made', align: 'right' },
  ]
  const laidOut = (digits: number) => {
    const { leaves, opening } = layOutColumns(lines, { figures: { number: digits }, room: 280, view: 320 })
    return [leaves.filter(({ fixed }) => fixed).length, opening]
  }
  // The fixed columns leave 61 of the 280. Five digits fit, and -1 says that no column was singled
  // out; eight do not, so style is released and number, at place 3, opens the table.
  expect([5, 8].map(laidOut)).toEqual([
    [3, -1],
    [2, 3],
  ])
})
