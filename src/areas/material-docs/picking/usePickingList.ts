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
    ({ page, searchKey, tab, id: ordersSn }, filter) => {
      const conditions = documentConditions(filter, anyDate() || Boolean(ordersSn))
      const state = Number(tab) || undefined
      return queryPickOrderList({
        body: { ...always, ...conditions, searchKey, ordersSn, state },
        query: { page, pageSize: 20 },
        hideLoading: true,
      })
    },
    { rowKey: 'ordersSn' },
  )
