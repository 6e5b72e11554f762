import type { Component } from 'vue'
import type { PagedList, Paging } from '@/api/reply'
import type { PermissionKey } from '@/common/permissions'
import type { SortColumn } from '@/kit/widgets/search/sort'
import type { RefreshList } from '@/store/refreshOrder'
import type { StockCheckCalls, StockCheckSums } from './stockChecks.api'

/** One SKU that a warehouse holds, by the books. */
export interface StoredSku {
  /** Its material or style. */
  itemId: number
  skuId: number
  name: string
  sn?: string
  picture?: string
  /** Its colour with its size or specs. */
  spec: string
  beforeNumber: number
  costPrice?: number
}

/** What was counted of it. */
export interface CountedLine extends StoredSku {
  number: number
  /** Found above the books, or below 0; the amount only for those who may see costs. */
  profitNumber?: number
  profitAmount?: number
}

/** The stock check whose counts these are. */
export interface CountedCheck {
  ordersSn: string
  storehouseId: number
  affiliationId: number
  /** It can still be counted. */
  isOpen: boolean
}

type Reply<Data> = Promise<{ data: Data }>

/** How counts of materials, or of finished goods, reach the server. */
export interface CountKind {
  /** Lines tell what they cost, so the difference follows each count; else it is summed up as lines are loaded. */
  hasCosts?: boolean
  getLines: (ordersSn: string, query: Paging) => Reply<PagedList<CountedLine, StockCheckSums>>
  save: (check: CountedCheck, lines: readonly CountedLine[]) => Promise<unknown>
  remove: (check: CountedCheck, lines: readonly CountedLine[]) => Promise<unknown>
  discard: StockCheckCalls['discard']
  /** Nothing stands for none. */
  getUncountedNumber: (check: CountedCheck) => Reply<number | null>
  /** The same for a warehouse of which the server has not heard yet. */
  getUncountedNumberIn: (check: CountedCheck) => Promise<number>
  /** What the server has for one material or style. */
  countsOf: (check: CountedCheck, itemId: number) => Promise<readonly { skuId: number; number: number }[]>
  stockIn: (storehouseId: number, skuIds: number[]) => Promise<ReadonlyMap<number, number>>
}

export interface CheckKind<Filter extends object> extends CountKind {
  /** What is counted. */
  noun: string
  route: 'InventoryOrder' | 'AddFinishCheckedOrder'
  list: RefreshList
  rights: Record<'draft' | 'submit' | 'deleteDraft' | 'revoke' | 'view' | 'cost', PermissionKey> & {
    edit: readonly PermissionKey[]
  }
  calls: StockCheckCalls
  /** Tells that none was entered. */
  noCount: string
  /** Decimals of a count. */
  places: number
  money: (amount: number) => string

  sorts: SortColumn[]
  noFilter: () => Filter
  /** Takes the binding of a `FilterPanel` as `panel`. */
  filter: Component
  filterProps?: object
  getUncounted: (
    check: CountedCheck,
    question: { searchKey?: string; query: Paging },
    filter: Filter,
  ) => Reply<PagedList<StoredSku & { id: number }>>
}
