/*
 * Feeds a paged list of inspections: search text, tab and chosen filters go into one request body,
 * page and limit into the query.
 */
import { INSPECTION_ORDER_STATUS } from './inspection'
import { useSearchedList } from '@/kit/list/useSearchedList'
import { inspectionConditions, noInspectionFilter } from './inspectionFilter'
import { queryInspectionList } from './inspections.api'

/**
 * Without a tab, states asks for both of these; a tab asks for its one number in state.
 */
const { DRAFT, FINISHED } = INSPECTION_ORDER_STATUS

/** Inspections; at first those that were not revoked. */
export const useInspectionList = () =>
  useSearchedList(
    noInspectionFilter,
    ({ page, searchKey = '', tab, id: ordersSn }, choices) =>
      queryInspectionList({
        body: {
          searchKey,
          ordersSn,
          ...inspectionConditions(choices),
          ...(tab ? { state: Number(tab) } : { states: [DRAFT, FINISHED] }),
        },
        query: { page, limit: 20 },
        hideLoading: true,
      }),
    { rowKey: 'ordersSn' },
  )
