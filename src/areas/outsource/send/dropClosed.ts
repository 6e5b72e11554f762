import { querySettlementAccountList, queryStorehouseList } from '@/api/defaults.api'
import { isGone } from '@/api/orNothing'
import { querySupplierList } from '@/areas/partner'
import type { SendingChoices } from './sendingBody'

/** Takes out what was closed since it was chosen, unless another one has been chosen meanwhile. */
export async function dropClosed(choices: SendingChoices) {
  const { supplier, account, storehouse } = choices
  const first = { page: 1, limit: 1 }
  const isClosed = await Promise.all([
    supplier && isGone(querySupplierList, { body: { id: supplier.id, status: 1, ...first } }),
    account &&
      isGone(querySettlementAccountList, {
        body: { id: account.id, status: 1 },
        query: { page: 1, pageSize: 1 },
      }),
    storehouse && isGone(queryStorehouseList, { body: { id: storehouse.id, state: 1 }, query: first }),
  ])
  if (isClosed[0] && choices.supplier === supplier) choices.supplier = undefined
  if (isClosed[1] && choices.account === account) choices.account = undefined
  if (isClosed[2] && choices.storehouse === storehouse) choices.storehouse = undefined
}
