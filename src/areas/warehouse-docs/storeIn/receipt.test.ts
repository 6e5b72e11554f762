/*
 * Checks how `pendingReceipt` cuts the rolls and weight of a whole purchase down to the part that
 * still waits.
 */
import { expect, it } from 'vitest'
import type { StoreWinDetail } from '../records/storeIn.api'
import { pendingReceipt } from './receipt'

// 50 of 100 kg wait, so 4 × 50 / 100 = 2 rolls are expected.
it('expects only those rolls of knit fabric that have not come yet', () => {
  const sku = { materialId: 1, materialSkuId: 101 }
  const waiting = { ...sku, fabricType: 1, unitName: '米', winNumber: 144, purchaseUnitWinNumber: 50 }
  const whole = { cloth: 4, paperBucket: 0.6, emptyGap: 0.4, weight: 96, meterOutput: 3, convertRate: 2.88 }
  const { lines } = pendingReceipt({
    orderMaterialList: [waiting],
    purchaseMaterialList: [{ ...sku, ...whole, purchaseUnitNumber: 100, purchaseUnitName: 'kg' }],
  } as unknown as StoreWinDetail)
  // The figures agree with each other: 50 − 2 × (0.6 + 0.4) = 48 net, and 48 × 3 = 144 metres.
  expect(lines).toMatchObject([{ horsepowerNumber: 2, weight: 48, inNumber: 144 }])
})
