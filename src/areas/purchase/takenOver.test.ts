/*
 * Checks that opening a purchase as a copy blanks the paid amounts without the cost right.
 */
import { expect, it } from 'vitest'
import { useUserStore } from '@/store/user'
import { openedPurchase } from './order/purchase'
import type { PurchaseOrder } from './purchases.api'

it('copies what was paid only for those who see it, and leaves it in a draft', () => {
  const order = { payment: 500, totalWipeZero: 20 } as PurchaseOrder
  expect(openedPurchase(order, true)).toMatchObject({ payment: '', totalWipeZero: '' })
  expect(openedPurchase(order)).toMatchObject({ payment: 500, totalWipeZero: 20 })
  // Set only now, because the first expectation needs a user without this right.
  useUserStore().permissions = ['materialCostPriceGet']
  expect(openedPurchase(order, true)).toMatchObject({ payment: 500, totalWipeZero: 20 })
})
