/*
 * Checks the sums and the edits of an order's bill of material on one small style. Most cases
 * change the bill with a function of `orderBom.ts` and then read the table's rows, which pass
 * through `materialUsages`, `materialNeeds` and `needRows`. The edits return a new bill, so the
 * cases can share `style`.
 */
import { describe, expect, it } from 'vitest'
import type { GoodsMaterialLink } from '@/areas/goods'
import { materialNeeds, materialUsages, needRows, savedLinks } from './materialNeeds'
import { copiedValues, savedValues, withLinks, withType, withValue, type OrderBom } from './orderBom'

/**
 * The material follows from its SKU: 10 and 11 both belong to material 1, and 20 to material 2.
 * Price 6 times rate 2 gives the purchase price 12, so the defaults agree with each other.
 */
const link = (materialSkuId: number, goodsSkuId: number, number: number, more = {}): GoodsMaterialLink => ({
  goodsId: 1,
  goodsSkuId,
  materialId: Math.floor(materialSkuId / 10),
  materialSkuId,
  number,
  price: 6,
  purchasePrice: 12,
  convertRate: 2,
  ...more,
})

/** Cloth of two colours for three sizes, and tape for two parts of a piece that comes without a rate. */
const links = [
  ...[1, 2, 3].map(sku => link(10, sku, 1.5)),
  link(11, 1, 0.1),
  link(11, 2, 0.2),
  link(11, 3, 0),
  link(20, 1, 0.8, { convertRate: undefined }),
  link(20, 1, 0.2, { convertRate: undefined }),
]
const style: OrderBom = { links, values: new Map() }
const quantities = new Map([
  [1, 10],
  [2, 20],
  [3, 30],
])

/**
 * The same `values` go into both steps, since each lays them over the links by itself. Money has 2
 * decimals here.
 */
function needs({ links, values }: OrderBom) {
  const usages = materialUsages(links)
  return needRows(usages, materialNeeds(usages, quantities, values, 2), values)
}
const need = (bom: OrderBom, id = 10) => needs(bom).find(({ materialSkuId }) => materialSkuId === id)

describe('what an order needs', () => {
  // SKU 10 needs 1.5 × (10 + 20 + 30) = 90, bought as 90 / 2 = 45. SKU 11 needs 0.1 × 10 + 0.2 ×
  // 20 = 5; its zero link is no use, so the average is 0.3 / 2 = 0.15. SKU 20 has two parts on one
  // piece, which counts once: 0.8 + 0.2 = 1. Its missing rate acts as 1.
  it('adds up by material, exactly, in the order of the style', () => {
    expect(needs(style)).toMatchObject([
      { materialSkuId: 10, number: 90, avgGoodsNumber: 1.5, purchaseNumber: 45, amount: 540 },
      { materialSkuId: 11, number: 5, avgGoodsNumber: 0.15, purchaseNumber: 2.5, amount: 30 },
      { materialSkuId: 20, number: 10, avgGoodsNumber: 1, purchaseNumber: 10, amount: 60 },
    ])
  })

  it('is saved with what each SKU takes and costs', () => {
    const bom = withValue(style, link(11, 1, 0), 'price', 0.5)
    expect(need(bom, 11)).toMatchObject({ number: 5, price: 0.5, amount: 2.5 })
    // Index 4 is the link of material 11 with SKU 2: 20 pieces × 0.2 × 0.5 = 2.
    expect(savedLinks(bom, quantities)[4]).toMatchObject({ goodsSkuId: 2, number: 0.2, amount: 2 })
  })

  it('is sent without prices by who may not see them', () => {
    const bom = { links: [link(10, 1, 1.5, { price: undefined })], values: savedValues([]) }
    // The round trip through JSON drops keys that are undefined, as sending does. The first entry
    // is the need, the second the saved link.
    const sent: unknown = JSON.parse(JSON.stringify([need(bom), ...savedLinks(bom, quantities)]))
    expect(sent).toEqual([
      expect.not.objectContaining({ price: expect.anything() }),
      expect.not.objectContaining({ amount: expect.anything() }),
    ])
  })
})

// A typed price moves the purchase price and the other way round, while a new rate keeps the
// purchase price: 12 / 3 = 4. Rate 0 stays as typed but divides like 1, which leaves 12.
it.each([
  { id: 10, field: 'price', value: 5, price: 5, purchasePrice: 10, convertRate: 2 },
  { id: 10, field: 'purchasePrice', value: 5, price: 2.5, purchasePrice: 5, convertRate: 2 },
  { id: 20, field: 'purchasePrice', value: 5, price: 5, purchasePrice: 5, convertRate: undefined },
  { id: 10, field: 'convertRate', value: 3, price: 4, purchasePrice: 12, convertRate: 3 },
  { id: 10, field: 'convertRate', value: 0, price: 12, purchasePrice: 12, convertRate: 0 },
])('$field $value makes the price $price', ({ id, field, value, ...prices }) => {
  expect(need(withValue(style, link(id, 1, 0), field, value), id)).toMatchObject(prices)
})

// The rate is typed on SKU 10 and reaches SKU 11 through their common material 1; SKU 20 is of
// material 2 and stays as it was.
it('changes rate and type of one material alone, in all its SKUs', () => {
  const bom = withType(withValue(style, link(10, 1, 0), 'convertRate', 3), 1, { id: 4, name: '面料' })
  expect(needs(bom).map(({ convertRate, materialTypeId }) => [convertRate, materialTypeId])).toEqual([
    [3, 4],
    [3, 4],
    [undefined, undefined],
  ])
})

it('keeps what was typed after a look at the style, but for prices that changed there', () => {
  const typed = withValue(withValue(style, link(10, 1, 0), 'price', 9), link(10, 1, 0), 'remark', '急')
  expect(need(withLinks(typed, [...links]))).toMatchObject({ price: 9, remark: '急' })
  const dearer = links.map(one => ({ ...one, price: 7 }))
  // All three prices are dropped together. Typing 9 had made the purchase price 18, and now the
  // style's 12 shows again, though only `price` differed.
  expect(need(withLinks(typed, dearer))).toMatchObject({ price: 7, purchasePrice: 12, remark: '急' })
})

it('copies prices and types of an order onto the style of today', () => {
  const line = { supplierId: 0, materialId: 1, materialSkuId: 10, number: 90, price: 3 }
  const values = copiedValues([line], [link(11, 1, 1, { materialTypeId: 4, materialTypeName: '面料' })])
  // SKU 10 has its price from the order's line, SKU 11 its type from the order's link but its
  // price from the style. The empty object merely asks that a third row exists.
  expect(needs({ links, values })).toMatchObject([{ price: 3 }, { price: 6, materialTypeName: '面料' }, {}])
})
