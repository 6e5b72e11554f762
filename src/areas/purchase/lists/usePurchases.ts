import { useSearchedList } from '@/kit/list/useSearchedList'
import { noPurchaseFilter, purchaseConditions, type PurchaseFilterValues } from './purchaseFilter'
import { queryPurchaseGroups, queryPurchases, type PurchaseQuery } from './purchaseList.api'

interface Options {
  /** Purchases as groups, each with those of several suppliers. */
  isGroup?: () => boolean
  /** For the purchases of any date. */
  anyDate?: () => boolean | undefined
  /** What a tab asks for. */
  ofTab: (tab: number) => Pick<PurchaseQuery, 'state' | 'deliverStateSet'> & Partial<PurchaseQuery>
  /** The filter before anybody has set one. */
  noFilter?: () => PurchaseFilterValues
  keptAs?: string
}

/** Purchases, for a list and for a picker. */
export const usePurchases = ({
  isGroup = () => false,
  anyDate = () => false,
  ofTab,
  noFilter = noPurchaseFilter,
  keptAs,
}: Options) =>
  useSearchedList(
    noFilter,
    ({ page, searchKey = '', tab }, filter) =>
      (isGroup() ? queryPurchaseGroups : queryPurchases)({
        body: { ...purchaseConditions(filter, anyDate()), searchKey, ...ofTab(Number(tab)) },
        query: { page, limit: 20 },
        hideLoading: true,
      }),
    { rowKey: 'ordersSn', keptAs },
  )
