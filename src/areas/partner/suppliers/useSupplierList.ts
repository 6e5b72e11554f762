/*
 * Feeds the shared searched list with suppliers: page, search text, tab, sort and filter become
 * one request body, and the rows come back with a `name` beside their `supplierName`. An offer
 * fixed by the caller decides the kind before the tab does.
 */
import { useSearchedList } from '@/kit/list/useSearchedList'
import type { NamedSupplier, SupplierOffer } from './chosenSupplier'
import { noSupplierFilter, supplierConditions } from './supplierFilter'
import { mayKnowSuppliers, maySeeDebts } from './supplierRights'
import { querySupplierList, type SupplierQuery } from './suppliers.api'

const MATERIAL = 0
const FACTORY = 1
/**
 * Never sent as a `supplierType`: `kindOf` turns this tab into no condition at all.
 */
const ALL = 2

export const SUPPLIER_TABS = [
  { value: ALL, title: '全部' },
  { value: FACTORY, title: '加工厂' },
  { value: MATERIAL, title: '物料供应商' },
]

/**
 * With an offer the tab is not looked at. Without one, tab 1 gives `{ supplierType: 1 }`, and
 * `isFactory` is left out.
 */
function kindOf(offer: SupplierOffer | undefined, tab: number): SupplierQuery {
  if (offer === 'factory') return { isFactory: 2, supplierType: FACTORY }
  if (offer === 'material') return { supplierType: MATERIAL }
  return tab === ALL ? {} : { supplierType: tab }
}

interface Wanted {
  offer?: SupplierOffer
  /** 1 for those that can be chosen; who filters by another state gets that. */
  status?: number
}

/** Suppliers by name, kind, grade, state and age. */
export function useSupplierList({ offer, status }: Wanted = {}) {
  return useSearchedList(
    noSupplierFilter,
    async ({ page, searchKey: supplierName, tab, sort, id }, filter) => {
      // The order matters, as later keys replace earlier ones: a state among the filter's
      // conditions must come after `status`, and `id` stands last so that nothing replaces it.
      const body = {
        page,
        pageSize: 20,
        ...kindOf(offer, Number(tab)),
        status,
        supplierName,
        ...supplierConditions(filter),
        ...sort,
        id,
      }
      const { data } = await querySupplierList({ body, hideLoading: true })
      // A reply without a list keeps `list` undefined instead of failing here.
      const list = data.list?.map((row): NamedSupplier => ({ ...row, name: row.supplierName }))
      return { data: { ...data, list } }
    },
    { tab: ALL },
  )
}

/** By what a user may sort them. */
export const supplierSorts = () => [
  { key: 'updateTime', value: '默认' },
  { key: 'name', value: '名称', hidden: !mayKnowSuppliers() },
  { key: 'balance', value: '欠款', hidden: !maySeeDebts() },
]
