/*
 * Checks that changes to counts made within a refused request are undone, for a record that had
 * counts before and for one that had none.
 */
import { expect, test } from 'vitest'
import { allOrNothing } from '../company'
import { StockCounts } from './StockCounts'

test('keeps what was counted, and of a refused request nothing', async () => {
  const counts = new StockCounts()
  counts.replace(1, [
    { skuId: 5, number: 2 },
    { skuId: 6, number: 0 },
  ])
  // Record 1 is changed twice, so undoing must end at the state before the first change, not at
  // the one between them.
  const refused = allOrNothing(() => {
    counts.keep(1, 5, 9)
    counts.drop(1, 6)
    counts.keep(2, 5, 1)
    throw new Error('refused')
  })
  await expect(refused).rejects.toThrow('refused')
  // SKU 6 was counted as 0 and is listed; SKU 7 was never counted and is not.
  expect(counts.of(1, [{ id: 5 }, { id: 6 }, { id: 7 }])).toEqual([
    { skuId: 5, number: 2 },
    { skuId: 6, number: 0 },
  ])
  expect(counts.of(2, [{ id: 5 }])).toEqual([])
})
