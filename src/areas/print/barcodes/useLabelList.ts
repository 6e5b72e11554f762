import { watch } from 'vue'
import { useSearchedList, type ListQuestion } from '@/kit/list/useSearchedList'
import type { PagedList } from '@/api/reply'
import type { Labelled } from './labelled'

/** What can get a label. Whole records and SKUs are sorted by fields of other names, so a tab begins unsorted. */
export function useLabelList<Filter extends object>(
  noFilter: () => Filter,
  load: (question: ListQuestion, filter: Filter) => Promise<{ data: PagedList<Labelled> }>,
) {
  const searched = useSearchedList(noFilter, load)
  // Before the list is asked for anew.
  watch(searched.tab, () => (searched.sort.value = { sidx: '', sord: '' }), { flush: 'sync' })
  return searched
}
