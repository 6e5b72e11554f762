import { watch } from 'vue'

/** What a hub, which shows one of several lists under one search and one filter, hands to each of them. */
export interface HubListInputs<Filter extends object = object> {
  searchKey: string
  /** As its own filter form has confirmed it; none yet means the list's defaults. */
  filter?: Filter
  tab?: number | string
}

/** The list follows its hub: anything new starts it over. */
export function useHubList(inputs: HubListInputs, list: { reload(): Promise<void> }) {
  watch(
    () => [inputs.searchKey, inputs.filter, inputs.tab],
    () => void list.reload(),
  )
}
