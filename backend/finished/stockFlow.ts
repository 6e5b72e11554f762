/*
 * Answers a query for the stock movements of one style: its SKUs, reduced to id, colour and size,
 * go with the request to movementsOf, which reads the finished-goods stock, and the result is
 * paged.
 */
import { queryGoodsStoredRecords } from '@/areas/finished/stockFlow/goodsStockFlow.api'
import { goodsStock } from '../books/books'
import { movementsOf } from '../books/movements'
import { page } from '../collection'
import { skuRow } from '../goods/rows'
import { skusOf, styles } from '../goods/styles'
import { serve } from '../serve'

serve(
  queryGoodsStoredRecords,
  ({ body, query }) => {
    const style = styles.get(body.goodsId)
    const skus = skusOf(body.goodsId).map(sku => {
      const { id, colorName, sizeName } = skuRow(sku, style, body.storehouseId)
      return { id, colorName, sizeName }
    })
    return page(movementsOf(goodsStock, skus, body), query)
  },
  { right: 'goodsStoredRecordGet' },
)
