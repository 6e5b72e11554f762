/*
 * Runs stockRows over one small stock under different views and compares the rows as strings; the
 * merged rows then go through shownSizes and sumRow. The numbers include decimals, a pair that
 * cancels out and a warehouse outside the list.
 */
import { expect, it } from 'vitest'
import type { StoredProduceInfo } from './goodsStock.api'
import { shownSizes, stockRows, sumRow, type StockView } from './stockRows'

/**
 * The colour id is the code of the name's first character, so SKUs of one colour share a row, and
 * two names that begin alike would collapse into one.
 */
const sku = (id: number, color: string, sizeId: number, isDisable = 0) => ({
  id,
  colorId: color.charCodeAt(0),
  colorName: color,
  sizeId,
  sizeName: `S${sizeId}`,
  isDisable,
})

/** Two warehouses of the same name, one without anything; grey and size 3 are out of use. */
const info: Partial<StoredProduceInfo> = {
  storehouseList: [
    { id: 2, name: '成品仓' },
    { id: 6, name: '成品仓' },
    { id: 7, name: '空仓' },
  ],
  goodsSkuList: [sku(1, '黑', 1), sku(2, '黑', 2), sku(3, '白', 1), sku(4, '灰', 1, 1), sku(5, '黑', 3, 1)],
  goodsStoredList: [
    { skuId: 1, storehouseId: 2, number: 5 },
    { skuId: 2, storehouseId: 2, number: -5 },
    { skuId: 1, storehouseId: 6, number: 0.1 },
    { skuId: 3, storehouseId: 6, number: 0.2 },
    { skuId: 4, storehouseId: 6, number: 1 },
    { skuId: 1, storehouseId: 7, number: 0 },
    { skuId: 1, storehouseId: 99, number: 100 },
  ],
  goodsProduceList: [
    { skuId: 1, storehouseId: 2, produceInNumber: 40 },
    { skuId: 1, storehouseId: 2, produceInNumber: 2 },
  ],
  goodsSkuIsStoredList: [{ skuId: 3, number: 7, availableNumber: 6 }],
}
const view: StockView = { measure: 'number', isMerged: true, withStalls: false, hidesEmpty: true }

/**
 * A dash means that the colour has no SKU in size 2; a 0 means that it has one with nothing in
 * stock.
 */
const read = (changes: Partial<StockView>) =>
  stockRows(info, { ...view, ...changes }).map(
    ({ storehouseId, color, total, 1: first, 2: second = '-' }) =>
      `${storehouseId} ${color} ${first} ${second} = ${total}`,
  )

// Merged, black in size 1 is 5 + 0.1 + 0 = 5.1; the 100 under warehouse 99 do not count, as the
// list lacks that id. Unmerged, warehouse 2 stays although 5 and -5 cancel out, since emptiness is
// judged SKU by SKU.
it.each<[string, Partial<StockView>, string[]]>([
  ['all warehouses in one', {}, ['0 黑 5.1 -5 = 0.1', '0 白 0.2 - = 0.2', '0 灰 1 - = 1']],
  ['with the stalls', { withStalls: true }, ['0 黑 5.1 -5 = 0.1', '0 白 7.2 - = 7.2', '0 灰 1 - = 1']],
  [
    'each warehouse that has something, also when that adds up to nothing',
    { isMerged: false },
    ['2 黑 5 -5 = 0', '2 白 0 - = 0', '6 黑 0.1 0 = 0.1', '6 白 0.2 - = 0.2', '6 灰 1 - = 1'],
  ],
  [
    'what is being made, in every warehouse',
    { measure: 'produceInNumber', isMerged: false, hidesEmpty: false, withStalls: true },
    `2 黑 42 0 = 42, 2 白 0 - = 0, 6 黑 0 0 = 0, 6 白 0 - = 0,
     7 黑 0 0 = 0, 7 白 0 - = 0, -1 黑 0 0 = 0, -1 白 0 - = 0`.split(/,\s+/),
  ],
])('shows %s', (_, changes, rows) => {
  expect(read(changes)).toEqual(rows)
})

// Size 3 has just a disabled SKU without stock, hence no column. Size 1 sums to 5.1 + 0.2 + 1 =
// 6.3.
it('has columns for the sizes in use, and sums them', () => {
  const rows = stockRows(info, view)
  const sizes = shownSizes(info, rows)
  expect(sizes).toEqual([
    [1, 'S1'],
    [2, 'S2'],
  ])
  expect(sumRow(rows, [1, 2])).toEqual({ 1: 6.3, 2: -5, total: 1.3 })
})
