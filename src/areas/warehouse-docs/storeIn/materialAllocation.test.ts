/*
 * Checks how a received quantity is divided among the production orders that wait for it. Each row
 * gives the quantity, the takers, a rule and perhaps an order to serve first. The expected shares
 * stand in the order of the takers, not in that of serving.
 */
import { expect, it } from 'vitest'
import { ALLOCATION_RULES } from '../columns/allocationRules'
import { allocate, type Taker } from './materialAllocation'

const taker = (produceOrdersSn: string, waiting: number, more: Partial<Taker> = {}): Taker => ({
  produceOrdersSn,
  waiting,
  purchaseNumber: waiting,
  number: waiting,
  ...more,
})
/**
 * Months count from 0, so `day(4)` is the first of May and `day(5)` the first of June.
 */
const day = (month: number) => Date.UTC(2027, month)
/**
 * By contract C comes first, then D before A as the older of two with the same date, and B without
 * a date last: 80 gives 30, 30, 20 and 0.
 */
const dated = [
  taker('A', 30, { produceOrderContractTime: day(5), produceOrderCreateTime: 2 }),
  taker('B', 30, { produceOrderContractTime: 0, produceOrderCreateTime: 1 }),
  taker('C', 30, { produceOrderContractTime: day(4), produceOrderCreateTime: 3 }),
  taker('D', 30, { produceOrderContractTime: day(5), produceOrderCreateTime: 1 }),
]
/**
 * Taken by position, so these names hold only while the rules keep their order.
 */
const [byPurchase, byNeed, byContract, byCreation] = ALLOCATION_RULES

it.each([
  ['by what was bought', 100, [taker('A', 30), taker('B', 70)], byPurchase, '', [30, 70]],
  [
    'the last takes what rounding leaves',
    10,
    [1, 2, 3].map(n => taker(`${n}`, 5)),
    byPurchase,
    '',
    [3.3333, 3.3333, 3.3334],
  ],
  ['by need', 100, [taker('A', 30, { number: 3 }), taker('B', 70, { number: 1 })], byNeed, '', [75, 25]],
  ['the earliest contract first, then the older order', 80, dated, byContract, '', [20, 0, 30, 30]],
  ['the older order first', 70, dated, byCreation, '', [10, 30, 0, 30]],
  ['one served first takes the excess', 120, [taker('A', 30), taker('B', 70)], byPurchase, 'A', [50, 70]],
  [
    'one served first that does not want it',
    100,
    [taker('A', 30), taker('B', 70)],
    byPurchase,
    'X',
    [30, 70],
  ],
  ['an excess goes by purchase, whatever the rule', 240, dated, byContract, 'A', [150, 30, 30, 30]],
])('gives production orders their share: %s', (_, number, takers, rule, first, shares) => {
  // What exceeds this sum is the excess: `dated` waits for 120, so of 240 the other 120 go to A on
  // top of its 30.
  const waiting = takers.reduce((sum, taker) => sum + taker.waiting, 0)
  expect(allocate({ number, waiting }, takers, rule, first)).toEqual(shares)
})
