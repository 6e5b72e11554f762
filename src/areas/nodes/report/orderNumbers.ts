import type { ProduceOrderHead } from '@/areas/production'
import { getProduceOrders } from '@/store/produceOrderSn'

/** By which style and number people know an order. */
export function orderNumbers(order?: Partial<ProduceOrderHead>) {
  const { label, value } = getProduceOrders(order)
  return { 款号: order?.goodsSn, [label]: value }
}
