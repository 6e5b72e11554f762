import { figures, materialRecords } from '../books/books'
import type { Line } from '../books/lines'
import type { Progress } from '../books/progress'

/**
 * Keeps what production orders count of documents that move their material:
 * `countForOrders(sn => orderOf(sn), ({ out, waitOut }) => ({ pickOutNumber: out, pickWoutNumber: waitOut }))`.
 * Documents of other kinds have no order there; where each line names its own, the document has ''.
 */
export function countForOrders(
  orderOf: (businessSn: string) => string | undefined,
  count: (progress: Progress) => Record<string, readonly Line[]>,
) {
  materialRecords.onChange(sn => {
    const ordersSn = orderOf(sn)
    if (ordersSn === undefined) return
    figures.revoke(sn)
    for (const [field, lines] of Object.entries(count(materialRecords.progress(sn)))) {
      for (const { skuId: materialSkuId, number, produceOrdersSn = ordersSn } of lines)
        if (number && produceOrdersSn)
          figures.add({ sn, ordersSn: produceOrdersSn, field, materialSkuId, number })
    }
  })
}
