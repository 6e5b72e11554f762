import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { Entry, EntryFields } from '@/kit/dictionary/dictionary'

/** What the company calls its kinds of production orders; an order knows no more than id and name. */
export interface ProduceOrderType extends Entry {
  /** 1 when the list of orders has a tab for it. */
  category?: number
  /** 1 enabled, 0 disabled. */
  state?: number
}

const typeList = (path: string) =>
  endpoint<PagedList<ProduceOrderType>, { searchKey?: string; category?: number }, Paging>(path)
export const getProduceOrderTypeList = typeList('produce/order/type/getProduceOrderTypeList')
/** For who keeps them. */
export const getProduceOrderTypeListAuth = typeList('produce/order/type/getProduceOrderTypeListAuth')

/** Answers with the new id. */
export const insertProduceOrderType = endpoint<number, EntryFields<ProduceOrderType>>(
  'produce/order/type/insert',
  { changes: true, optional: true },
)
export const updateProduceOrderType = command<ProduceOrderType>('produce/order/type/update')
export const deleteProduceOrderType = command<Pick<ProduceOrderType, 'id'>>('produce/order/type/delete')
