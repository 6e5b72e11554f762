/*
 * Checks which conditions goodsFilterQuery sends for which page, and which half years the year
 * picker offers.
 */
import { expect, it } from 'vitest'
import { halfYears } from './fixedChoices'
import { GOODS_FILTER, goodsFilterQuery, type GoodsFilterPage } from './goodsFilter'

// Each row holds the page, whether SKUs are listed, the fields wanted and the keys that must be
// absent.
it.each<[GoodsFilterPage | undefined, boolean, object, string[]]>([
  [
    undefined,
    false,
    { skuIsDisable: null, isOnSale: 1, showZero: 1 },
    ['planId', 'sampleSource', 'silhouette'],
  ],
  ['printBarCode', false, { skuIsDisable: null }, ['planId']],
  ['printBarCode', true, { skuIsDisable: 0 }, ['planId']],
  ['sample-clothes', false, { planId: 0, sampleSource: '', silhouette: '' }, []],
])('asks on page %s, of SKUs %s, for %o', (page, ofSkus, wanted, absent) => {
  const query = goodsFilterQuery(GOODS_FILTER, page, ofSkus)
  expect(query).toMatchObject(wanted)
  // toMatchObject passes over extra keys, so absence needs its own check.
  for (const key of absent) expect(query).not.toHaveProperty(key)
})

it('sends the second half of a year, and null for all states', () => {
  // A given year keeps the result independent of the clock.
  const year = halfYears(2025).find(({ name }) => name === '2024年下')
  const filter = { ...GOODS_FILTER, year, isOnSale: '' as const }
  expect(goodsFilterQuery(filter)).toMatchObject({ year: 2024.5, isOnSale: null })
})

it('offers the years from the one after next back', () => {
  const years = halfYears(2025).map(({ name }) => name)
  // 18 years of two halves plus the entry for all make 37, so the first half year stands at index
  // 1.
  expect([years.length, years[1], years.at(-1)]).toEqual([37, '2027年下', '2010年上'])
})
