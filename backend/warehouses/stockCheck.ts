import { accSub } from '@/common/decimals'
import type { Book } from '../books/Book'
import type { StockEntry } from '../books/books'
import { documentName } from '../books/Documents'
import { numbersOf } from '../books/lines'

export interface Count {
  skuId: number
  number: number
}

/** What the books say that the warehouse holds, by SKU. */
export const heldIn = (stock: Book<StockEntry>, storehouseId: number) =>
  numbersOf(stock.rows({ storehouseId }))

/** Posts a stock check: from then on the warehouse holds what was counted. */
export function postCounts(
  stock: Book<StockEntry>,
  sn: string,
  storehouseId: number,
  counts: readonly Count[],
) {
  const held = heldIn(stock, storehouseId)
  const businessItemName = documentName(sn)
  for (const { skuId, number } of counts) {
    const difference = accSub(number, held.of(skuId))
    if (!difference) continue
    stock.add({ sn, storehouseId, skuId, number: difference, businessSn: sn, businessItemName })
  }
}
