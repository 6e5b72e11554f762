/*
 * Traces edits through the figures of a line and checks what follows from each: plain goods by
 * their rate, knit fabric by its net weight. Expected numbers are worked out for two decimals of
 * money.
 */
import { expect, it } from 'vitest'
import { buy, buyAtRate, follow, type PurchaseFigures } from './purchaseFigures'

const line = (fields: Partial<PurchaseFigures> = {}): PurchaseFigures => ({
  fabricTypeName: '-',
  purchaseNumber: 0,
  waitIssueStoreIn: 0,
  purchasePrice: 6,
  price: 3,
  purchaseUnitAmount: 0,
  conversionRate: 2,
  horsepowerNumber: '',
  paperBucket: '',
  emptyGap: '',
  weight: '',
  fabricWidth: '',
  gramWeight: '',
  qunce: '',
  meterOutput: '',
  ...fields,
})

const knit = (fields: Partial<PurchaseFigures> = {}) =>
  line({
    fabricTypeName: '针织',
    purchaseUnitName: 'kg',
    materialUnit: '米',
    horsepowerNumber: 4,
    paperBucket: 1,
    emptyGap: 0.5,
    meterOutput: 3.5,
    ...fields,
  })

/**
 * Changes the row itself, so successive calls on one row build on each other; the copy returned
 * adds what follow said.
 */
function edited(row: PurchaseFigures, field: keyof PurchaseFigures, value: number) {
  const isSound = follow(Object.assign(row, { [field]: value }), field, 2)
  return { ...row, isSound }
}

it('keeps both units, both prices and the amount of a line together', () => {
  const row = line()
  buyAtRate(row, 10, 2)
  // 10 base units at 2 each make 5 to purchase, and 5 × 6 is 30.
  expect(row).toMatchObject({ purchaseNumber: 5, purchaseUnitAmount: 30 })
  expect(edited(row, 'purchasePrice', 8)).toMatchObject({ price: 4, purchaseUnitAmount: 40 })
  expect(edited(row, 'price', 3)).toMatchObject({ purchasePrice: 6, purchaseUnitAmount: 30 })
  // The purchased 5 stay: 5 × 4 is 20 base units, and 6 / 4 gives 1.5.
  expect(edited(row, 'conversionRate', 4)).toMatchObject({ waitIssueStoreIn: 20, price: 1.5 })
  expect(edited(row, 'waitIssueStoreIn', 12)).toMatchObject({ purchaseNumber: 3, purchaseUnitAmount: 18 })
  // Without a quantity there is nothing to pay; a new price holds for the one that follows.
  expect(edited(row, 'purchaseNumber', 0)).toMatchObject({ waitIssueStoreIn: 0, purchaseUnitAmount: 0 })
  // With no quantity the rate decides: 9 × 4 is 36.
  expect(edited(row, 'price', 9)).toMatchObject({ purchasePrice: 36, purchaseUnitAmount: 0 })
  expect(edited(row, 'purchaseNumber', 2)).toMatchObject({ price: 9, purchaseUnitAmount: 72 })
})

it('weighs knit fabric without its tubes', () => {
  // Four rolls lose 1 + 0.5 kg each, so 100 kg leave 94; times 3.5 that is 329 metres, or 3.29 for
  // each kilogram bought.
  const bought = { weight: 94, waitIssueStoreIn: 329, conversionRate: 3.29 }
  expect(edited(knit(), 'purchaseNumber', 100)).toMatchObject(bought)
  // The other way round, 350 / 3.5 is 100 kg net, plus 6 kg of tubes and gaps.
  const wanted = { purchaseNumber: 106, conversionRate: 3.3019, weight: 100 }
  expect(edited(knit(), 'waitIssueStoreIn', 350)).toMatchObject(wanted)
  // Ten tubes of 10 kg outweigh the 50 kg bought, so the weight stops at 0.
  const tooHeavy = knit({ horsepowerNumber: 10, paperBucket: 10, emptyGap: 0 })
  expect(edited(tooHeavy, 'purchaseNumber', 50)).toMatchObject({ weight: 0, isSound: false })

  const needed = knit({ meterOutput: 3.2, paperBucket: 0.5, emptyGap: 0.3, number: 1000, purchasePrice: 12 })
  buy(needed, 1000, 2)
  // 1000 / 3.2 is 312.5 net, and 4 × 0.8 adds 3.2.
  expect(needed).toMatchObject({ purchaseNumber: 315.7, conversionRate: 3.1676, weight: 312.5 })
  // Without a number of rolls no tubes are added, and the rate equals the metres in a kilogram.
  const withoutRolls = knit({ meterOutput: 3.2, horsepowerNumber: '', purchasePrice: 12 })
  buy(withoutRolls, 1000, 2)
  expect(withoutRolls).toMatchObject({ purchaseNumber: 312.5, conversionRate: 3.2, price: 3.75 })
})

it('works out what a fabric measures', () => {
  // Nothing is bought here, yet the metres are worked out, as that happens before the quantity is
  // looked at.
  expect(edited(knit({ fabricWidth: 150 }), 'gramWeight', 200).meterOutput).toBe(3.33)
  expect(edited(line({ fabricTypeName: '梭织' }), 'qunce', 6).gramWeight).toBe(203.4)
})
