import { materialRecords, materialStock } from '../books/books'
import { countsOf, type Line } from '../books/lines'
import { refuse } from '../serve'

/** Somebody else may have taken it since the screen was opened. */
export function mustBeAvailable(storehouseId: number, lines: Line[], refusal: string) {
  const available = materialRecords.available(storehouseId)
  for (const [skuId, number] of countsOf(lines)) if (number > available(skuId)) refuse(refusal)
}

/** Such documents take no more out of a warehouse than lies there, unless the company allows it. */
export function limitToStock(businessItem: number, isUnlimited = () => false) {
  materialRecords.onPost('out', businessItem, ({ storehouseId, lines }) => {
    if (isUnlimited()) return
    const isMissing = lines.some(({ skuId }) => materialStock.sum('number', { skuId, storehouseId }) < 0)
    if (isMissing) refuse('库存不足，无法出库')
  })
}
