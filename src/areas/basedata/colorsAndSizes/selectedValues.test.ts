/*
 * Checks how `createList` gathers SKUs into one row for each colour, in the order in which the
 * colours first appear.
 */
import { expect, it } from 'vitest'
import { createList } from './selectedValues'

it('reads the colours of a style off its SKUs: enabled as long as one of them is', () => {
  const skus = [
    { id: 1, colorId: 20, colorName: '黑色', designSkuColorName: '曜石黑', sizeId: 1, isDisable: 1 },
    { id: 2, colorId: 10, colorName: '米白', sizeId: 1, isDisable: 1 },
    { id: 3, colorId: 20, colorName: '黑色', sizeId: 2, isDisable: 0 },
  ]
  // Colour 20 is disabled in SKU 1 but not in SKU 3, so it stays able; colour 10 has only a
  // disabled one.
  expect(createList('color', skus)).toEqual([
    { id: 20, originId: 20, name: '黑色', able: true, skuIds: [1, 3] },
    { id: 10, originId: 10, name: '米白', able: false, skuIds: [2] },
  ])
  expect(createList('color', skus, true)[0]?.name).toBe('曜石黑')
})
