/*
 * Fits finished goods into the stock check that all kinds share: GOODS_CHECKS supplies the
 * wording, rights, calls and filter, and translates between the neutral item lines of that check
 * and the goods fields of the backend. Lines come in through getLines, getUncounted or countedSku
 * with goodsId as itemId, and save and remove turn them back. Nothing is kept here between calls;
 * the document is handed in each time.
 */
import {
  GOODS_FILTER,
  GOODS_SORTS,
  goodsFilterQuery,
  queryGoodsListForStoreOrder,
  SearchConfig,
  type GoodsFilter,
  type GoodsSku,
} from '@/areas/goods'
import type { CheckKind, StoredSku } from '@/areas/warehouse-docs'
import { numberToCurrency } from '@/common/numberText'
import { rolePermission } from '@/common/permissions'
import { filterValues } from '@/kit/filter/filterValues'
import { goodsStockIn } from '../lines/goodsStockIn'
import {
  deleteGoodsCounts,
  getGoodsCheckLines,
  getUncountedGoods,
  getUncountedGoodsNumber,
  goodsCheckCalls,
  saveGoodsCounts,
} from './goodsChecks.api'

/**
 * A missing part leaves its side empty: a colour without a size ends in the dash.
 */
const specOf = ({ colorName = '', sizeName = '' }: { colorName?: string; sizeName?: string }) =>
  `${colorName}-${sizeName}`

/**
 * Turns a SKU from a goods list into a line to count. Its present stock becomes beforeNumber, the
 * figure the count is compared with, and 0 where the list gives none.
 */
export const countedSku = (sku: GoodsSku): StoredSku => ({
  itemId: sku.goodsId,
  skuId: sku.id,
  name: sku.goodsName ?? '',
  sn: sku.goodsSn,
  picture: sku.goodsImgUrl,
  spec: specOf(sku),
  beforeNumber: sku.storedNumber ?? 0,
  costPrice: sku.costPrice,
})

/** Lists of SKUs call the style's name otherwise. */
const sorts = GOODS_SORTS.map(sort => (sort.key === 'name' ? { ...sort, key: 'goodsName' } : sort))
/**
 * Spread into calls that run while the user goes on counting; saveGoodsCounts has the same built
 * in.
 */
const quiet = { hideLoading: true }

/** Of finished goods. */
export const GOODS_CHECKS: CheckKind<GoodsFilter> = {
  noun: '商品',
  route: 'AddFinishCheckedOrder',
  list: 'finishCheck',
  rights: {
    draft: 'goodsStoreOrderDraft',
    submit: 'goodsStoreOrderSubmit',
    deleteDraft: 'goodsStoreOrderDeleteDraft',
    revoke: 'goodsStoreOrderDestroy',
    view: 'goodsStoreOrderGet',
    cost: 'goodsCostPriceGet',
    edit: rolePermission.goodsStoreOrderEdit,
  },
  calls: goodsCheckCalls,
  noCount: '请输入盘点数',
  places: 0,
  hasCosts: true,
  money: numberToCurrency,

  async getLines(ordersSn, query) {
    const { data } = await getGoodsCheckLines({ body: { ordersSn }, query })
    const list = data.list.map(line => ({
      itemId: line.goodsId,
      skuId: line.skuId,
      name: line.goodsName ?? '',
      sn: line.goodsSn,
      picture: line.goodsImgUrl,
      spec: specOf(line),
      beforeNumber: line.beforeNumber,
      costPrice: line.costPrice,
      number: line.number,
      profitNumber: line.profitNumber,
      profitAmount: line.profitAmount,
    }))
    // Only the list is replaced, so the pager and the sums of the reply reach the caller as they
    // came.
    return { data: { ...data, list } }
  },
  save({ ordersSn, storehouseId, affiliationId }, lines) {
    // Names and costs are dropped; beforeNumber goes along, so the books' figure is saved with the
    // count.
    const orderGoodsList = lines.map(({ itemId: goodsId, skuId, beforeNumber, number }) => ({
      goodsId,
      skuId,
      beforeNumber,
      number,
    }))
    return saveGoodsCounts({ body: { order: { ordersSn, storehouseId }, affiliationId, orderGoodsList } })
  },
  remove: ({ ordersSn, affiliationId }, lines) =>
    deleteGoodsCounts({
      body: lines.map(({ itemId: goodsId, skuId }) => ({ ordersSn, affiliationId, goodsId, skuId })),
      ...quiet,
    }),
  discard: goodsCheckCalls.discard,
  // Asks by document and affiliation alone, whereas getUncountedNumberIn also names the warehouse.
  getUncountedNumber: ({ ordersSn, affiliationId }) =>
    getUncountedGoodsNumber({ body: { ordersSn, affiliationId }, ...quiet }),
  async getUncountedNumberIn({ ordersSn, storehouseId, affiliationId }) {
    const body = { ordersSn, storehouseId, affiliationId }
    // Just the total matters, so a page of one row is enough: with 250 SKUs uncounted, one row is
    // fetched and totalCount gives 250.
    return (await getUncountedGoods({ body, query: { page: 1, limit: 1 }, ...quiet })).data.pager.totalCount
  },
  async countsOf({ ordersSn: storeOrdersSn, affiliationId, storehouseId }, id) {
    // This call knows the document's number as storeOrdersSn, hence the renaming.
    const body = { id, storeOrdersSn, affiliationId, storehouseId }
    const { data } = await queryGoodsListForStoreOrder({ body, query: { page: 1, limit: 1 }, ...quiet })
    // One style is asked for by id, so the first row is the answer; without a row there are no
    // counts.
    return data.list[0]?.storeOrderSkuList ?? []
  },
  stockIn: goodsStockIn,

  sorts,
  // Hands out the shared constant itself and not a copy, so a filter must be replaced and not
  // changed in place.
  noFilter: () => GOODS_FILTER,
  filter: SearchConfig,
  async getUncounted({ ordersSn, storehouseId, affiliationId }, { searchKey, query }, filter) {
    // The warn limits are set apart because this call expects them under other names; left in
    // conditions, they would be sent under the old ones.
    const { warnNumberLow, warnNumberTop, ...conditions } = goodsFilterQuery(filter)
    const { sidx, sord } = query
    // The keys after the spread win over the filter's, so isOnSale stays null whatever the filter
    // says. A lower limit of 0 is sent as 0, an empty one as undefined.
    const body = {
      ...filterValues({ ...conditions, searchKey }, ['showZero']),
      // 0 is a limit, too.
      storedNumberLow: warnNumberLow === '' ? undefined : warnNumberLow,
      storedNumberTop: warnNumberTop === '' ? undefined : warnNumberTop,
      // What is off sale may still lie there, and is counted with the rest.
      isOnSale: null,
      ordersSn,
      storehouseId,
      affiliationId,
      sortOrderDTO: { sidx, sord },
    }
    const { data } = await getUncountedGoods({ body, query, ...quiet })
    // The row's id is the SKU's own, the same value that countedSku gives as skuId.
    return { data: { ...data, list: data.list.map(sku => ({ id: sku.id, ...countedSku(sku) })) } }
  },
}
