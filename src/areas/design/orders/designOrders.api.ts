import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { DesignOrder, DesignOrderDetail } from './designOrder'

type Times = 'businessTime' | 'finishTime' | 'deliveryTime' | 'createTime'

/** What design orders are searched by; what is absent does not count. */
export type DesignOrderQuery = {
  searchKey?: string
  state?: number
  /** See `OVERDUE`. */
  designOrderState?: number
  /** The name of the node at which they are. */
  currentDesignNodeName?: string
  /** 0 and 1: of which the node before is done, and nobody leads the next. */
  assignFilterStrategy?: number
  lastNodeMustFinish?: number
  designOrderSerialId?: number
  type?: number
  designOrderMode?: number
  categoryId?: number
  planId?: number
  blandId?: number
  designer?: number
  supplierId?: number
  clientId?: number
  followUserId?: number
  nodeLeaderId?: number
  handlerId?: number
} & { [Name in Times as `${Name}${'Begin' | 'End'}`]?: number }

export const queryDesignOrderList = endpoint<PagedList<DesignOrder>, DesignOrderQuery, Paging>(
  'design/order/queryList',
)
/** Numbers by the names of `DESIGN_ORDER_TABS`, and by the ids of the company's own tabs. */
export const countDesignOrders = endpoint<Record<string, number>, DesignOrderQuery>(
  'design/order/queryTabStatistics',
)
export const getDesignOrder = endpoint<DesignOrderDetail, void, { designOrderId: number }>(
  'design/order/getDesignOrder',
)

export interface DesignOrderSerial {
  id: number
  name: string
}

export const getDesignOrderSerialList = endpoint<
  PagedList<DesignOrderSerial>,
  { searchKey?: string },
  Paging
>('design/order/getDesignOrderSerialList')
