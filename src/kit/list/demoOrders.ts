/*
 * Makes 4000 orders when the module loads and answers questions about them after a short wait. A
 * question is filtered first, then sorted, then cut to its page, so `pager` counts what was found
 * and not what the page shows.
 */
import { materialPickingState } from '@/common/states/documentStates'
import type { ListQuestion } from './useSearchedList'

const stores = ['面辅料仓', '裁片仓', '东莞市虎门鸿运来针织有限公司（虚拟加工厂仓库）']

/** Picking orders, newest first. */
const orders = Array.from({ length: 4000 }, (_, index) => ({
  ordersSn: `LL2603${String(4000 - index).padStart(4, '0')}`,
  storehouseName: stores[index % stores.length] ?? '',
  state: materialPickingState[index % materialPickingState.length]?.val ?? 1,
  sumPickNumber: 120 + ((index * 137) % 900),
  businessTime: Date.now() - index * 3_600_000,
}))

interface Filter {
  remark?: string
  /**
   * 0 and the empty string leave this side open; a bound that is given counts as inside the range.
   */
  begin?: number | ''
  end?: number | ''
}

/** Stands in for an endpoint. */
export async function queryPickOrders(
  question: ListQuestion<'ordersSn'>,
  { begin, end }: Filter,
  limit = 20,
) {
  // An `id` takes the place of `searchKey`, but tab and times still apply to it.
  const { page, tab, sort, searchKey = '', id } = question
  await new Promise(resolve => setTimeout(resolve, 400))
  const found = orders.filter(
    ({ ordersSn, storehouseName, state, businessTime }) =>
      (id ? ordersSn === id : (ordersSn + storehouseName).includes(searchKey)) &&
      (!tab || state === tab) &&
      (!begin || businessTime >= begin) &&
      (!end || businessTime <= end),
  )
  // `filter` has made a new array, so sorting in place leaves `orders` newest first.
  if (sort.sidx === 'sumPickNumber') found.sort((a, b) => a.sumPickNumber - b.sumPickNumber)
  if (sort.sidx === 'sumPickNumber' && sort.sord === 'desc') found.reverse()
  const pager = {
    page,
    pageNo: page,
    limit,
    pageCount: Math.ceil(found.length / limit),
    totalCount: found.length,
  }
  // Page 2 with a limit of 20 takes 20 to 39; a page past the end is empty.
  return { data: { list: found.slice(limit * (page - 1), limit * page), pager } }
}
