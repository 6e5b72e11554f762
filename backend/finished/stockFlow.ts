import { queryGoodsStoredRecords } from '@/areas/finished-in/stockFlow/stockFlow.api'
import { goodsStock } from '../books/books'
import { movements } from '../books/movements'
import { between, page } from '../collection'
import { skuRow } from '../goods/rows'
import { skusOf, styles } from '../goods/styles'
import { serve } from '../serve'

serve(
  queryGoodsStoredRecords,
  ({ body, query }) => {
    const { storehouseId, goodsId, skuIds, businessTimeBegin, businessTimeEnd } = body
    const style = styles.get(goodsId)
    const wanted = skusOf(goodsId).filter(({ id }) => !skuIds.length || skuIds.includes(id))
    const records = wanted.flatMap(sku => {
      const { colorName, sizeName } = skuRow(sku, style, storehouseId)
      const of = { skuId: sku.id, storehouseId }
      return movements(goodsStock, of).map(record => ({ ...record, colorName, sizeName }))
    })
    const found = records.filter(({ createTime }) =>
      between(createTime, new Date(businessTimeBegin), new Date(businessTimeEnd)),
    )
    return page(
      found.toSorted((a, b) => b.createTime - a.createTime),
      query,
    )
  },
  { right: 'goodsStoredRecordGet' },
)
