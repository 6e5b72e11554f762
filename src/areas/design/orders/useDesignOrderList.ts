/*
 * Loads design orders page by page under tabs, with a number for each tab. The searched list holds
 * search text, filter and chosen tab, and its loader turns them into one query body. The tabs
 * start as the built-in ones and are fetched again on activation.
 */
import { computed, onActivated, shallowRef } from 'vue'
import { listCustomFields } from '@/api/customFields.api'
import { latestOnly } from '@/common/requests/latestOnly'
import { useCounts } from '@/kit/list/useCounts'
import { useSearchedList } from '@/kit/list/useSearchedList'
import { designOrderConditions, noDesignOrderFilter } from './designOrderFilter'
import { countDesignOrders, queryDesignOrderList } from './designOrders.api'
import { DESIGN_ORDER_TABS, FIRST_TAB, shownTabs, withOwnTabs } from './designOrderTabs'

/** The design orders under their tabs, each with its number. */
export function useDesignOrderList() {
  const tabs = shallowRef(DESIGN_ORDER_TABS)
  const { counts, count } = useCounts(countDesignOrders)

  const searched = useSearchedList(
    noDesignOrderFilter,
    ({ page, searchKey, tab, id }, filter) => {
      const ofTab = tabs.value.find(({ value }) => value === tab)?.query
      // The tab's conditions come last, so they win where the filter sets the same key.
      const body = { searchKey: id ?? searchKey, ...designOrderConditions(filter), ...ofTab }
      // Later pages leave the numbers alone. They go by the typed text, even where an `id` narrows
      // the list.
      if (page === 1) count({ body: { ...body, searchKey: searched.searchKey.value }, errorSilence: true })
      return queryDesignOrderList({ body, query: { page, limit: 20 }, hideLoading: true })
    },
    { rowKey: 'designOrderSn', tab: FIRST_TAB },
  )
  const { tab } = searched

  const renewTabs = latestOnly(
    () => listCustomFields({ query: { configKey: 'designOrderListTab' }, hideLoading: true }),
    ({ data }) => {
      tabs.value = withOwnTabs(data.customFields ?? [])
      // A chosen tab that is gone would find no query and load without its conditions.
      if (!tabs.value.some(({ value }) => value === tab.value)) tab.value = FIRST_TAB
    },
  )
  // The usual tabs do without them.
  onActivated(() => void renewTabs().catch(() => {}))

  return { ...searched, tabs: computed(() => shownTabs(tabs.value, counts.value)) }
}
