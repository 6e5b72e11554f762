/*
 * Checks `bomRows` and `calcIncludingLossNumber` on small sets of lines whose sums can be done by
 * hand. The `line` helper fills in a fabric at price 10, and each test overrides only what matters
 * to it.
 */
import { expect, it } from 'vitest'
import type { BomLine } from './bomLine'
import { bomRows, calcIncludingLossNumber } from './bomRows'

/**
 * Colour 1 has no `able` and still counts as in use; only an explicit false, as in colour 3, takes
 * a colour out.
 */
const colors = [{ id: 1 }, { id: 2, able: true }, { id: 3, able: false }]
const sizes = [{ id: 4 }, { id: 5 }]

const line = (goodsColorId: number, goodsSizeId: number, more: Partial<BomLine>): BomLine => ({
  materialId: 8,
  materialSkuId: 801,
  name: '醋酸缎',
  goodsColorId,
  goodsSizeId,
  proColor: `C${goodsColorId}`,
  proSize: `S${goodsSizeId}`,
  matSpec: '默认',
  noSpec: true,
  fabricTypeName: '梭织',
  price: 10,
  ...more,
})

// The fabric takes 1.2 + 1.2 + 1.5 = 3.9 in three pieces, so 1.3 each and 13.00 at price 10. The
// empty amount adds no piece.
it('gives usage and cost of an average piece among those that use the material', () => {
  const lines = [
    line(1, 4, { number: 1.2, materialPart: '面' }),
    line(1, 5, { number: 1.2 }),
    line(2, 4, { number: 1.5, materialPart: '里' }),
    line(2, 5, { number: '' }),
    // Out of use.
    line(3, 4, { number: 9 }),
    // Two parts of the same piece.
    line(1, 4, { materialId: 19, materialSkuId: 1901, number: 1, price: 0.85, materialPart: '门襟' }),
    line(1, 4, { materialId: 19, materialSkuId: 1901, number: 2, price: 0.85, materialPart: '口袋' }),
    line(2, 5, { materialId: 20, materialSkuId: 2001, number: 0, price: 5 }),
  ]
  const { rows, average } = bomRows(lines, colors, sizes, 2)
  // The third material is used nowhere, yet keeps its row, with zeros and no colour names.
  expect(rows).toMatchObject([
    {
      avgGoodsNumber: 1.3,
      avgGoodsPrice: '￥13.00',
      goodsColorNamesStr: 'C1,C2',
      goodsSizeNamesStr: 'S4,S5',
      materialPart: '面,里',
    },
    { avgGoodsNumber: 3, avgGoodsPrice: '￥2.55', materialPart: '门襟,口袋' },
    { avgGoodsNumber: 0, avgGoodsPrice: '￥0.00', goodsColorNamesStr: '' },
  ])
  // 39 for the fabric and 2.55 for the zippers, in three pieces.
  expect(average.avgGoodsPrice).toBe('￥13.85')
})

it('adds what is lost and what shrinks', () => {
  const rates = { materialLossRate: 5, shrinkRate: 2 }
  // 1.2 × 1.05 = 1.26, and 1.26 / 0.98 = 1.2857 to four decimals.
  expect(calcIncludingLossNumber(rates, 1.2)).toBe(1.2857)
  const used = [1.2, 1.3].map((number, index) => line(1, 4 + index, { number, materialLossRate: 5 }))
  const { rows, average } = bomRows(used, colors, sizes, 2)
  // 1.26 + 1.365 = 2.625 over two pieces gives 1.3125, which costs 13.13 at price 10.
  expect(rows).toMatchObject([{ avgGoodsIncludingLossNumber: 1.3125, avgGoodsIncludingLossPrice: '￥13.13' }])
  expect(average).toEqual({ avgGoodsPrice: '￥12.50', avgGoodsIncludingLossPrice: '￥13.13' })
  // Nothing would be left of it.
  expect(calcIncludingLossNumber({ shrinkRate: 100 }, 2)).toBe(2)
})

// Without lines there are no pieces to divide by, and the cost must still be a proper amount.
it('costs nothing as long as nothing is used', () => {
  expect(bomRows([], colors, sizes, 2).average.avgGoodsPrice).toBe('￥0.00')
})
