/*
 * Checks how a book that keeps what was taken back offsets an entry and leaves the running balance
 * as it was.
 */
import { expect, it } from 'vitest'
import { Book, revoke } from './Book'
import type { AccountEntry } from './books'

it('offsets an amount that was taken back, once', () => {
  const account = new Book<AccountEntry>(['amount'])
  const entry = { accountId: 1, businessItem: 2, tradeOppositeName: '' }
  account.add({ ...entry, sn: 'SK1', amount: 100 })
  account.add({ ...entry, sn: 'FK1', amount: -30.1 })
  revoke('FK1')
  // Finds nothing left standing, as the row and its offset both carry `isRevoke` 1.
  revoke('FK1')
  expect(account.flow('amount')).toMatchObject([
    { sn: 'SK1', isRevoke: 0, after: 100 },
    { sn: 'FK1', isRevoke: 1, recordType: 0, after: 69.9 },
    { sn: 'FK1', isRevoke: 1, recordType: 1, after: 100 },
  ])
})
