/*
 * Feeds the production report with rows, totals, tabs and columns for the view that `report()`
 * names. The tab value holds view and figure in one, in the form `sku:3`, and `searchTypeOf` takes
 * the figure out again for the query and for `distribution`. `useSearchedList` calls the loader,
 * which picks the query of the view and starts the totals beside it. Two watchers keep tab and
 * sort fitting: a new view goes back to the summary, and a new tab, search or filter clears the
 * sort.
 */
import { computed, watch } from 'vue'
import type { PagedList, Paging } from '@/api/reply'
import { useCounts } from '@/kit/list/useCounts'
import { useSearchedList, type ListQuestion } from '@/kit/list/useSearchedList'
import { useUserStore } from '@/store/user'
import { DISTRIBUTIONS, SUMMARY } from './distribution'
import { productionReportColumns, type ReportRow, type ReportView } from './productionReportColumns'
import {
  noReportFilter,
  reportConditions,
  type ReportField,
  type ReportFilter,
} from './productionReportFilter'
import {
  queryStatisticsList,
  queryStatisticsOrdersList,
  queryStatisticsSkuList,
  queryTotalStatistics,
  type ReportQuery,
} from './productionStatistics.api'

interface Report {
  view: ReportView
  /** Of this one style. */
  goodsId?: number
}

type Query = (call: {
  body: ReportQuery
  query: Paging & { searchType: number }
  hideLoading: boolean
}) => Promise<{ data: PagedList<ReportRow> }>

const queries: Record<ReportView, Query> = {
  spu: queryStatisticsList,
  sku: queryStatisticsSkuList,
  order: queryStatisticsOrdersList,
}

/** Conditions that each view leaves out. */
const HIDDEN: Record<ReportView, ReportField[]> = {
  spu: ['cutBedTime'],
  sku: ['cutBedTime', 'goodsBlandId', 'clientId', 'departmentId', 'supplierId'],
  order: ['goodsBlandId', 'clientId', 'departmentId', 'supplierId', 'stateList'],
}

/** Rows have no id of their own. */
const identified = (row: ReportRow) => ({
  ...row,
  id: 'ordersSn' in row ? row.ordersSn : [row.goodsId, row.colorName, row.sizeName].join(),
})

const searchTypeOf = (tab: number | string) => Number(String(tab).split(':')[1])

/** The report on production, by style, SKU or order; each tab spreads another figure. */
export function useReport(report: () => Report, given?: ReportFilter) {
  const user = useUserStore()
  // A tab names its view too, so that both turn at once.
  const tabOf = (searchType: number) => `${report().view}:${searchType}`
  const tabs = computed(() =>
    [{ searchType: SUMMARY, title: '汇总' }, ...DISTRIBUTIONS].map(({ searchType, title }) => ({
      value: tabOf(searchType),
      title,
    })),
  )

  const { counts: sums, counting, count: addUp } = useCounts(queryTotalStatistics)

  const searched = useSearchedList(
    noReportFilter,
    async ({ page, searchKey, tab, sort }: ListQuestion, filter: ReportFilter) => {
      const { view, goodsId } = report()
      // A report on one style leaves out `cutBedTime` alone, whatever the view hides, and sends no
      // search key.
      const body = goodsId
        ? { ...reportConditions(filter, ['cutBedTime']), goodsId }
        : { ...reportConditions(filter, HIDDEN[view]), searchKey }
      // Totals do not depend on the page, so only the first page asks for them. They are not
      // awaited, so that the rows need not wait.
      if (page === 1 && !goodsId) addUp({ body })

      // For users with `hasProduceBatch` a sort by order number goes out as one by batch number.
      const sidx = sort.sidx === 'ordersSn' && user.hasProduceBatch ? 'produceBatchSn' : sort.sidx
      const { data } = await queries[view]({
        body,
        query: {
          page,
          limit: 20,
          searchType: searchTypeOf(tab),
          ...(view === 'order' && { sidx, sord: sort.sord }),
        },
        hideLoading: true,
      })
      return { data: { ...data, list: data.list.map(identified) } }
    },
    { tab: tabOf(SUMMARY) },
  )
  const { list, tab, sort, searchKey, filter } = searched
  // Set before the watchers below exist, so a given filter does not clear the sort.
  if (given) filter.value = given

  watch(
    () => report().view,
    () => (tab.value = tabOf(SUMMARY)),
  )
  // Runs at the very change, so that the sort is already empty for whatever Vue runs in its next
  // flush. A new view gets here too, by way of the tab.
  watch([tab, searchKey, filter], () => (sort.value = { sidx: '', sord: '' }), { flush: 'sync' })

  const distribution = computed(() =>
    DISTRIBUTIONS.find(({ searchType }) => searchType === searchTypeOf(tab.value)),
  )
  return {
    ...searched,
    tabs,
    sums,
    counting,
    distribution,
    hidden: computed(() => HIDDEN[report().view]),
    columns: computed(() => productionReportColumns(report().view, distribution.value, list.rows)),
  }
}
