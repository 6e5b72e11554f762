/*
 * Connects the shared stock-check calls to finished goods and adds those that need SKU and style
 * data. The lines and sums shown come from the helpers that serveStockChecks returns, while
 * entered counts are kept per check id and SKU. SKUs without a count are found separately,
 * filtered by style, bar code and stored quantity.
 */
import {
  deleteGoodsCounts,
  getGoodsCheckLines,
  getUncountedGoods,
  getUncountedGoodsNumber,
  goodsCheckCalls,
  saveGoodsCounts,
} from '@/areas/finished/check/goodsChecks.api'
import { page } from '../collection'
import { found } from '../goods/matching'
import { skuRow } from '../goods/rows'
import { goodsChecks, goodsCounts } from '../goods/stockChecks'
import { skus, styles } from '../goods/styles'
import { serve } from '../serve'
import { serveStockChecks } from '../warehouses/serveStockChecks'
import { costOf, goodsFacts, maySeeCost, styleNames } from '../goods/facts'

const { linesOf, sumsOf } = serveStockChecks({
  calls: goodsCheckCalls,
  checks: goodsChecks,
  counts: goodsCounts,
  rights: {
    submit: 'goodsStoreOrderSubmit',
    deleteDraft: 'goodsStoreOrderDeleteDraft',
    revoke: 'goodsStoreOrderDestroy',
  },
  costOf,
  namesOf: styleNames,
})

serve(getGoodsCheckLines, ({ body, query, session }) => {
  const lines = linesOf(goodsChecks.bySn(body.ordersSn))
  // Sums are taken before paging, so they cover the whole check and not just the page shown.
  const sums = sumsOf(lines)
  const { list, pager } = page(lines, query)
  const sees = maySeeCost(session)
  return {
    list: list.map(line => ({
      ...goodsFacts(line.skuId),
      ...line,
      profitAmount: sees ? line.profitAmount : undefined,
      costPrice: sees ? costOf(line.skuId) : undefined,
    })),
    pager,
    extra: { ...sums, sumProfitAmount: sees ? sums.sumProfitAmount : undefined },
  }
})

serve(saveGoodsCounts, ({ body: { order, orderGoodsList } }) => {
  // Counts are keyed by the id that open returns, not by the ordersSn in the request.
  const { id } = goodsChecks.open(order.ordersSn, order.storehouseId)
  for (const { skuId, number } of orderGoodsList) goodsCounts.keep(id, skus.get(skuId).id, number)
})
serve(deleteGoodsCounts, ({ body }) => {
  for (const { ordersSn, skuId } of body) goodsCounts.drop(goodsChecks.open(ordersSn).id, skuId)
})

serve(getUncountedGoodsNumber, ({ body }) => goodsChecks.uncounted(body.ordersSn).length)
serve(getUncountedGoods, ({ body, query }) => {
  // An omitted bound is switched off, whereas 0 is a real one: low 0 and top 5 keep stored numbers
  // from 0 to 5, both ends included.
  const { ordersSn, storehouseId, storedNumberLow = '', storedNumberTop = '', ...wanted } = body
  // Sorting is dropped because the result is used just as a set of style ids.
  const matching = new Set(found({ ...wanted, sortOrderDTO: undefined }).map(({ id }) => id))
  const rows = goodsChecks
    .uncounted(ordersSn, storehouseId)
    .filter(({ skuId }) => {
      // A whole style may match, or a single SKU by its exact bar code. The Boolean test keeps a
      // SKU without a bar code from matching a search without a key.
      const { goodsId, skuBarCode } = skus.get(skuId)
      return matching.has(goodsId) || (Boolean(skuBarCode) && skuBarCode === wanted.searchKey)
    })
    .filter(
      ({ storedNumber }) =>
        (storedNumberLow === '' || storedNumber >= storedNumberLow) &&
        (storedNumberTop === '' || storedNumber <= storedNumberTop),
    )
    .map(({ skuId, storedNumber }) => {
      const { name: goodsName, goodsSn, updateTime } = styles.get(skus.get(skuId).goodsId)
      return { skuId, storedNumber, goodsName, goodsSn, updateTime }
    })
  const { list, pager } = page(rows, query)
  return {
    list: list.map(({ skuId }) => {
      // Full rows are built after paging, for the SKUs of this page alone.
      const sku = skus.get(skuId)
      return skuRow(sku, styles.get(sku.goodsId), storehouseId)
    }),
    pager,
  }
})
