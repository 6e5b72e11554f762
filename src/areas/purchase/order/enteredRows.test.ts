/*
 * Follows a hidden row through the picker and back, once untouched and once with a quantity
 * entered.
 */
import { expect, it } from 'vitest'
import { pickedRow, withEntered } from './enteredRows'
import type { PurchaseRow } from './purchaseRow'

it('keeps what a filter hides, and buys as much of it as somebody enters anew', () => {
  const hidden = {
    materialId: 43,
    materialSkuId: 4301,
    waitIssueStoreIn: 2,
    conversionRate: 1,
  } as PurchaseRow
  const line = pickedRow(hidden, false)
  expect(line.number).toBe(0)
  // The quantity is still the 0 that was given, so the very same row returns with its 2.
  expect(withEntered([hidden], [line], 2)[0]).toBe(hidden)
  const [entered] = withEntered([hidden], [{ ...line, number: 2 }], 2)
  expect(entered).toMatchObject({ waitIssueStoreIn: 2, purchaseNumber: 2 })
  // Another row than the one that is hidden.
  expect(entered).not.toBe(hidden)
})
