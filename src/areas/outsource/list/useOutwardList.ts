import { computed, toRaw } from 'vue'
import type { FilterBinding } from '@/kit/filter/filterBinding'
import { isFiltered } from '@/kit/filter/filterValues'
import { useSearchedList } from '@/kit/list/useSearchedList'
import type { SortColumn, SortRecord } from '@/kit/widgets/search/sort'
import { queryOutwardList } from '../outward.api'
import type { OutwardFilter } from '../outward'
import { noOutwardFilter, outwardConditions, tabConditions, type OutwardChoices } from './outwardFilter'

export const OUTWARD_SORTS: SortColumn[] = [
  { key: 'updateTime', value: '默认' },
  { key: 'goodsName', value: '名称' },
  { key: 'goodsSn', value: '货号' },
  { key: 'deliveryTime', value: '交货日期' },
]

/** Until the user sorts, no column is marked, and what was changed last comes first. */
const UNSORTED: SortRecord = { sidx: '', sord: '' }

const FIRST_TAB = 0

/** What a caller of the list may ask for. */
export type OutwardSearch = OutwardFilter & { dropdownVal?: string }

export function useOutwardList() {
  const searched = useSearchedList(
    noOutwardFilter,
    ({ page, searchKey = '', tab, sort, id }, choices) =>
      queryOutwardList({
        body: { searchKey: id ?? searchKey, ...outwardConditions(choices), ...tabConditions(tab) },
        query: {
          page,
          limit: 20,
          ...(toRaw(sort) === UNSORTED ? { sidx: 'updateTime', sord: 'desc' } : sort),
        },
        hideLoading: true,
      }),
    { rowKey: 'ordersSn', tab: FIRST_TAB, sort: UNSORTED },
  )
  const { searchKey, tab, filter, panel } = searched

  /** Goes on with what a caller asks for, and without what the last one has asked for. */
  function search(wanted: OutwardSearch = {}) {
    const { dropdownVal: _, searchKey: text, ...given } = wanted
    if (text !== undefined) searchKey.value = text
    const hasGiven = isFiltered(given, {})
    // The tab that was left open would hide it.
    if (hasGiven) tab.value = FIRST_TAB
    filter.value = { ...filter.value, given: hasGiven ? given : undefined }
  }
  return {
    ...searched,
    search,
    panel: computed<FilterBinding<OutwardChoices>>(() => ({
      ...panel,
      'onUpdate:modelValue': chosen => panel['onUpdate:modelValue']({ ...chosen, given: undefined }),
    })),
  }
}
