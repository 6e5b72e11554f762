import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** Money that went into an account or out of it. */
export interface AccountFlowEntry {
  businessSn: string
  /** The category. */
  businessItem: number
  businessItemName: string
  accountId: number
  accountName: string
  /** 0 for an expense. */
  inAmount: number
  /** The amount, below 0 for an expense. */
  remainAmount: number
  /** What the account then held. */
  companyBalance: number
  tradeOppositeName: string
  handlerName: string
  businessTime: number
  /** 1 for what was taken back and for the row that offsets it, which has the record type 1. */
  isRevoke: number
  recordType: number
  /** Of payments and receipts. */
  supplierId?: number
}

export interface AccountFlowQuery {
  createTimeBegin?: Date | null
  createTimeEnd?: Date | null
  accountId?: number
  businessItem?: number
  handlerId?: number
  supplierId?: number
  /** A state of a row: 2 in force, 0 revoked, 1 offsetting. */
  searchRecordType?: number
  businessSn?: string
  businessSnList?: readonly string[]
}

/** What was revoked counts in none of them. */
export interface AccountFlowSums {
  totalInAmount: number
  totalOutAmount: number
  totalBalanceAmount: number
}

export const queryCompanyRecordList = endpoint<
  PagedList<AccountFlowEntry, AccountFlowSums>,
  AccountFlowQuery,
  Paging
>('finance/balance/record/queryCompanyRecordList')
