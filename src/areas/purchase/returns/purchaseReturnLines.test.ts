/*
 * Checks how a return line keeps pieces, packs and both prices in step, first for lines taken from
 * a purchase, then for lines that are picked or scanned. The fixtures are shared: one SKU with 2
 * pieces to the pack, and one purchase that has come only in part.
 */
import { expect, it } from 'vitest'
import type { NewMaterialLine } from '@/areas/material'
import type { PurchaseOrder } from '../purchases.api'
import { addedLine, amountOf, boughtLines, follow, lineBody, type ReturnLine } from './purchaseReturnLines'
import { entryLines, pickedLine, pickedLines, withOneMore } from './returnEntry'

/**
 * A pack costs 9 and not twice 5, which shows whether its own price was used or one worked out
 * from the piece.
 */
const sku = {
  id: 11,
  materialId: 1,
  price: 5,
  materialSkuUnitConvertList: [
    { purchaseUnitId: 3, purchaseUnitName: '包', convertRate: 2, purchasePrice: 9 },
  ],
} as NewMaterialLine['sku']
const added = (number: number): NewMaterialLine => ({
  materialId: 1,
  materialSkuId: 11,
  number,
  price: 5,
  sku,
})

/** Ordered 100 in 50 packs, of which 10 have come in 5. */
const purchase = {
  materialPurchaseDetailDTOList: [
    {
      materialId: 1,
      materialSkuId: 11,
      materialName: '树脂钮',
      purchaseNumber: 100,
      purchaseUnitNumber: 50,
      storeInNumber: 10,
      purchaseStoreInNumber: 5,
      purchasePrice: 8,
      originalPrice: 4,
      convertRate: 2,
    },
  ],
} as PurchaseOrder

it('sends back no more of a purchase than has come', () => {
  expect(boughtLines(purchase)[0]).toMatchObject({
    purchaseRefundNumber: 5,
    quantity: 10,
    price: 8,
    instore: 10,
  })
})

it('knows weighed cloth by its SKU, and gives it back at the rate at which it came', () => {
  const [line] = purchase.materialPurchaseDetailDTOList
  const materialSkuDTO = { materialName: '汗布', fabricType: 1, colorName: '黑色' }
  const cloth = { ...line, purchaseUnitName: 'kg', baseUnitName: '米', convertRate: 3, storeInNumber: 14 }
  const lines = [{ ...cloth, materialName: undefined, materialSkuDTO }]
  const [back] = boughtLines({ materialPurchaseDetailDTOList: lines } as unknown as PurchaseOrder)
  // 14 metres came in 5 kg, so the rate is 14 / 5 = 2.8 and not the 3 of the order, and a metre
  // costs 8 / 2.8 = 2.86.
  expect(back).toMatchObject({
    material: '汗布',
    materialColor: '黑色',
    fabricTypeName: '针织',
    convertRate: 2.8,
    price: 8,
    basePrice: 2.86,
  })
})

it('takes what deliveries were rounded by for no other rate', () => {
  const [line] = purchase.materialPurchaseDetailDTOList
  // Twice 100 pieces, of 144 to the gross.
  const come = { storeInNumber: 200, purchaseStoreInNumber: 1.3888, convertRate: 144 }
  const buttons = { ...line, ...come, purchasePrice: 1.77, originalPrice: 0.0123 }
  const [back] = boughtLines({ materialPurchaseDetailDTOList: [buttons] } as PurchaseOrder)
  // 200 / 1.3888 is about 144.009, which differs from 144 only by rounding. The rate therefore
  // stays, and so does the piece price of 0.0123.
  expect(back).toMatchObject({ convertRate: 144, price: 1.77, basePrice: 0.0123 })
})

