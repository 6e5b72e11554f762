import { onActivated, reactive } from 'vue'
import type { PagedList } from '@/api/reply'
import { useCounts } from '@/kit/list/useCounts'
import { useSearchedList } from '@/kit/list/useSearchedList'
import { router } from '@/navigation/router'
import { isOpened } from '@/navigation/visits'
import { reportConditions, type Period } from './purchaseReportFilter'
import { sumPurchases, type PurchaseReportPaging, type PurchaseReportQuery } from './purchaseReports.api'

type Ask<Row> = (call: {
  body: PurchaseReportQuery
  query: PurchaseReportPaging
  hideLoading: boolean
}) => Promise<{ data: PagedList<Row> }>

const LIMIT = 20

type Placed<Row> = Row & { index: number }

/** The rows and totals of a report, anew each time it is shown: `<PurchaseReport v-bind="report">`. */
export function usePurchaseReport<Row extends object, Filter extends Period>(
  noFilter: () => Filter,
  ask: Ask<Row>,
  /** The filter with which a visit opens the report; the one in force unless told otherwise. */
  opened = (filter: Filter) => filter,
) {
  const { counts: sums, counting, count: addUp } = useCounts(sumPurchases)

  const { list, filter, head, panel } = useSearchedList<Placed<Row>, Filter, unknown, 'index'>(
    noFilter,
    async ({ page, sort: { sidx, sord } }, conditions): Promise<{ data: PagedList<Placed<Row>> }> => {
      const body = reportConditions(conditions, head.filtered)
      if (page === 1) addUp({ body, hideLoading: true })
      const order = sord && ({ sidx, sord: sord === 'asc' ? 'ASC' : 'DESC' } as const)
      const { data } = await ask({ body, query: { page, limit: LIMIT, ...order }, hideLoading: true })
      // One material can stand in a purchase several times: only their place tells such rows apart.
      const rows = data.list.map((row, place) => ({ ...row, index: (page - 1) * LIMIT + place }))
      return { data: { ...data, list: rows } }
    },
    { rowKey: 'index' },
  )
  /** A new filter brings the rows by itself. */
  function turnsFilter() {
    const wanted = opened(filter.value)
    if (wanted === filter.value) return false
    filter.value = wanted
    return true
  }
  turnsFilter()
  let isNew = true
  onActivated(() => {
    if (isNew) isNew = false
    else if (!isOpened(router.currentRoute.value)) void list.refresh()
    else if (!turnsFilter()) void list.reload()
  })

  return { panel, report: reactive({ list, head, sums, counting }) }
}
