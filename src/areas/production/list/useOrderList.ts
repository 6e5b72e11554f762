import { computed, onActivated, shallowRef } from 'vue'
import { latestOnly } from '@/common/requests/latestOnly'
import { useCounts } from '@/kit/list/useCounts'
import { useSearchedList, type ListQuestion } from '@/kit/list/useSearchedList'
import type { FilterBinding } from '@/kit/filter/filterBinding'
import {
  countProduceOrders,
  listProduceOrdersForChoose,
  queryProduceOrderList,
  type OrderListQuery,
} from '../record/orders.api'
import { noOrderFilter, orderConditions, type OrderFilter } from './orderFilter'
import { FIRST_TAB, knownTabs, loadTabs, NORMAL, shownTabs } from './orderTabs'

/** What a caller of the list may ask for: a search, a tab, and any condition. */
export type OrderSearch = Omit<OrderListQuery, 'state'> & { state?: number | string }

interface Options {
  /** Lists for pickers have an endpoint of their own. */
  choosing?: boolean
  /** Of orders whose nodes can still change. */
  isForSync?: boolean
}

/** Production orders under their tabs, each with its number. */
export function useOrderList({ choosing, isForSync }: Options = {}) {
  const query = choosing ? listProduceOrdersForChoose : queryProduceOrderList
  const tabs = shallowRef(knownTabs(isForSync))

  /** Without its numbers the list is still of use. */
  const { counts, count } = useCounts((body: OrderListQuery) =>
    countProduceOrders({ body, errorSilence: true }),
  )
  /** Only what was searched for changes the numbers, and time: not the tab, nor the sort. */
  let counted = ''
  let shown = ''
  function keepCounted({ page, tab, sort, id }: ListQuestion<'ordersSn'>, conditions: OrderListQuery) {
    const [now, view] = [JSON.stringify(conditions), JSON.stringify([tab, sort])]
    if (!id && (page > 1 || (now === counted && view !== shown))) return void (shown = view)
    counted = now
    shown = view
    count(conditions)
  }

  const searched = useSearchedList(
    noOrderFilter,
    async (question: ListQuestion<'ordersSn'>, filter) => {
      const { page, searchKey = '', tab, sort, id } = question
      const conditions = { searchKey, ...orderConditions(filter) }
      // The numbers are those of the whole search, whichever row is wanted anew.
      keepCounted(question, { ...conditions, searchKey: searched.searchKey.value })
      // A caller may want fewer of them than this tab has, such as no drafts.
      const isGiven = tab === NORMAL && conditions.stateList
      const ofTab = isGiven ? undefined : tabs.value.find(({ value }) => value === tab)?.query()
      return query({
        body: { ...conditions, isWaitIssue: undefined, isAbleIssue: undefined, ...ofTab, ordersSn: id },
        query: {
          page,
          limit: id ? 1 : 20,
          sidx: sort.sidx === 'contractDay' ? 'contractTime' : sort.sidx,
          sord: sort.sord,
        },
        hideLoading: true,
      })
    },
    { rowKey: 'ordersSn', tab: FIRST_TAB, sort: { sidx: 'stateSort', sord: 'asc' } },
  )
  const { searchKey, tab, filter, panel } = searched

  let wasAsked = false
  /** Begins with what a caller asks for. */
  function search({ searchKey: text = '', state, ...given }: OrderSearch = {}) {
    searchKey.value = text
    const hasGiven = Object.keys(given).length > 0
    // Links bring it as text.
    const asked = tabs.value.find(({ value }) => String(value) === String(state))
    if (asked) tab.value = asked.value
    // The tab that was left open would hide orders that are asked for, and the first one those that are finished.
    else if (text || hasGiven) tab.value = NORMAL
    else if (wasAsked) tab.value = FIRST_TAB
    wasAsked = Boolean(text) || hasGiven
    filter.value = { ...noOrderFilter(), ...(hasGiven && { given }) }
  }

  const refreshTabs = latestOnly(loadTabs, loaded => {
    tabs.value = loaded
    if (!loaded.some(({ value }) => value === tab.value)) tab.value = FIRST_TAB
  })
  const renewTabs = () => void refreshTabs(isForSync).catch(() => {})
  if (choosing) renewTabs()
  else onActivated(renewTabs)

  return {
    ...searched,
    tabs: computed(() => shownTabs(tabs.value, counts.value)),
    search,
    panel: computed<FilterBinding<OrderFilter>>(() => ({
      ...panel,
      'onUpdate:modelValue': chosen => panel['onUpdate:modelValue']({ ...chosen, given: undefined }),
    })),
  }
}
