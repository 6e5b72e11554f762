import { documentConditions, noDocumentFilter } from '@/areas/warehouse-docs'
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
    ({ page, searchKey, tab }, filter) =>
      queryPickOrderList({
        body: {
          ...always,
          ...documentConditions(filter, anyDate()),
          searchKey,
          state: Number(tab) || undefined,
        },
        query: { page, pageSize: 20 },
        hideLoading: true,
      }),
    { rowKey: 'ordersSn' },
  )
