import { listProduceOrdersForChoose } from '@/areas/production/orders.api'
import { page } from '../collection'
import { openOrders } from '../goods/styles'
import { serve } from '../serve'

serve(listProduceOrdersForChoose, ({ body, query }) => {
  const orders = openOrders.filter(({ goodsId }) => goodsId === body.goodsId)
  return page(
    orders.map(() => ({ ordersSn: '', state: 2 })),
    query,
  )
})
