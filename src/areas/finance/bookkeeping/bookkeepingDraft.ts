import type { SettlementAccount } from '@/api/defaults.api'
import { toDecimal } from '@/common/decimals'
import type { AccountItem } from '../categories/accountItems.api'
import type { Bookkeeping } from './bookkeeping.api'

/** The field that carries the amount says which way the money goes. */
export type Direction = 'inAmount' | 'outAmount'

/** What stands in a new entry before anybody has typed. */
export interface BookkeepingDraft {
  account?: SettlementAccount
  item?: AccountItem
  direction?: Direction
  amount?: number
  remark?: string
}

export const directionOf = ({ outAmount }: Pick<Bookkeeping, 'outAmount'>): Direction =>
  outAmount ? 'outAmount' : 'inAmount'

/** Without the sign that an expense comes back with. */
export const amountOf = ({ inAmount, outAmount }: Pick<Bookkeeping, Direction>) =>
  outAmount ? -outAmount : (inAmount ?? 0)

/** An entry like another; time and attachments are its own. */
export function copyOf(booked: Bookkeeping): BookkeepingDraft {
  return {
    account: { id: booked.accountId, name: booked.accountName },
    item: { id: booked.businessItem, name: booked.businessItemName },
    direction: directionOf(booked),
    amount: amountOf(booked),
    remark: booked.remark,
  }
}

/** What pays an expense claim, from a link that anybody may have written. */
export function claimPayment(editForm: unknown): BookkeepingDraft {
  const { amount, businessItem, businessItemName } = Object(editForm) as Record<string, unknown>
  const id = Number(businessItem)
  return {
    direction: 'outAmount',
    amount: toDecimal(amount)?.toNumber() ?? 0,
    item: id ? { id, name: String(businessItemName ?? '') } : undefined,
  }
}
