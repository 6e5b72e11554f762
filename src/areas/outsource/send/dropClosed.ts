/*
 * Checks on the server whether the remembered supplier, account and storehouse are still in use,
 * and clears those that are not. It changes the passed object itself.
 */
import { querySettlementAccountList } from '@/api/defaults.api'
import { isGone } from '@/api/orNothing'
import { isStorehouseClosed } from '@/areas/basedata'
import { querySupplierList } from '@/areas/partner'
import type { SendingChoices } from './sendingBody'

/** Takes out what was closed since it was chosen, unless another one has been chosen meanwhile. */
export async function dropClosed(choices: SendingChoices) {
  const { supplier, account, storehouse } = choices
  // Nothing is asked for a choice that is empty.
  const isClosed = await Promise.all([
    supplier && isGone(querySupplierList, { body: { id: supplier.id, status: 1, page: 1, limit: 1 } }),
    account &&
      isGone(querySettlementAccountList, {
        body: { id: account.id, status: 1 },
        query: { page: 1, pageSize: 1 },
      }),
    storehouse && isStorehouseClosed(storehouse),
  ])
  // Compared by identity with the object read before the requests, so a choice made while they ran
  // survives.
  if (isClosed[0] && choices.supplier === supplier) choices.supplier = undefined
  if (isClosed[1] && choices.account === account) choices.account = undefined
  if (isClosed[2] && choices.storehouse === storehouse) choices.storehouse = undefined
}
