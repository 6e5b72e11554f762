import { querySettlementAccountList, type SettlementAccountFilter } from '@/api/defaults.api'
import { orNothing } from '@/api/orNothing'
import { getAccountBalanceSum } from './accounts.api'

/** A page of the accounts, and with the first what all of them hold. */
export async function loadAccounts(page: number, body: SettlementAccountFilter = {}) {
  const query = { page, pageSize: 20 }
  const [accounts, sums] = await Promise.all([
    querySettlementAccountList({ body, query, hideLoading: true }),
    orNothing(getAccountBalanceSum, { body: {} }),
  ])
  return { data: { ...accounts.data, extra: sums } }
}
