/*
 * Serves the lists of styles and SKUs that pages and order forms choose from, with their stock
 * totals. The bare imports load the neighbouring modules for what they do on loading, such as
 * seeding data and registering their own requests. Style lists and totals both start from `found`,
 * so the same filter gives matching rows and sums; SKU lists apply the same conditions to each
 * SKU's style.
 */
import type { Paging } from '@/api/reply'
import { checkSkuIsUsed } from '@/areas/basedata/colorsAndSizes/colorsAndSizes.api'
import { selectGoodsSkuList, sumGoods } from '@/areas/goods/goods.api'
import {
  getGoodsForOrder,
  queryGoodsList,
  queryGoodsListForOrder,
  queryGoodsListForStoreOrder,
  type GoodsQuery,
} from '@/areas/goods/goodsLists.api'
import { accAdd, accSum } from '@/common/decimals'
import { sumOf } from '../books/lines'
import { page, search } from '../collection'
import { serve } from '../serve'
import './openingStock'
import './plans'
import './records'
import './saving'
import './attributes'
import './stored'
import { isWanted } from './conditions'
import { found, hasStock } from './matching'
import { goodsRow, skuRow } from './rows'
import { isSkuUsed } from './stock'
import { goodsCounts } from './stockChecks'
import { skus, skusOf, styles, type StoredSku } from './styles'

function matching(query: GoodsQuery, paging: Paging) {
  const { field, order } = query.sortOrderDTO ?? {}
  // Anything but "desc", in whatever case, sorts ascending, also when no order is given.
  const sord = order?.toLowerCase() === 'desc' ? 'desc' : 'asc'
  return page(found(query), { ...paging, sidx: field, sord })
}

serve(queryGoodsList, ({ body, query }) => matching(body, query))
serve(queryGoodsListForOrder, ({ body, query }) => matching(body, query))
serve(queryGoodsListForStoreOrder, ({ body, query }) => {
  const { list, ...rest } = matching(body, query)
  return {
    ...rest,
    list: list.map(goods => {
      // `body.affiliationId` selects the counts to add to each style. A style without any is
      // passed on unchanged, with neither sum nor list.
      const counts = goodsCounts.of(body.affiliationId, skusOf(goods.id))
      if (counts.length === 0) return goods
      const sum = sumOf(counts)
      return { ...goods, sumStoreOrderSkuNumber: sum, storeOrderSkuList: counts }
    }),
  }
})

/** Of all warehouses the stalls are a part. */
serve(sumGoods, ({ body }) => {
  // Works as a factor: with no warehouse chosen, 40 stored and 5 at the stalls add up to 45; with
  // one chosen, the 5 is multiplied by 0 and 40 remains.
  const stalls = body.storehouseId ? 0 : 1
  const rows = found(body)
  return {
    sumStoredNumber: accSum(
      rows.map(({ storedNumber, isStoredNumber = 0 }) => accAdd(storedNumber, stalls * isStoredNumber)),
    ),
    sumAvailableNumber: accSum(
      rows.map(({ availableNumber, isAvailableNumber = 0 }) =>
        accAdd(availableNumber, stalls * isAvailableNumber),
      ),
    ),
  }
})

serve(getGoodsForOrder, ({ body: { id, storehouseId } }) => {
  const style = styles.get(id)
  const { storedNumber, produceNumber, costPrice } = goodsRow(style, storehouseId)
  // Disabled SKUs are not offered for a new order.
  const enabled = skusOf(id).filter(({ isDisable }) => !isDisable)
  return {
    storedNumber,
    produceNumber,
    costPrice,
    goodsSkuDTOList: enabled.map(sku => skuRow(sku, style, storehouseId)),
  }
})

/** Nothing asks for all. */
const isState = ({ isDisable = 0 }: StoredSku, wanted: GoodsQuery['skuIsDisable'] = '') =>
  wanted === '' || wanted === null || isDisable === Number(wanted)

// The bar code must match exactly and narrows the SKUs first. Stock is checked only after
// `skuRow`, which supplies the stored number, and the search comes last because it needs the
// style's name and number on the row.
serve(selectGoodsSkuList, ({ body, query }) => {
  const { skuBarCode, searchKey, storehouseId, skuIsDisable } = body
  const rows = skus
    .where(skuBarCode ? { skuBarCode } : {})
    .map(sku => ({ sku, style: styles.get(sku.goodsId) }))
    .filter(({ sku, style }) => isWanted(body)(style) && isState(sku, skuIsDisable))
    .map(({ sku, style }) => skuRow(sku, style, storehouseId))
    .filter(hasStock(body))
  return page(search(rows, searchKey, 'goodsName', 'goodsSn', 'skuBarCode'), query)
})

// One used SKU is enough for true; an empty list gives false.
serve(checkSkuIsUsed, ({ body }) => ({ skuIsUsed: body.goodsSkuIds.some(isSkuUsed) }))
