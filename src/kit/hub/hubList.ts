import { watch } from 'vue'
import { useScrollToTop } from '../page/keptScroll'

/** What a hub, which shows one of several lists under one search and one filter, hands to each of them. */
export interface HubListInputs<Filter extends object = object> {
  searchKey: string
  /** As its own filter form has confirmed it; none yet means the list's defaults. */
  filter?: Filter
  tab?: number | string
}

/** The list follows its hub: anything new starts it over, from the top. */
export function useHubList(inputs: HubListInputs, list: { reload(): Promise<void> }) {
  const scrollToTop = useScrollToTop()
  watch(
    () => [inputs.searchKey, inputs.filter, inputs.tab],
    () => {
      scrollToTop()
      void list.reload()
    },
  )
}
