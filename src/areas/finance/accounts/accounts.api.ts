/*
 * Declares the calls that keep settlement accounts, correct their opening balance and move money
 * between two of them. Reading and deleting one account take its id in the query; the other
 * changes send a body.
 */
import type { SettlementAccount } from '@/api/defaults.api'
import { command, endpoint } from '@/api/endpoint'

/**
 * A new account has no id yet, and its amounts are not sent with it.
 */
type EditedAccount = Omit<SettlementAccount, 'id' | 'balance' | 'initAmount'>

export interface AccountSums {
  /** Of the enabled accounts. */
  totalBalance: number
  totalCount: number
}

/**
 * The opening debt has a call of its own. Its amount and time may be '' as well as a number, so ''
 * must be told from a real 0.
 */
export interface OpeningBalance {
  accountId: number
  /** As it was when the user saw it. */
  balance?: number
  initDebtAmount: number | ''
  initDebtTime: number | ''
  initDebtRemark: string
}

/**
 * Both accounts are optional in the type, so a form can hold a transfer before they are chosen.
 */
export interface AccountTransfer {
  fromAccountId?: number
  toAccountId?: number
  amount: number | ''
  businessTime: number | ''
  remark: string
}

export const addAccount = command<EditedAccount>('finance/account/addAccount')
/** Balances travel along; the server goes by its own. */
export const updateAccount = command<SettlementAccount>('finance/account/updateAccount')
export const getAccount = endpoint<SettlementAccount, void, { id: number }>('finance/account/getAccount')
export const deleteAccount = command<void, { id: number }>('finance/account/deleteAccount')
export const getAccountBalanceSum = endpoint<AccountSums, object>('finance/account/getAccountBalanceSum')

export const updateAccountBalanceInit = command<OpeningBalance>(
  'finance/balance/record/updateAccountBalanceInit',
)
export const accountTransfer = command<AccountTransfer>('finance/balance/record/accountTransfer')
