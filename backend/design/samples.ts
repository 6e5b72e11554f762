/*
 * Serves the samples that are kept under styles: their list, SKUs by barcode, the choice for a
 * document, a single style, stock per warehouse and the sale status. Quantities are summed from
 * the entries of the sample stock on each request. A style counts as a sample as soon as one of
 * its SKUs has an entry there. The end of the module enters the opening stock that the later loans
 * draw on.
 */
import {
  changeSampleStatus,
  getSample,
  getSampleForChoose,
  listSampleStored,
  querySampleList,
  querySampleSkus,
} from '@/areas/design/samples.api'
import { accAdd, accSum } from '@/common/decimals'
import { sampleStock } from '../books/books'
import { nextSn } from '../books/Documents'
import { page, search } from '../collection'
import { isWanted } from '../goods/conditions'
import { skuLines, wholeStyle } from '../goods/records'
import { goodsRow, skuRow } from '../goods/rows'
import { skus, skusOf, styles } from '../goods/styles'
import { serve } from '../serve'
import { scene } from '../story'
import { storehouses } from '../warehouses/storehouses'
import { enter, storedOf, withWantedStock } from './sampleStock'
import { styleLendings } from './lendings'

/** Styles of which samples are kept. */
const isSample = (goodsId: number) => skusOf(goodsId).some(({ id }) => sampleStock.rows({ skuId: id }).length)

serve(querySampleList, ({ body, query }) => {
  // Any entry is enough, even if they add up to 0; whether such a style is shown is decided below
  // by the wanted stock.
  const kept = styles.all().filter(style => isSample(style.id) && isWanted(body)(style))
  // Searched before the rows are built, so stock is summed only for matching styles. Without a
  // warehouse id the sum covers all warehouses.
  const rows = search(kept, body.searchKey, 'name', 'goodsSn', 'designSn', 'barCode').map(style => ({
    ...goodsRow(style),
    storedNumber: accSum(
      skusOf(style.id).map(({ id }) => storedOf(sampleStock, id, body.affectNumberStorehouseId)),
    ),
  }))
  // The stock limits apply to the sum over a style's SKUs, and before paging, so the pages hold
  // only rows that pass.
  return page(
    withWantedStock(rows, ({ storedNumber }) => storedNumber, body),
    query,
  )
})

// The request spells the field skuBarcode, the stored SKU skuBarCode.
serve(querySampleSkus, ({ body }) =>
  page(
    skus
      .where({ skuBarCode: body.skuBarcode })
      .filter(({ goodsId }) => isSample(goodsId))
      .map(sku => {
        const { goodsSn = '', goodsName = '', ...row } = skuRow(sku, styles.get(sku.goodsId))
        return { ...row, goodsSn, goodsName }
      }),
  ),
)

serve(getSampleForChoose, ({ body: { goodsId, affectNumberStorehouseId } }) => ({
  skus: skuLines(goodsId).map(sku => ({
    ...sku,
    storedNumber: storedOf(sampleStock, sku.id, affectNumberStorehouseId),
  })),
}))

serve(getSample, ({ query, session }) => wholeStyle(Number(query.goodsId), session))
serve(listSampleStored, ({ query }) => {
  const lines = skuLines(Number(query.id))
  // Only warehouses with at least one sample entry appear. Each is paired with every SKU of the
  // style, so 2 warehouses and 4 SKUs give 8 numbers, zeros included.
  const held = storehouses.all().filter(({ id }) => sampleStock.rows({ storehouseId: id }).length)
  return {
    storehouses: held,
    skus: lines,
    storeds: held.flatMap(({ id: storehouseId }) =>
      lines.map(({ id: skuId }) => {
        const number = storedOf(sampleStock, skuId, storehouseId)
        const availableNumber = accAdd(number, styleLendings.stillLent(skuId, storehouseId))
        return { skuId, storehouseId, number, availableNumber }
      }),
    ),
  }
})
serve(changeSampleStatus, ({ body: { id, isOnSale } }) => styles.update(id, { isOnSale }).id)

/** The first styles of the company were sampled before there were designs. */
const FIRST_STYLES = [1, 2, 3, 19, 22, 24]

// Ninety days back, and so before the loans of styles 1, 2, 19 and 22 in the lending story. Each
// SKU gets five pieces in the sample room.
scene(-90, 'zhengjiahui', () => enter(sampleStock, nextSn('YPD'), FIRST_STYLES.flatMap(skusOf)), 'YPD260301')
