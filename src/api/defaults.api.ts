import { endpoint } from './endpoint'
import type { PagedList, Paging } from './reply'

/** A warehouse; a document may know no more of it than id and name. */
export interface Storehouse {
  id: number
  name: string
  /** 1 kept in this system, 2 to 4 in an outside one. */
  type?: number
  /** 1 for the one that the system keeps for a processing factory. */
  isVirtualStorehouse?: number
  /** 1 enabled, 0 disabled. */
  state?: number
  /** 0 when nobody is in charge. */
  administratorId?: number
  administratorName?: string
  /** Small numbers come first. */
  showOrder?: number | ''
  remark?: string
}

export interface StorehouseFilter {
  id?: number
  storehouseIds?: readonly number[]
  /** Those of one processing factory. */
  supplierId?: number
  name?: string
  state?: number
  type?: number
  types?: readonly number[]
  isVirtualStorehouse?: number
  administratorId?: number
}

/** Where the company keeps money; a document may know no more of it than id and name. */
export interface SettlementAccount {
  id: number
  name: string
  /** 1 cash, 2 bank, 3 Alipay, 4 WeChat, 0 anything else. */
  accountType?: number
  /** The number of the account itself. */
  account?: string
  /** In whose name it is. */
  userName?: string
  remark?: string
  /** Small numbers come first. */
  showOrder?: number | ''
  /** 1 enabled, 0 disabled. */
  status?: number
  balance?: number
  /** What was in it when its flow began. */
  initAmount?: number
}

export interface SettlementAccountFilter {
  id?: number
  name?: string
  status?: number
}

export const queryStorehouseList = endpoint<PagedList<Storehouse>, StorehouseFilter, Paging>(
  'basic/storehouse/queryList',
)
export const querySettlementAccountList = endpoint<
  PagedList<SettlementAccount>,
  SettlementAccountFilter,
  Paging
>('finance/account/queryAccountList')
