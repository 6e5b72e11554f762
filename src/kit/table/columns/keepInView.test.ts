/*
 * Checks how far keepInView scrolls when columns change: each case builds the columns before and
 * after from their widths and compares the new left edge in a view 120 wide.
 */
import { expect, it } from 'vitest'
import { keepInView } from './keepInView'

/** Columns side by side, by field and width. */
function places(widths: Record<string, number>) {
  let end = 0
  return Object.entries(widths).map(([field, width]) => ({ field, begin: end, end: (end += width) }))
}
const BEFORE = { name: 100, price: 60, number: 60, sum: 60 }

// Overriding a key keeps its place in the order. In the first case price moves from 100 to 130, so
// 110 becomes 140.
it.each([
  ['a column that has scrolled away gets wider', { ...BEFORE, name: 130 }, 110, 140],
  ['a column comes before it', { name: 100, brand: 50, price: 60, number: 60, sum: 60 }, 100, 150],
  ['a column before it goes', { price: 60, number: 60, sum: 60 }, 100, 0],
  ['the edge of the table is in view', { brand: 50, ...BEFORE }, 0, 0],
  ['the last one in view gets too wide', { ...BEFORE, number: 90 }, 100, 130],
  ['the first one, partly covered, gets wider', { ...BEFORE, price: 80 }, 120, 100],
  ['one gets wider of which only the edge is seen', { ...BEFORE, sum: 90 }, 106, 106],
])('keeps what is in view where %s', (_, now, left, expected) => {
  expect(keepInView(places(BEFORE), places(now), left, 120)).toBe(expected)
})
