import type { ProduceOrderHead } from '@/areas/production'
import { useUserStore } from '@/store/user'

/** By which style and number people know an order. */
export function orderNumbers({ goodsSn, produceBatchSn, ordersSn }: Partial<ProduceOrderHead> = {}) {
  const isBatch = useUserStore().hasProduceBatch && produceBatchSn
  return { 款号: goodsSn, ...(isBatch ? { 生产批次: produceBatchSn } : { 生产单号: ordersSn }) }
}
