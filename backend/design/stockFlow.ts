/*
 * Lists the stock movements of one design: its SKUs are reduced to id, color and size name, which
 * movementsOf combines with the design stock and the filters of the request.
 */
import { queryDesignStoredRecords } from '@/areas/design/samples/designStockFlow.api'
import { designStock } from '../books/books'
import { movementsOf } from '../books/movements'
import { page } from '../collection'
import { serve } from '../serve'
import { designSkuRow, skusOfDesign } from './designs'

serve(queryDesignStoredRecords, ({ body, query }) => {
  const skus = skusOfDesign(body.designId).map(sku => {
    const { id, designSkuColorName: colorName, designSkuSizeName: sizeName } = designSkuRow(sku)
    return { id, colorName, sizeName }
  })
  return page(movementsOf(designStock, skus, body), query)
})
