import { checkSkuIsUsed } from '@/areas/basedata/colorsAndSizes/colorsAndSizes.api'
import {
  getGoodsForOrder,
  queryGoodsList,
  queryGoodsListForOrder,
  queryGoodsListForStoreOrder,
  type GoodsQuery,
} from '@/areas/basedata/goods/goods.api'
import type { Paging } from '@/api/reply'
import { accSum } from '@/common/decimals'
import { page, search } from '../collection'
import { branchOf } from '../dictionaries/Dictionary'
import { serve } from '../serve'
import { categories } from './categories'
import './openingStock'
import './plans'
import './records'
import './saving'
import './attributes'
import { goodsRow, skuRow } from './rows'
import { goodsCounts } from './stockChecks'
import { isSkuUsed } from './stock'
import { skusOf, styles, type StoredStyle } from './styles'

/** Conditions that a style meets when its own field is the same. */
const EXACT = [
  'id',
  'goodsSn',
  'barCode',
  'blandId',
  'year',
  'sex',
  'seasonId',
  'rangesId',
  'designer',
  'followerId',
  'clientId',
] as const

function isWanted(query: GoodsQuery) {
  const { categoryId, isOnSale, remark = '' } = query
  const branch = categoryId ? branchOf(categories, categoryId) : []
  return (style: StoredStyle) =>
    EXACT.every(field => !query[field] || style[field] === query[field]) &&
    (!categoryId || branch.includes(style.categoryId ?? 0)) &&
    (isOnSale == null || style.isOnSale === isOnSale) &&
    (style.remark ?? '').includes(remark)
}

function matching(query: GoodsQuery, paging: Paging) {
  const { searchKey, searchKeyScopes, sortOrderDTO, storehouseId, showZero } = query
  const { warnNumberLow = '', warnNumberTop = '' } = query
  const fields = searchKeyScopes ?? (['name', 'goodsSn', 'barCode'] as const)
  const rows = search(styles.all().filter(isWanted(query)), searchKey, ...fields)
    .toSorted((a, b) => b.updateTime - a.updateTime)
    .map(style => goodsRow(style, storehouseId))
    .filter(
      ({ storedNumber = 0 }) =>
        (showZero !== 0 || storedNumber !== 0) &&
        (warnNumberLow === '' || storedNumber >= warnNumberLow) &&
        (warnNumberTop === '' || storedNumber <= warnNumberTop),
    )
  const sord = sortOrderDTO?.order.toLowerCase() === 'desc' ? 'desc' : 'asc'
  return page(rows, { ...paging, sidx: sortOrderDTO?.field, sord })
}

serve(queryGoodsList, ({ body, query }) => matching(body, query))
serve(queryGoodsListForOrder, ({ body, query }) => matching(body, query))
serve(queryGoodsListForStoreOrder, ({ body, query }) => {
  const { list, ...rest } = matching(body, query)
  return {
    ...rest,
    list: list.map(goods => {
      const counts = goodsCounts.of(body.affiliationId, skusOf(goods.id))
      if (counts.length === 0) return goods
      const sum = accSum(counts.map(({ number }) => number))
      return { ...goods, sumStoreOrderSkuNumber: sum, storeOrderSkuList: counts }
    }),
  }
})

serve(getGoodsForOrder, ({ body: { id, storehouseId } }) => {
  const style = styles.get(id)
  const { storedNumber, produceNumber, costPrice } = goodsRow(style, storehouseId)
  const enabled = skusOf(id).filter(({ isDisable }) => !isDisable)
  return {
    storedNumber,
    produceNumber,
    costPrice,
    goodsSkuDTOList: enabled.map(sku => skuRow(sku, style, storehouseId)),
  }
})

serve(checkSkuIsUsed, ({ body }) => ({ skuIsUsed: body.goodsSkuIds.some(isSkuUsed) }))
