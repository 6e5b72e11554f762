/*
 * Runs orderMaterials over four links and two ordered SKUs, then checks the totals per material
 * and the lines per SKU.
 */
import { expect, it } from 'vitest'
import { orderMaterials } from './orderMaterials'

const link = (goodsSkuId: number, materialSkuId: number, number: number, price?: number) => ({
  goodsId: 7,
  goodsSkuId,
  materialId: 8,
  materialSkuId,
  number,
  price,
  amount: price && number * price,
})

it('gives an order what its pieces take now, and what that costs', () => {
  // Material 801 adds up over both SKUs: 1.5 × 60 + 1.5 × 40 = 150, which at price 10 costs 1500.
  // SKU 99 is not in the order, so its link counts nowhere.
  const links = [link(14, 801, 1.5, 10), link(15, 801, 1.5, 10), link(14, 2901, 0.1), link(99, 801, 5, 10)]
  const { materialList, produceOrderGoodsMaterialList } = orderMaterials(links, [
    { skuId: 14, number: '60' },
    { skuId: 15, number: 40 },
  ])
  expect(materialList).toMatchObject([
    { materialSkuId: 801, supplierId: 0, number: 150, amount: 1500 },
    // Whoever does not see costs changes none.
    { materialSkuId: 2901, number: 6, amount: undefined },
  ])
  expect(
    produceOrderGoodsMaterialList.map(({ goodsSkuId, number, amount }) => [goodsSkuId, number, amount]),
  ).toEqual([
    [14, 1.5, 900],
    [15, 1.5, 600],
    [14, 0.1, undefined],
  ])
})
