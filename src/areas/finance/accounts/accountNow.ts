import { querySettlementAccountList, type SettlementAccount } from '@/api/defaults.api'
import { recordNow } from '@/api/stillOffered'

/** A settlement account of an earlier document, to begin another one with; nothing when it was closed since. */
export const accountNow = (account?: SettlementAccount) =>
  recordNow(account, querySettlementAccountList, {
    body: { id: account?.id, status: 1 },
    query: { page: 1, pageSize: 1 },
  })
