/*
 * Keeps what is picked to filter the account flow and turns it into the query; the days are
 * required, so a query is bounded in time.
 */
import type { SettlementAccount } from '@/api/defaults.api'
import type { ChosenStaff } from '@/areas/account'
import type { ChosenSupplier } from '@/areas/partner'
import { getRecentDaysRange, toUtc8DayRange } from '@/common/dates'
import type { AccountItem } from '../categories/accountItems.api'
import type { AccountFlowQuery } from './accountFlow.api'

export interface FlowFilter {
  account?: SettlementAccount
  item?: AccountItem
  handler?: ChosenStaff
  supplier?: ChosenSupplier
  /** A state of the rows; none for all. */
  recordType?: number
  days: readonly [Date, Date]
}

/** The last 60 days, today included. */
export const noFilter = (): FlowFilter => ({ days: getRecentDaysRange(60) })

/**
 * Picked objects shrink to their ids. `recordType` is passed on untouched, because 0 is a real
 * choice, the revoked rows, and must not be taken for "none".
 */
export function flowQuery({
  days,
  account,
  item,
  handler,
  supplier,
  recordType,
}: FlowFilter): AccountFlowQuery {
  const [createTimeBegin, createTimeEnd] = toUtc8DayRange(...days)
  return {
    createTimeBegin,
    createTimeEnd,
    accountId: account?.id,
    businessItem: item?.id,
    handlerId: handler?.id,
    supplierId: supplier?.id,
    searchRecordType: recordType,
  }
}
