import { getProduceOrders } from '@/store/produceOrderSn'
import { useUserStore } from '@/store/user'

interface OfOrder {
  produceOrdersSn?: string
  produceBatchSn?: string
  goodsSn?: string
}

/** The production order of a store-in: by its batch, with the style, where the company has such. */
export function madeBy(row: OfOrder) {
  const named = getProduceOrders(row, { field: 'produceOrdersSn' })
  const isBatch = useUserStore().hasProduceBatch && row.produceBatchSn
  return isBatch && row.goodsSn ? { ...named, value: `${named.value} (${row.goodsSn})` } : named
}
