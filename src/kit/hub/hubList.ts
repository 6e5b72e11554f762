import { watch } from 'vue'

/**
 * What a hub, which shows one of several lists under one search and one filter, hands to each of them. The tab of
 * a list is a model, `tab`: its user changes it there, and whoever opens the hub may ask for one.
 */
export interface HubListInputs<Filter extends object = object> {
  searchKey: string
  /** As the list's own filter panel has confirmed it; none yet means the list's defaults. */
  filter?: Filter
  /** Of a list in two halves: what is done, instead of what waits. */
  done?: boolean
  /** For the records of one document, whatever their date. */
  anyDate?: boolean
}

/** The list follows its hub: whatever changes of its props starts it over. */
export function useHubList(props: HubListInputs, list: { reload(): Promise<void> }) {
  watch(
    () => ({ ...props }),
    () => void list.reload(),
  )
}
