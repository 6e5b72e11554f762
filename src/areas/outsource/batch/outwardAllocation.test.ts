/*
 * Pins how `allocate` spreads pieces over several orders under each rule, with and without a
 * preferred order, and where the remainder of rounding goes.
 */
import { expect, it } from 'vitest'
import { allocate, RULE } from './outwardAllocation'

const { BY_WEIGHT, BY_DELIVERY, BY_CREATION } = RULE
const A = { ordersSn: 'A', issued: 30, deliveryTime: 10, createTime: 1 }
const B = { ordersSn: 'B', issued: 20, deliveryTime: 5, createTime: 3 }
const C = { ordersSn: 'C', issued: 50, deliveryTime: 5, createTime: 2 }

// Of 45 by weight with B first, B takes its 20, and the 25 left go 9 to A and 16 to C, by 30 and
// 50 sent. 110 is more than the 100 sent, so the chosen rule gives way to weight.
it.each<[number, number, string | undefined, number[]]>([
  [45, BY_WEIGHT, undefined, [14, 9, 22]],
  [65, BY_DELIVERY, undefined, [0, 15, 50]],
  [65, BY_CREATION, undefined, [30, 0, 35]],
  [45, BY_WEIGHT, 'B', [9, 20, 16]],
  [45, BY_DELIVERY, 'B', [0, 20, 25]],
  [15, BY_DELIVERY, 'B', [0, 15, 0]],
  [110, BY_CREATION, undefined, [33, 22, 55]],
  [110, BY_DELIVERY, 'B', [30, 30, 50]],
  [45.5, BY_WEIGHT, undefined, [14, 9, 22.5]],
  [0, BY_WEIGHT, 'A', [0, 0, 0]],
])('spreads %s pieces by rule %s, %s first', (number, rule, preferred, expected) => {
  expect([...allocate([A, B, C], number, rule, preferred).values()]).toEqual(expected)
})

it('leaves what rounding cannot place to the preferred order, else to the last', () => {
  const equal = ['D', 'E', 'F', 'G'].map((ordersSn, index) => ({
    ordersSn,
    issued: index ? 10 : 5,
    createTime: index,
  }))
  // D takes its 5, the others get 3 each of the 10 left, and the odd piece goes back to D.
  expect([...allocate(equal, 15, BY_WEIGHT, 'D').values()]).toEqual([6, 3, 3, 3])
  expect([...allocate(equal.slice(1), 10, BY_WEIGHT).values()]).toEqual([3, 3, 4])
  // The quotient is a little less than a fourteenth.
  const uneven = [
    { ordersSn: 'H', issued: 1, createTime: 1 },
    { ordersSn: 'I', issued: 13, createTime: 2 },
  ]
  expect([...allocate(uneven, 21, BY_WEIGHT).values()]).toEqual([1, 20])
})
