import { documentConditions, noDocumentFilter } from '@/areas/warehouse-docs'
import { toUtc8DayRange } from '@/common/dates'
import { useSearchedList } from '@/kit/list/useSearchedList'
import { queryPickOrderList, type PickingQuery } from './picking.api'

/** Pickings or returns, for a list and for a picker. */
export const usePickingList = (
  always: Pick<PickingQuery, 'orderType' | 'stateList'>,
  /** For the documents of any date. */
  anyDate: () => boolean | undefined = () => false,
) =>
  useSearchedList(
    noDocumentFilter,
    ({ page, searchKey, tab, id: ordersSn }, filter) => {
      const [businessTimeBegin, businessTimeEnd] = toUtc8DayRange(filter.begin, filter.end)
      const days = anyDate() || ordersSn ? {} : { businessTimeBegin, businessTimeEnd }
      const state = Number(tab) || undefined
      return queryPickOrderList({
        body: { ...always, ...documentConditions(filter, true), ...days, searchKey, ordersSn, state },
        query: { page, pageSize: 20 },
        hideLoading: true,
      })
    },
    { rowKey: 'ordersSn' },
  )
