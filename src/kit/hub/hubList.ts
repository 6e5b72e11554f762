import { watch, type Ref } from 'vue'

/**
 * What a hub, which shows one of several lists under one search and one filter, hands to each of them. The tab of
 * a list is a model, `tab`: its user changes it there, and whoever opens the hub may ask for one.
 */
export interface HubListInputs<Filter extends object = object> {
  searchKey: string
  /** Counts the searches for the same text, each of which loads anew. */
  searches?: number
  /** What the list's own filter panel has confirmed otherwise than the list's defaults; nothing before it has. */
  filter?: Partial<Filter>
  /** Of a list in two halves: what is done, instead of what waits. */
  done?: boolean
  /** For the records of one document, whatever their date. */
  anyDate?: boolean
}

interface SearchedList<Filter> {
  list: { reload(): Promise<void> }
  searchKey: Ref<string>
  tab: Ref<number | string>
  filter: Ref<Filter, Partial<Filter> | undefined>
}

/** A searched list that follows its hub: whatever changes of its props starts it over. */
export function useHubList<Filter extends object>(
  props: HubListInputs<Filter> & { tab?: number | string },
  { searchKey, tab, filter }: SearchedList<Filter>,
) {
  watch(
    () => ({ ...props }),
    now => {
      searchKey.value = now.searchKey
      tab.value = now.tab ?? tab.value
      filter.value = now.filter
    },
    { immediate: true },
  )
}
