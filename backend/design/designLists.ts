/*
 * Answers the requests for the page of designs, for SKUs by bar code, and for the SKUs of one
 * design to choose from. Stock numbers are worked out on each request by storedOf, which gets the
 * warehouse named in the body.
 */
import { getDesignForChoose, queryDesignPage, queryDesignSkuPage } from '@/areas/design/designs.api'
import { accSum } from '@/common/decimals'
import { designStock } from '../books/books'
import { page, search } from '../collection'
import { isWanted } from '../goods/conditions'
import { serve } from '../serve'
import { designRow, designs, designSkuRow, designSkus, skusOfDesign } from './designs'
import { storedOf, withWantedStock } from './sampleStock'

serve(queryDesignPage, ({ body, query }) => {
  // A design has no stock of its own; SKUs with 2 and 3 pieces give it 5.
  const stored = (designId: number) =>
    accSum(skusOfDesign(designId).map(({ id }) => storedOf(designStock, id, body.affectNumberStorehouseId)))
  const found = search(designs.all().filter(isWanted(body)), body.searchKey, 'name', 'designSn', 'barCode')
  const rows = found.map(design => ({ ...designRow(design), designStoredNumber: stored(design.id) }))
  // The stock condition needs the computed number, so it runs on finished rows, and before paging,
  // so that pages are cut from the rows that remain.
  return page(
    withWantedStock(rows, ({ designStoredNumber }) => designStoredNumber, body),
    query,
  )
})

serve(queryDesignSkuPage, ({ body: { skuBarCode } }) =>
  page(
    designSkus.where({ designBarCode: skuBarCode }).map(sku => {
      const { id: designId, designSn, name, imgUrl } = designs.get(sku.designId)
      return { ...designSkuRow(sku), designSkuId: sku.id, designId, designSn, name, imgUrl }
    }),
  ),
)

serve(getDesignForChoose, ({ body: { designId, affectNumberStorehouseId } }) => ({
  designSkus: skusOfDesign(designId).map(sku => ({
    ...designSkuRow(sku),
    designSkuStoredNumber: storedOf(designStock, sku.id, affectNumberStorehouseId),
  })),
}))
