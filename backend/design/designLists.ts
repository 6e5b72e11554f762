import {
  getDesignForChoose,
  queryDesignPage,
  queryDesignSkuPage,
  type SampleQuery,
} from '@/areas/design/designs.api'
import { accSum } from '@/common/decimals'
import type { Book } from '../books/Book'
import { designStock, type StockEntry } from '../books/books'
import { page, search } from '../collection'
import { hasWantedStock, isWanted } from '../goods/conditions'
import { serve } from '../serve'
import { designRow, designs, designSkuRow, designSkus, skusOfDesign } from './designs'

/** What there is of a SKU in a warehouse, or in all with the id 0. */
export const storedOf = (stock: Book<StockEntry>, skuId: number, storehouseId = 0) =>
  stock.sum('number', storehouseId ? { skuId, storehouseId } : { skuId })

/** Of the samples that the query asks for, those with as much stock as it wants. */
export const withWantedStock = <Row>(
  rows: Row[],
  numberOf: (row: Row) => number | undefined,
  { showZero, minStoredNumber, maxStoredNumber }: SampleQuery,
) => {
  const isEnough = hasWantedStock(showZero, minStoredNumber, maxStoredNumber)
  return rows.filter(row => isEnough(numberOf(row)))
}

serve(queryDesignPage, ({ body, query }) => {
  const stored = (designId: number) =>
    accSum(skusOfDesign(designId).map(({ id }) => storedOf(designStock, id, body.affectNumberStorehouseId)))
  const found = search(designs.all().filter(isWanted(body)), body.searchKey, 'name', 'designSn', 'barCode')
  const rows = found.map(design => ({ ...designRow(design), designStoredNumber: stored(design.id) }))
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
