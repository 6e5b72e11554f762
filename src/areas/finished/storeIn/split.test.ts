/*
 * Gives `shareOut` a total and a few orders and compares the whole list of shares, which keeps the
 * order of the lines whichever of them is filled first. Rules and chosen orders come first, then
 * orders without cut pieces, then the limit by what is still available.
 */
import { expect, it } from 'vitest'
import { SHARING, shareOut } from './split'

const { ORDERED, CUT, CONTRACT, CREATED } = SHARING

/** Orders by what they have ordered and cut; the later ones were created later, and are due earlier. */
const orders = (cut: number[], ordered = cut) =>
  cut.map((cutBedNumber, index) => ({
    ordersSn: `SC${index}`,
    ordered: ordered[index] ?? 0,
    cutBedNumber,
    available: cutBedNumber,
    contractTime: 100 - index,
    createTime: index,
  }))

it.each([
  ['by what was cut', 10, orders([30, 30, 40]), CUT, undefined, [3, 3, 4]],
  ['the rest to the last', 10, orders([10, 10, 10]), CUT, undefined, [3, 3, 4]],
  ['no more than there are', 2, orders([1, 1, 1, 1]), CUT, undefined, [1, 1, 0, 0]],
  ['by what was ordered', 9, orders([1, 1], [20, 10]), ORDERED, undefined, [6, 3]],
  ['to the first that was created', 12, orders([5, 20]), CREATED, undefined, [5, 7]],
  ['to the first that is due', 22, orders([5, 20]), CONTRACT, undefined, [2, 20]],
  ['to the chosen order', 12, orders([5, 20]), CUT, 'SC1', [0, 12]],
  ['more than was cut, to the chosen order', 25, orders([10, 10]), CONTRACT, 'SC0', [15, 10]],
  ['more than was cut, by weight', 30, orders([10, 5]), CREATED, undefined, [20, 10]],
  ['to the only order', 7, orders([5]), CUT, 'SC0', [7]],
] as const)('shares out %s', (_, total, lines, rule, first, shares) => {
  expect(shareOut(total, lines, { rule, first, isUncut: false })).toEqual(shares)
})

it('goes by what was ordered where nothing was cut', () => {
  expect(shareOut(9, orders([0, 0], [20, 10]), { rule: CUT, isUncut: true })).toEqual([6, 3])
})

// Each case starts from 45 shared by cuts of 30 and 50: 16.875 and 28.125, in whole pieces 17 and
// 28. With 30 and 20 available the second is 8 over and the first has room for 13, so they end at
// 25 and 20. With only 40 available for 45 the limit no longer applies.
it.each([
  ['what an order has stored in already', [30, 20], [25, 20]],
  ['the room that there is', [45, 0], [45, 0]],
  ['what nobody has cut', [20, 20], [17, 28]],
])('minds %s where the cut is the limit', (_, available, shares) => {
  const lines = orders([30, 50]).map((order, index) => ({ ...order, available: available[index] ?? 0 }))
  expect(shareOut(45, lines, { rule: CUT, isUncut: false, isLimited: true })).toEqual(shares)
})
