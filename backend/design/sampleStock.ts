import type { SampleQuery } from '@/areas/design/designs.api'
import type { Book } from '../books/Book'
import type { StockEntry } from '../books/books'
import { hasWantedStock } from '../goods/conditions'

const SAMPLE_ROOM = 4

/** What there is of a SKU in a warehouse, or in all with the id 0. */
export const storedOf = (stock: Book<StockEntry>, skuId: number, storehouseId = 0) =>
  stock.sum('number', storehouseId ? { skuId, storehouseId } : { skuId })

/** Samples with as much stock as the query wants. */
export function withWantedStock<Row>(
  rows: Row[],
  numberOf: (row: Row) => number | undefined,
  { showZero, minStoredNumber, maxStoredNumber }: SampleQuery,
) {
  const isEnough = hasWantedStock(showZero, minStoredNumber, maxStoredNumber)
  return rows.filter(row => isEnough(numberOf(row)))
}

/** The sample room has counted five of each SKU. */
export function enter(stock: Book<StockEntry>, sn: string, skus: readonly { id: number }[]) {
  const checked = { sn, businessSn: sn, businessItemName: '样衣盘点', storehouseId: SAMPLE_ROOM, number: 5 }
  for (const { id: skuId } of skus) stock.add({ ...checked, skuId })
}
