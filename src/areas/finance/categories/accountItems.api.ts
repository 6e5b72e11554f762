import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { Entry, EntryFields } from '@/kit/dictionary/dictionary'

/** What money was for: rent, wages, material. */
export interface AccountItem extends Entry {
  /** 1 enabled, 0 disabled. */
  status?: number
  /** The company that keeps it; 0 for those that every company has. */
  cid?: number
}

export const queryAccountItemList = endpoint<PagedList<AccountItem>, { name?: string }, Paging>(
  'accountItem/queryAccountItemList',
)
export const addAccountItem = command<EntryFields<AccountItem>>('accountItem/addAccountItem')
export const updateAccountItem = command<AccountItem>('accountItem/updateAccountItem')
export const deleteAccountItem = command<void, AccountItem>('accountItem/deleteAccountItem')
