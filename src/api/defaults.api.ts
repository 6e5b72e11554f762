import { endpoint } from './endpoint'
import type { PagedList, Paging } from './reply'

export interface Storehouse {
  id: number
  name: string
  state?: number
  type?: number
  isVirtualStorehouse?: number
}

export interface SettlementAccount {
  id: number
  name: string
  status?: number
}

export const queryStorehouseList = endpoint<PagedList<Storehouse>, object, Paging>(
  'basic/storehouse/queryList',
)
export const querySettlementAccountList = endpoint<PagedList<SettlementAccount>, object, Paging>(
  'finance/account/queryAccountList',
)
