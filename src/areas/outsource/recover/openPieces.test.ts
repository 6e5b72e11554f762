/*
 * Checks the sums of `openPieces` on three SKUs that were sent 5 pieces each.
 */
import { expect, it } from 'vitest'
import { openPieces } from './openPieces'

it('counts what is back of each line, spoilt or not, and never less than nothing as open', () => {
  const sku = { goodsId: 1, colorId: 1, sizeId: 1 }
  const received = [
    { skuId: 1, number: 0.1, auditState: 5 },
    { skuId: 1, number: 0.2, auditState: 1 },
    { skuId: 1, number: 4, auditState: 9 },
    { skuId: 2, number: 7, auditState: 5 },
  ]
  const sent = [1, 2, 3].map(skuId => ({ ...sku, skuId, number: 5, repairDeductNumber: skuId === 3 ? 2 : 0 }))
  // SKU 1: 5 - 0.1 = 4.9, less 0.2 waiting = 4.7; SKU 2: 5 - 7 stops at 0; SKU 3: 5 - 2 = 3.
  expect(openPieces(received, sent).map(line => [line.passed, line.openWithWaiting, line.open])).toEqual([
    [0.1, 4.9, 4.7],
    [7, 0, 0],
    [0, 3, 3],
  ])
})
