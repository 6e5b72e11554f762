/*
 * Turns search, sort, filter and warehouse into the request for one page of goods, and leaves the
 * sending to the load function it is given. Searching, paging and refreshing single rows come from
 * useSearchedList, which calls back here for each request. The search method and the warehouse are
 * kept outside that list, so they are watched separately.
 */
import { watch } from 'vue'
import type { PagedList, Paging } from '@/api/reply'
import { filterValues } from '@/kit/filter/filterValues'
import { useSearchedList } from '@/kit/list/useSearchedList'
import type { SortColumn } from '@/kit/widgets/search/sort'
import { GOODS_FILTER, goodsFilterQuery, type GoodsFilterPage } from '../filter/goodsFilter'
import type { CountedGoods, GoodsQuery } from '../goodsLists.api'
import { useGoodsSearchMethod } from './goodsSearchMethod'

export type LoadGoods = (call: {
  body: GoodsQuery
  query: Paging
  hideLoading: boolean
}) => Promise<{ data: PagedList<CountedGoods> }>

export const GOODS_SORTS: SortColumn[] = [
  { key: 'updateTime', value: '默认' },
  { key: 'name', value: '名称' },
  { key: 'goodsSn', value: '货号' },
  { key: 'storedNumber', value: '库存量' },
]

/** Goods with search, sort and filter; without another word those that are enabled. */
export function useGoodsList(
  load: LoadGoods,
  storehouseId: () => number = () => 0,
  fromPage?: GoodsFilterPage,
) {
  const method = useGoodsSearchMethod()
  const goods = useSearchedList(
    () => GOODS_FILTER,
    ({ page, sort, searchKey, id }, filter) => {
      // isOnSale is kept apart because its null has a meaning and must not be filtered out with
      // the empty values.
      const { isOnSale, ...conditions } = goodsFilterQuery(filter, fromPage)
      // For the three fields named here 0 is a value and is sent; elsewhere it means not set, so
      // warehouse 0 is left out.
      const body: GoodsQuery = {
        ...filterValues({ ...conditions, searchKey, storehouseId: storehouseId(), id }, [
          'showZero',
          'warnNumberLow',
          'warnNumberTop',
        ]),
        // Null asks for all.
        isOnSale,
        searchKeyScopes: method.value.val === 'goodsSn' ? ['goodsSn'] : undefined,
        sortOrderDTO: { field: sort.sidx, order: sort.sord || 'DESC' },
      }
      return load({ body, query: { page, limit: 18, ...sort }, hideLoading: true })
    },
    { keptAs: 'goods' },
  )
  // The getter must read reactive state for a change to be noticed; the default one returns a
  // constant 0 and never causes a reload.
  watch([method, storehouseId], () => void goods.list.reload())
  return { ...goods, method }
}
