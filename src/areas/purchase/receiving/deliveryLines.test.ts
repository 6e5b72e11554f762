/*
 * Checks which received quantities `renewTaken` keeps, and which it works out again, when the
 * delivery has changed.
 */
import { expect, it } from 'vitest'
import { renewTaken, shownLine } from './deliveryLines'

it.each([
  ['what was counted stays', 30, { sendNumber: 80, storeWinNumber: 300 }, 30],
  ['all that was sent follows a corrected delivery', 100, { sendNumber: 80, storeWinNumber: 300 }, 80],
  ['all follows what still waits', 100, { sendNumber: 100, storeWinNumber: 60 }, 60],
  ['nothing was counted yet', '' as const, { sendNumber: 80, storeWinNumber: 300 }, ''],
])('%s', (_, nowTakeNumber, now, expected) => {
  const sku = { materialId: 1, materialSkuId: 101, materialName: '胶袋', number: 300, purchaseNumber: 300 }
  const line = shownLine({ ...sku, deliveryNumber: 0, noDeliveryNumber: 0, storeInNumber: 0, ...now })
  // Everything was min(100, 300) = 100 here, so only a typed 100 follows the new figures; 30 and
  // the empty field stay.
  const before = { ...line, sendNumber: 100, storeWinNumber: 300, nowTakeNumber, takeRemark: '少一箱' }
  expect(renewTaken([line], [before])).toMatchObject([
    { ...now, nowTakeNumber: expected, takeRemark: '少一箱' },
  ])
})
