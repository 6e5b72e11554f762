import { accSub } from '@/common/decimals'
import type { Book } from '../books/Book'
import type { StockEntry } from '../books/books'
import { documentName } from '../books/Documents'
import { Tally } from '../books/lines'

/** Posts a stock check: from then on the warehouse holds what was counted. */
export function postCounts(
  stock: Book<StockEntry>,
  sn: string,
  storehouseId: number,
  counts: { skuId: number; number: number }[],
) {
  const held = new Tally<number>()
  for (const { skuId, number } of stock.rows({ storehouseId })) held.add(skuId, number)
  const businessItemName = documentName(sn)
  for (const { skuId, number } of counts) {
    const difference = accSub(number, held.of(skuId))
    if (!difference) continue
    stock.add({ sn, storehouseId, skuId, number: difference, businessSn: sn, businessItemName })
  }
}
