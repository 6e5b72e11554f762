/*
 * Serves where the SKUs of one style lie: one row for each SKU in each warehouse in use, and a
 * separate list for the stalls.
 */
import { getStoredProduceInfo } from '@/areas/goods/detail/goodsStock.api'
import { goodsRecords, goodsStock } from '../books/books'
import { serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { productionOf } from './production'
import { skuLines } from './records'
import { availableIn, stockOf } from './stock'

serve(getStoredProduceInfo, ({ query }) => {
  const goodsId = Number(query.goodsId)
  const skus = skuLines(goodsId)
  const storehouseList = storehouses.where({ type: 1 })
  const expecting = new Set(goodsRecords.list('in').pending.map(({ storehouseId }) => storehouseId))
  // In use means holding stock of any style or awaiting a delivery, so a warehouse can appear with
  // zeros for this style.
  const used = storehouseList.filter(
    ({ id: storehouseId }) => expecting.has(storehouseId) || goodsStock.rows({ storehouseId }).length > 0,
  )
  return {
    ...productionOf(goodsId),
    storehouseList,
    goodsSkuList: skus,
    goodsStoredList: used.flatMap(({ id: storehouseId }) => {
      // Asked once per warehouse, then applied to each SKU.
      const available = availableIn(storehouseId)
      return skus.map(({ id: skuId }) => ({
        skuId,
        storehouseId,
        number: goodsStock.sum('number', { skuId, storehouseId }),
        availableNumber: available(skuId),
      }))
    }),
    goodsSkuIsStoredList: skus.map(({ id: skuId }) => {
      // For the stalls, what is available equals what is there.
      const number = stockOf(skuId, -1)
      return { skuId, number, availableNumber: number }
    }),
  }
})
