/*
 * Checks the plain functions behind a cut, without a page or a server. Entered rows are spread
 * into single bundles, by turns or row by row, and those become numbered tickets. The table tests
 * start one step earlier, with typing in a cell, and end at the rows that it yields.
 */
import { expect, it } from 'vitest'
import { copied, cutRows, newRow, piecesField, type TableRow } from './cutTable'
import { withBundles } from './customRows'
import { deal, inRowOrder, nextBedNumber, renumbered, ticketsFor, withoutCut, type CutRow } from './numbering'

// A bed of digits alone loses its leading zeros, while digits behind a dash keep their width. An
// underscore does not fit the stem, so that bed gets -1. The last one has 32 characters, and one
// more would be too long.
it.each([
  ['9', '10'],
  ['007', '8'],
  ['A-009', 'A-010'],
  ['A-99', 'A-100'],
  ['B', 'B-1'],
  ['B-', 'B--1'],
  ['A1_2-3', 'A1_2-3-1'],
  [`${'A'.repeat(29)}-99`, `${'A'.repeat(29)}-99`],
])('goes on from bed %s with %s', (last, next) => {
  expect(nextBedNumber(last).bedNumber).toBe(next)
})

/**
 * The SKU id comes from the colour's name, so rows of one colour count as the same SKU.
 */
const row = (colorName: string, bundleNumber: number, more: Partial<CutRow> = {}): CutRow => ({
  colorName,
  sizeName: 'M',
  goodsId: 1,
  skuId: colorName.charCodeAt(0),
  number: 10,
  bundleNumber,
  ...more,
})
const colours = (bundles: CutRow[]) => bundles.map(({ colorName }) => colorName).join('')

it('lets the colours of a size take turns, size by size and step by step', () => {
  const [m, l] = [
    { field: '5', record: 2 },
    { field: '6', record: 2 },
  ]
  const rows = [
    row('A', 2, m),
    row('B', 3, m),
    row('C', 1, m),
    row('A', 1, l),
    row('B', 0, l),
    row('A', 2, m),
  ]
  // The first three rows give ABC, AB, B; size 6 gives A. The last row is of size 5 again but not
  // next to its fellows, so it forms a run of its own: AA.
  expect(colours(deal(rows))).toBe('ABCABBAAA')
  expect(colours(inRowOrder([row('A', 2), row('B', 0), row('C', 1)]))).toBe('AAC')
})

it('numbers bundles and tickets one after the other, and anew from any of them on', () => {
  const tickets = ticketsFor(inRowOrder([row('A', 2), row('B', 2)]), {
    produceOrdersSn: 'SC1',
    userId: 17,
    firstBundle: 5,
  })
  expect(tickets.map(({ bundleSn }) => bundleSn)).toEqual([5, 6, 7, 8])
  expect(new Set(tickets.map(({ ticketSn }) => ticketSn)).size).toBe(4)
  // The user id, then the time in milliseconds, raised by one per bundle so that no two tickets
  // share a number.
  expect(tickets[0]?.ticketSn).toMatch(/^17\d{13}$/)
  expect(renumbered(tickets, 2, 100).map(({ bundleSn }) => bundleSn)).toEqual([5, 6, 100, 101])
})

it('adds bundles of the same size up, and keeps other sizes apart', () => {
  const sku = { skuId: 1, goodsId: 1, colorId: 2, colorName: '红', sizeId: 3, sizeName: 'S', number: 0 }
  const once = withBundles([], [sku], 10, 2)
  const rows = withBundles(withBundles(once, [sku], 10, 2), [sku], 12, 1)
  expect(rows).toMatchObject([
    { number: 10, bundleNumber: 4 },
    { number: 12, bundleNumber: 1 },
  ])
})

it('keeps the bundles that were added while others were cut', () => {
  const cut = [row('A', 2), row('A', 3), row('B', 1)]
  expect(withoutCut([...cut, row('C', 1)], cut)).toEqual([row('C', 1)])
  // These are new objects, so they are matched by SKU, pieces and step: 5 - 2 leaves 3, and 1 - 1
  // drops the row.
  expect(withoutCut([row('A', 5), row('B', 1)], [row('A', 2), row('B', 1)])).toEqual([row('A', 3)])
})

it('copies what was entered in a cut table to the right and down, where the ticks say so', () => {
  const columns = [
    { sizeId: 1, name: 'S', copy: 0 },
    { sizeId: 2, name: 'M', copy: 0 },
    { sizeId: 2, name: 'M', copy: 1 },
  ]
  const empty = ['红', '蓝', '绿'].map((name, id) => newRow({ id, name }, columns))
  const pieces = (rows: TableRow[]) => rows.map(row => columns.map(column => row[piecesField(column)]))
  const at = { rowIndex: 1, field: '2', value: 20 }
  expect(pieces(copied(empty, columns, { ...at, vertical: false }))).toEqual([
    [0, 0, 0],
    [0, 20, 20],
    [0, 0, 0],
  ])
  // The third row has its tick off, so it takes the value in the edited column and not in the
  // copy.
  const some = empty.map(row => ({ ...row, column_copy: row.colorId !== 2 }))
  expect(pieces(copied(some, columns, { ...at, vertical: true }))).toEqual([
    [0, 0, 0],
    [0, 20, 20],
    [0, 20, 0],
  ])
  const bundles = copied(empty, columns, { ...at, field: 'bundleNumber1', vertical: false })[1]
  expect(bundles).toMatchObject({ 'bundleNumber2^1': 20, '2': 0 })

  // Both columns of size 2 find this one SKU; the field tells their rows apart.
  const lines = [{ skuId: 7, goodsId: 1, colorId: 1, sizeId: 2, number: 9 }]
  const filled = copied(empty, columns, { ...at, vertical: false })
  expect(
    cutRows(filled, columns, lines, 2).map(({ skuId, field, number }) => [skuId, field, number]),
  ).toEqual([
    [7, '2', 20],
    [7, '2^1', 20],
  ])
})
