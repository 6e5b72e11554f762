import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

export interface TransferQuery {
  searchKey?: string
  ordersSn?: string
  state?: number
  stateList?: number[]
  outStorehouseId?: number
  inStorehouseId?: number
  handlerId?: number
  remark?: string
  businessTimeBegin?: number
  businessTimeEnd?: number
}

/** A transfer of materials or of finished goods, as lists show it. */
export interface TransferRow {
  ordersSn: string
  /** 1 draft, 4 to leave, 45 under way, 5 to arrive, 2 done, 9 revoked. */
  state: number
  outStorehouseName: string
  inStorehouseName: string
  sumNumber: number
  /** Waiting to be stored out, and in. */
  sumWoutNumber?: number
  sumWinNumber?: number
  handler?: string
  businessTime: number
  remark?: string
}

export const getTransfers = endpoint<PagedList<TransferRow>, TransferQuery, Paging>(
  'order/materialStoreTransfer/queryList',
)
