/*
 * Checks how a saved line, its SKU and its production order are merged into one row.
 */
import { expect, it } from 'vitest'
import type { PurchaseLine, PurchaseOrder } from '../purchases.api'
import { savedRows } from './purchase'

it('keeps what was typed of the rolls that are bought, whatever is usual of the SKU', () => {
  const usual = { colorName: '黑色', emptyGap: 0.4, fabricWidth: 185 }
  // Gap and width differ from those of the SKU, so the result shows which side wins; the colour
  // stands only in the SKU.
  const line = {
    materialId: 7,
    emptyGap: 0.9,
    fabricWidth: 180,
    materialSkuDTO: usual,
  } as Partial<PurchaseLine>
  // The type is found through material 7, which the line and the production order share.
  const order = {
    materialPurchaseDetailDTOList: [line],
    materialPurchaseProduceRelationDTOList: [
      { produceOrdersSn: 'SC1', goodsMaterialDTOList: [{ materialId: 7, materialTypeName: '面料' }] },
    ],
  } as PurchaseOrder
  expect(savedRows(order)).toMatchObject([
    { colorName: '黑色', emptyGap: 0.9, fabricWidth: 180, materialTypeName: '面料' },
  ])
})
