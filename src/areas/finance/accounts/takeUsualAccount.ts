import type { SettlementAccount } from '@/api/defaults.api'
import { useDefaultConfigStore } from '@/store/defaultConfig'

/** The account that was chosen last, unless the user has been quicker. */
export async function takeUsualAccount(form: { account?: SettlementAccount }) {
  const account = await useDefaultConfigStore().GET_DEFAULT_ACCOUNT()
  if (account.id) form.account ??= account
}
