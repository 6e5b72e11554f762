import { endpoint } from '@/api/endpoint'

/** What the user's last order was like. */
export interface LastOrder {
  type?: number
  storehouseId?: number
  storehouseName?: string
  materialStorehouseId?: number
  materialStorehouseName?: string
}
export const getLastProduceOrder = endpoint<LastOrder>('order/produce/getLastOrderInfo', {
  method: 'get',
  optional: true,
})

/** The kind that an order for this style has, which depends on whether it is the first; the server spells it so. */
export const getUsualOrderType = endpoint<
  { orderType?: number; oderTypeName?: string },
  void,
  { goodsId: number }
>('order/produce/isFirstProduceOrder', { optional: true })

export const suggestBatchNumber = endpoint<{ produceBatchSn?: string }, { goodsId?: number }>(
  'order/produce/generateProduceBatchSn',
  { optional: true },
)
