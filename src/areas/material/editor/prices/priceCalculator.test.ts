/*
 * Checks how an edit of one field changes the other prices, weights and rates of a material, with
 * or without SKUs. The table cases start from a shared set of figures, apply edits in order
 * through `edit`, and compare the resulting material. The last two tests call the calculator
 * directly, because they need its return value or a list of SKU rows that share one material.
 */
import { expect, it } from 'vitest'
import { newDraft, type MaterialDraft } from '../materialDraft'
import { followSkuPrice, followUp, type PricedField } from './priceCalculator'
import { skuRows } from '../skus/skuRows'

/**
 * The calculator tells units apart by name alone, so all of them can share the id 1 here.
 */
const unit = (name: string) => ({ id: 1, name })

/**
 * The figures agree with each other: 25 for the roll less 0.8 for the tube and 0.5 for the
 * shortfall leaves 23.7.
 */
const knit = {
  enableFabricType: 1,
  fabricType: 1,
  purchaseUnit: unit('kg'),
  unit: unit('米'),
  rollWeight: 25,
  emptyGap: 0.5,
  paperBucket: 0.8,
  weight: 23.7,
  meterOutput: 3.33,
} satisfies Partial<MaterialDraft>
/**
 * A rate of 95 makes each metre bought count as 0.95 metres, so 19 per metre becomes 19 / 0.95 =
 * 20. By the yard it is 0.95 × 0.9144 = 0.8687.
 */
const woven = { ...knit, fabricType: 2, purchaseUnit: unit('米'), emptyGapRate: 95 }
const yards = { ...woven, purchaseUnit: unit('码') }
const packs = { purchaseUnit: unit('包'), unit: unit('粒'), conversionRate: 100 }

/** Fields are edited one after the other, as by somebody who fills in the form. */
function edit(given: Partial<MaterialDraft>, edits: Partial<Record<PricedField, unknown>>, places = 2) {
  const material = { ...newDraft(), ...given }
  // String keys come out in the order they were written, so a case decides by its layout which
  // edit comes first.
  for (const [field, value] of Object.entries(edits)) {
    // The new value has to be in the material before `followUp` runs, which is told only the name
    // of the field.
    Object.assign(material, { [field]: value })
    followUp(material, [], field as PricedField, places)
  }
  return material
}

it.each<[string, Partial<MaterialDraft>, Parameters<typeof edit>[1], Partial<MaterialDraft>]>([
  [
    'a roll of knit fabric, figure by figure',
    { ...knit, weight: '', meterOutput: '' },
    { emptyGap: 0.5, gramWeight: 200, fabricWidth: 150, purchasePrice: 30 },
    { weight: 23.7, meterOutput: 3.33, fabricPrice: 31.6456, price: 9.5, conversionRate: 3.1579 },
  ],
  ['knit from its net price', knit, { fabricPrice: 31.6456 }, { purchasePrice: 30, price: 9.5 }],
  [
    'knit from a mistyped base price, which is no other rate',
    { ...knit, conversionRate: 2.881 },
    { price: 1.3 },
    { purchasePrice: 3.75, conversionRate: 2.881 },
  ],
  [
    'knit whose width is mended after its base price',
    { ...knit, gramWeight: 200, purchasePrice: 30, fabricPrice: 31.6456, conversionRate: 3.1579 },
    { price: 12, fabricWidth: 149 },
    { purchasePrice: 37.89, price: 11.9, conversionRate: 3.184 },
  ],
  [
    'knit that has no price yet',
    { ...knit, gramWeight: 200 },
    { fabricWidth: 150 },
    { conversionRate: 3.1568 },
  ],
  ['a roll without a tube', knit, { paperBucket: 0 }, { weight: 24.5 }],
  [
    'knit in other units',
    { ...knit, unit: unit('件') },
    { purchasePrice: 30 },
    { price: '', fabricPrice: '' },
  ],
  ['woven by the metre', woven, { purchasePrice: 19 }, { price: 20, meterPrice: 20, conversionRate: 0.95 }],
  ['woven by the yard', yards, { purchasePrice: 10 }, { price: 11.51, conversionRate: 0.8687 }],
  ['the same backwards', yards, { price: 11.51 }, { purchasePrice: 10, meterPrice: 11.51 }],
  [
    'woven that is bought by the yard after all',
    { ...woven, purchasePrice: 19.95, price: 21 },
    { purchaseUnit: unit('码') },
    { purchasePrice: 19.95, price: 22.97, conversionRate: 0.8687 },
  ],
  [
    'woven of which nobody has told the true length',
    { ...woven, emptyGapRate: '' },
    { price: 20 },
    { purchasePrice: '' },
  ],
  ['denim by its ounces', woven, { qunce: 12 }, { gramWeight: 406.8 }],
  // A pack holds a hundred, whatever the rounded price of one says.
  ['buttons by the pack', packs, { purchasePrice: 9.99 }, { price: 0.1, conversionRate: 100 }],
  ['the same backwards', packs, { price: 0.1 }, { purchasePrice: 10, conversionRate: 100 }],
])('reckons %s', (_, given, edits, expected) => {
  // Only the fields named in a case are compared; the rest of the draft may hold anything.
  expect(edit(given, edits)).toMatchObject(expected)
})

it('refuses a roll that weighs less than its tube, and changes nothing', () => {
  const material = { ...newDraft(), ...knit, purchasePrice: 30, rollWeight: 1 }
  // A copy, since `followUp` writes into the material itself. The net weight would be 1 - 0.8 -
  // 0.5 = -0.3.
  const before = { ...material }
  expect(followUp(material, [], 'rollWeight', 2)).toBe(false)
  expect(material).toEqual(before)
})

it('reckons each SKU from its own price; a shorter length converts all of them', () => {
  const skus = skuRows(
    [
      { id: 1, name: '黑色' },
      { id: 2, name: '本白' },
    ],
    [],
  )
  const material = { ...newDraft(), ...woven, enableSkuPrice: 1 }
  for (const [index, sku] of skus.entries()) {
    sku.purchasePrice = 19 * (index + 1)
    followSkuPrice(material, skus, index, 'purchasePrice', 2)
  }
  expect(skus.map(({ price }) => price)).toEqual([20, 40])
  // Half of each metre now counts, so the untouched purchase prices of 19 and 38 are divided by
  // 0.5.
  material.emptyGapRate = 50
  followUp(material, skus, 'emptyGapRate', 2)
  expect(skus.map(({ price }) => price)).toEqual([38, 76])
  expect(material.conversionRate).toBe(0.5)
})
