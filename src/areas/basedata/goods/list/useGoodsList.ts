/*
 * Holds the conditions of a goods list and turns them into requests for the loader the caller
 * passes in. A change to any condition reloads the paged list, and `refresh` sends the same
 * conditions plus an id to renew a single row.
 */
import { ref, shallowRef, watch } from 'vue'
import type { PagedList, Paging } from '@/api/reply'
import { filterValues } from '@/kit/filter/filterValues'
import { usePagedList } from '@/kit/list/usePagedList'
import type { SortColumn, SortRecord } from '@/kit/widgets/sort'
import type { GoodsFilterQuery } from '../filter/goodsFilter'
import type { CountedGoods, GoodsQuery } from '../goods.api'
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
export function useGoodsList(load: LoadGoods, storehouseId: () => number = () => 0) {
  const searchKey = ref('')
  const method = useGoodsSearchMethod()
  const sort = ref<SortRecord>()
  const filter = shallowRef<Partial<GoodsFilterQuery>>({ isOnSale: 1 })

  function ask(page: number, one?: { id: number }) {
    const { isOnSale, showZero } = filter.value
    const { sidx = '', sord = 'DESC' } = sort.value ?? {}
    // Later keys win: the two flags are set again after the filtered values, and `one` comes last,
    // so that its id narrows the same conditions.
    const body: GoodsQuery = {
      ...filterValues({ ...filter.value, searchKey: searchKey.value, storehouseId: storehouseId() }),
      // Here 0 is a condition.
      isOnSale,
      showZero,
      searchKeyScopes: method.value.val === 'goodsSn' ? ['goodsSn'] : undefined,
      sortOrderDTO: { field: sidx, order: sord },
      ...one,
    }
    // The sorting travels twice, in the body and in the query. Without one the body gets an empty
    // field and `DESC`, the query nothing.
    return load({ body, query: { page, limit: 18, ...sort.value }, hideLoading: true })
  }

  const list = usePagedList<CountedGoods>(page => ask(page))
  // Neither `filter` nor `sort` is watched deeply, so replace the object as a whole; changing a
  // key inside reloads nothing.
  watch([searchKey, method, sort, filter, storehouseId], () => list.reload())

  return {
    searchKey,
    method,
    sort,
    filter,
    list,
    /** Fetches one row anew; it goes when it no longer fits the conditions. */
    async refresh(id: number) {
      const { data } = await ask(1, { id })
      list.replaceRow(
        id,
        data.list.find(row => row.id === id),
      )
    },
  }
}
