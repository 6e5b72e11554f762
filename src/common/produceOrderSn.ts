interface NumberOptions<Order> {
  /** Whether the company numbers its production batches. */
  hasProduceBatch: boolean
  field?: keyof Order
  batchField?: keyof Order
}

/** How a production order is named: by its batch number where there is one, else by its order number. */
export function getProduceOrders<Order extends { ordersSn?: string; produceBatchSn?: string }>(
  order: Order | null | undefined,
  { hasProduceBatch, field = 'ordersSn', batchField = 'produceBatchSn' }: NumberOptions<Order>,
) {
  const batch = hasProduceBatch && order?.[batchField]
  return batch
    ? { label: '生产批次', value: String(batch) }
    : { label: '生产单号', value: String(order?.[field] ?? '') }
}

export function getProduceOrdersSn<Order extends { ordersSn?: string; produceBatchSn?: string }>(
  order: Order | null | undefined,
  options: NumberOptions<Order>,
) {
  return getProduceOrders(order, options).value
}
