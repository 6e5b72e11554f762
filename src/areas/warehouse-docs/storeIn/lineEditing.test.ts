/*
 * Checks with worked figures how the rest of a receipt line follows what was typed. Each row lays
 * one typed figure over a line, names that field to `follow` and compares only the figures listed
 * last. The final case covers `followBoth`, where both quantities are set at once.
 */
import { expect, it } from 'vitest'
import { follow, followBoth, type ReceiptFigures } from './lineEditing'

/**
 * Four rolls at 0.5 + 0.2 take off 2.8: 100 gross leaves 97.2 net, and 97.2 × 3.13 gives 304.236
 * metres. Backwards, 300 / 3.13 = 95.8466 net, plus 2.8 is 98.6466 gross.
 */
const knit: ReceiptFigures = {
  fabricTypeName: '针织',
  unitName: '米',
  purchaseUnitName: 'KG',
  purchaseInNumber: 100,
  inNumber: '',
  conversionRate: 1,
  horsepowerNumber: 4,
  paperBucket: 0.5,
  emptyGap: 0.2,
  weight: '',
  fabricWidth: 160,
  gramWeight: 200,
  qunce: '',
  meterOutput: 3.13,
}
/**
 * Not knit by the kilogram, so only the rate converts it: 12.3456 × 2.5 = 30.864.
 */
const woven = { ...knit, fabricTypeName: '梭织', purchaseUnitName: '卷', conversionRate: 2.5 }

it.each<[string, ReceiptFigures, Partial<ReceiptFigures>, Partial<ReceiptFigures>]>([
  [
    'gross kilograms of knit',
    knit,
    { purchaseInNumber: 100 },
    { weight: 97.2, inNumber: 304.236, conversionRate: 3.0424 },
  ],
  [
    'metres of knit',
    knit,
    { inNumber: 300 },
    { purchaseInNumber: 98.6466, weight: 95.8466, conversionRate: 3.0412 },
  ],
  [
    'its width',
    { ...knit, weight: 97.2 },
    { fabricWidth: 100 },
    { meterOutput: 5, inNumber: 486, purchaseInNumber: 100 },
  ],
  ['tubes that outweigh it', knit, { horsepowerNumber: 400 }, { weight: 0, inNumber: 0, conversionRate: 0 }],
  ['metres without an output', { ...knit, meterOutput: '' }, { inNumber: 300 }, { purchaseInNumber: '' }],
  ['what is bought otherwise', woven, { purchaseInNumber: 12.3456 }, { inNumber: 30.864 }],
  ['its base quantity', { ...woven, conversionRate: 3 }, { inNumber: 10 }, { purchaseInNumber: 3.3333 }],
  [
    'a base quantity without a rate',
    { ...woven, conversionRate: 0 },
    { inNumber: 10 },
    { purchaseInNumber: 10 },
  ],
  ['a rate', woven, { conversionRate: 3 }, { inNumber: 300 }],
  ['ounces', woven, { qunce: 5.5 }, { gramWeight: 186.45, inNumber: '' }],
])('makes the other figures follow %s', (_, line, typed, followed) => {
  // A copy, because `follow` changes the line it is given and the rows share `knit` and `woven`.
  const edited = { ...line, ...typed }
  follow(edited, Object.keys(typed)[0] ?? '')
  expect(edited).toMatchObject(followed)
})

it('takes what a delivery was rounded by for no other rate', () => {
  // The second thousand of buttons that are bought by the gross.
  const buttons = { ...woven, conversionRate: 144, purchaseInNumber: 6.9445, inNumber: 1000 }
  // 1000 / 6.9445 is about 143.9988, which is 144 but for the rounding of the quantity. 980 /
  // 6.9445 is too far off for that and becomes the new rate.
  followBoth(buttons)
  expect(buttons.conversionRate).toBe(144)
  followBoth(Object.assign(buttons, { inNumber: 980 }))
  expect(buttons.conversionRate).toBe(141.1189)
})
