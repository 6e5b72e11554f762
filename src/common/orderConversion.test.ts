/*
 * Checks the way from several orders' lines to new orders. Lines are merged by SKU for entry, the
 * entered pieces are spread back over the lines that asked, and the result is grouped by style and
 * order. The sum of the pieces has to survive each step.
 */
import { describe, expect, it } from 'vitest'
import { groupLines, linesBySource, mergeLines, spreadLines } from './orderConversion'

/** Two requests for one shirt, the second also for trousers. */
const line = (ordersSn: string, skuId: number, requestNumber: number, more: object = {}) => ({
  ordersSn,
  goodsId: 1,
  skuId,
  colorId: skuId,
  number: requestNumber,
  requestNumber,
  ...more,
})

describe('several orders for one style', () => {
  const lines = [
    line('A', 12, 10),
    line('A', 11, 5),
    line('B', 12, 30),
    line('B', 90, 7, { goodsId: 9 }),
    line('B', 10, 0),
  ]

  // Orders A and B share style 1, so its lines are sorted by colour; SKU 12 adds up to 10 + 30 =
  // 40.
  it('become one line a SKU, colour by colour within the style', () => {
    const shown = mergeLines(lines).map(({ skuId, requestNumber }) => [skuId, requestNumber])
    expect(shown).toEqual([
      [10, 0],
      [11, 5],
      [12, 40],
      [90, 7],
    ])
  })

  // For SKU 12, 20 pieces replace 40: A gets 20 * 10 / 40 = 5 and B gets 15. The other SKUs are
  // unchanged and keep their numbers.
  it('each make their part of what is entered, and one order a style', () => {
    const merged = mergeLines(lines).map(row => (row.skuId === 12 ? { ...row, number: 20 } : row))
    const groups = groupLines(spreadLines(lines, merged))
    expect(groups.map(own => own.map(({ ordersSn, number }) => `${ordersSn} ${number}`))).toEqual([
      ['A 5', 'A 5'],
      ['B 15', 'B 0'],
      ['B 7'],
    ])
  })
})

// The last request takes the rest: 10 over three equal requests is 3.33 each, rounded to 3 and 3,
// which leaves 4. In the first row 10 is already the sum, so nothing is spread.
it.each([
  { number: 10, asked: [3, 3, 4], parts: [3, 3, 4] },
  { number: 10, asked: [1, 1, 1], parts: [3, 3, 4] },
  { number: 7, asked: [1, 1, 1], parts: [2, 2, 3] },
  { number: 1, asked: [1, 1], parts: [1, 0] },
  // Rounded up, the first two have it all.
  { number: 2, asked: [1, 1, 1, 1], parts: [1, 1, 0, 0] },
  // Nobody has asked, but somebody wants them made.
  { number: 6, asked: [0, 0], parts: [0, 6] },
])('$number pieces for requests of $asked are $parts', ({ number, asked, parts }) => {
  const lines = asked.map((requestNumber, order) => line(`R${order}`, 1, requestNumber))
  const [merged] = mergeLines(lines)
  if (!merged) throw new Error('Nothing was merged')
  expect(spreadLines(lines, [{ ...merged, number }]).map(own => own.number)).toEqual(parts)
})

it('loses no piece that was entered for what nobody has asked for', () => {
  const entered = (goodsId: number, skuId: number, number: number) => ({ goodsId, skuId, number })
  const made = (lines: ReturnType<typeof entered>[]) =>
    linesBySource([line('A', 1, 10), line('B', 1, 30)], lines).map(own =>
      own.map(({ ordersSn, skuId, number }) => [ordersSn, skuId, number]),
    )
  // SKU 2 was asked for by nobody and goes to B, the last source of style 1.
  expect(made([entered(1, 1, 20), entered(1, 2, 6)])).toEqual([
    [['A', 1, 5]],
    [
      ['B', 1, 15],
      ['B', 2, 6],
    ],
  ])
  // Another style was chosen instead.
  expect(made([entered(9, 90, 8)])).toEqual([[['A', 1, 0]], [['B', 1, 0]], [['', 90, 8]]])
})
