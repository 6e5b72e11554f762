import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { Entry } from '@/kit/dictionary/dictionary'

/** What the company calls its kinds of production orders. */
export interface ProduceOrderType extends Entry {
  /** 1 when the list of orders has a tab for it. */
  category: number
  /** 1 enabled, 0 disabled. */
  state: number
}

export const getProduceOrderTypeList = endpoint<
  PagedList<ProduceOrderType>,
  { searchKey?: string; category?: number },
  Paging
>('produce/order/type/getProduceOrderTypeList')