it('gives back in parts as much as has come', () => {
  const [line] = purchase.materialPurchaseDetailDTOList
  const come = { storeInNumber: 204, purchaseStoreInNumber: 70, convertRate: 2.9143 }
  const parts = [20, 50].map(purchaseRefundNumber => {
    const [cloth] = boughtLines({ materialPurchaseDetailDTOList: [{ ...line, ...come }] } as PurchaseOrder)
    const part = { ...cloth, purchaseRefundNumber } as ReturnLine
    follow(part, 'purchaseRefundNumber')
    return part.quantity
  })
  // The two parts add up to 204. At the rounded rate of 2.9143 they would be 58.286 and 145.715,
  // which is 0.001 more than has come.
  expect(parts).toEqual([58.2857, 145.7143])
})

it('sends the amount that is seen, however little a single piece costs', () => {
  const buttons = { ...addedLine(added(150)), convertRate: 100, purchaseRefundNumber: 1.5, price: 0.5 }
  follow(buttons, 'price')
  expect(buttons.basePrice).toBe(0.01)
  // A piece at 0.5 / 100 = 0.005 is rounded to 0.01, and 150 of those would make 1.5. The amount
  // has to come from the packs: 1.5 × 0.5 = 0.75.
  expect(lineBody(buttons).purchaseRefundAmount).toBe(0.75)
})

it('counts in both units, from the label that is scanned', () => {
  const [once] = withOneMore([], sku, [])
  expect(once && [once.quantity, once.purchaseRefundNumber, amountOf(once)]).toEqual([1, 0.5, 4.5])
  const [twice] = withOneMore(once ? [once] : [], sku, [])
  expect(twice && [twice.quantity, twice.purchaseRefundNumber, amountOf(twice)]).toEqual([2, 1, 9])
})

// The line starts with 6 pieces in 3 packs. A new rate keeps the packs and their price: at 4 that
// is 3 × 4 = 12 pieces of 10 / 4 = 2.5. A rate of 0 counts as 1 but stays 0 in its field.
it.each<[typed: Partial<ReturnLine>, Partial<ReturnLine>]>([
  [{ convertRate: 4 }, { quantity: 12, basePrice: 2.5, purchaseRefundNumber: 3, price: 10 }],
  [{ convertRate: 0 }, { quantity: 3, basePrice: 10, convertRate: 0 }],
  [{ price: 7 }, { basePrice: 3.5, quantity: 6 }],
  [{ basePrice: 3 }, { price: 6, quantity: 6 }],
  [{ quantity: 5 }, { purchaseRefundNumber: 2.5 }],
  [{ purchaseRefundNumber: 1.5 }, { quantity: 3 }],
])('follows %o', (typed, expected) => {
  // The typed figure is spread last so that it replaces the older one, and its key names the
  // edited field.
  const line = { ...addedLine(added(6)), price: 10, basePrice: 5, ...typed }
  follow(line, Object.keys(typed)[0] ?? '')
  expect(line).toMatchObject(expected)
})

it('keeps the terms of the purchase, and of what was entered, until somebody sets a price', () => {
  const bought = boughtLines(purchase)
  expect(pickedLine(added(4), bought)).toMatchObject({ price: 8, basePrice: 4, purchaseRefundNumber: 2 })
  // A newPrice is that of a piece and overrides the purchase: 3 × 2 = 6 for the pack, with or
  // without bought lines.
  const repriced = { ...added(4), price: 3, newPrice: 3 }
  expect(pickedLine(repriced, bought)).toMatchObject({ price: 6, basePrice: 3, purchaseRefundNumber: 2 })
  expect(pickedLine(repriced, [])).toMatchObject({ price: 6, basePrice: 3, purchaseRefundNumber: 2 })
  expect(withOneMore([], sku, bought)).toMatchObject([{ price: 8, basePrice: 4, quantity: 1 }])
  const [all] = entryLines(bought)
  // The pick of 0 pieces adds no line, and 6 instead of 10 pieces changes neither the prices nor
  // instore.
  expect(all && pickedLines([{ ...all, number: 6 }, added(0)], bought)).toMatchObject([
    { price: 8, basePrice: 4, quantity: 6, purchaseRefundNumber: 3, instore: 10 },
  ])
})
