import { useUserStore } from './user'

interface NumberFields<Order> {
  field?: keyof Order
  batchField?: keyof Order
}

/** How a production order is named: by its batch number where the company has such, else by its order number. */
export function getProduceOrders<Order extends object>(
  order: Order | null | undefined,
  { field, batchField }: NumberFields<Order> = {},
) {
  const valueOf = (name: PropertyKey) => String(order?.[name as keyof Order] ?? '')
  const batch = useUserStore().hasProduceBatch && valueOf(batchField ?? 'produceBatchSn')
  return batch
    ? { label: '生产批次', value: batch }
    : { label: '生产单号', value: valueOf(field ?? 'ordersSn') }
}

export function getProduceOrdersSn<Order extends object>(
  order: Order | null | undefined,
  fields?: NumberFields<Order>,
) {
  return getProduceOrders(order, fields).value
}
