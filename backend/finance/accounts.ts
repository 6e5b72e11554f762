/*
 * Keeps the settlement accounts and serves their lists, balances, opening amounts and transfers.
 * No balance is stored on an account: withBalance sums the account's rows in accountFlow whenever
 * it is asked for. Changing an opening amount therefore means adding a row to the flow, which
 * openWith does. bookkeeping.ts in turn imports accounts from here, so it may read them only
 * inside functions that run after both modules have loaded.
 */
import { querySettlementAccountList, type SettlementAccount } from '@/api/defaults.api'
import {
  accountTransfer,
  addAccount,
  deleteAccount,
  getAccount,
  getAccountBalanceSum,
  updateAccount,
  updateAccountBalanceInit,
} from '@/areas/finance/accounts/accounts.api'
import { ACCOUNT_ITEM } from '@/common/accountItem'
import { accSub, accSum } from '@/common/decimals'
import { accountFlow } from '../books/books'
import { nextSn } from '../books/Documents'
import { inShownOrder, page, search } from '../collection'
import { now } from '../company'
import { Dictionary } from '../dictionaries/Dictionary'
import { refuse, serve } from '../serve'
import { transfer } from './bookkeeping'

/**
 * Ids count from 1 in this order, and claimStory.ts pays from account 1, so cash has to stay
 * first.
 */
const seed: [name: string, type: number, account: string, userName: string, status?: number][] = [
  ['现金', 1, '', ''],
  ['建设银行', 2, '4405 0177 0008 0000 2716', '锦程制衣有限公司'],
  ['支付宝', 3, 'caiwu@jincheng.example', '锦程制衣有限公司'],
  ['微信', 4, '13712880046', '唐海燕'],
  ['农村商业银行', 2, '8008 0100 1234 5671', '锦程制衣有限公司', 0],
]

export const accounts = new Dictionary<SettlementAccount>(
  '结算账户',
  seed.map(([name, accountType, account, userName, status = 1], index) => ({
    id: index + 1,
    name,
    accountType,
    account,
    userName,
    remark: status ? '' : '2025 年销户',
    showOrder: 100,
    status,
  })),
)
// One row in the flow is enough to keep an account from being deleted.
accounts.usedBy('账户流水', ({ id: accountId }) => accountFlow.rows({ accountId }).length > 0)

/**
 * A sum, because each correction of the opening amount leaves a row of its own.
 */
const openingBalance = (accountId: number) =>
  accountFlow.sum('amount', { accountId, businessItem: ACCOUNT_ITEM.OPENING_BALANCE })

/** What an account holds is the sum of its flow. */
const withBalance = (account: SettlementAccount) => ({
  ...account,
  balance: accountFlow.sum('amount', { accountId: account.id }),
  initAmount: openingBalance(account.id),
})

export function openWith(accountId: number, amount: number, businessTime = now()) {
  // Books the difference and not the amount itself. With 1000 on the books, opening with 1200 adds
  // a row of 200, and opening with 900 after that adds one of -300.
  const change = accSub(amount, openingBalance(accounts.get(accountId).id))
  const entry = {
    accountId,
    businessItem: ACCOUNT_ITEM.OPENING_BALANCE,
    amount: change,
    tradeOppositeName: '',
  }
  // An unchanged amount leaves no row and uses up no number.
  if (change) accountFlow.add({ ...entry, sn: nextSn('JZ'), businessTime })
}

const right = 'accountEdit'

serve(querySettlementAccountList, ({ body: { id, name, status }, query }) => {
  // Status is compared with undefined because 0 is a status to filter by, while an empty id means
  // no filter.
  const found = search(
    accounts.where({ ...(id && { id }), ...(status !== undefined && { status }) }),
    name,
    'name',
  )
  return page(inShownOrder(found).map(withBalance), query)
})
serve(getAccount, ({ query }) => withBalance(accounts.get(query.id)))
serve(getAccountBalanceSum, () => {
  // The total covers accounts of status 1, but the count takes in the others too.
  const enabled = accounts.where({ status: 1 }).map(withBalance)
  return { totalBalance: accSum(enabled.map(({ balance }) => balance)), totalCount: accounts.all().length }
})
serve(addAccount, ({ body }) => void accounts.insert(body), { right })
serve(updateAccount, ({ body }) => void accounts.update(body.id, body), { right })
serve(deleteAccount, ({ query }) => void accounts.delete(query.id), { right })

serve(
  updateAccountBalanceInit,
  ({ body: { accountId, initDebtAmount, initDebtTime } }) => {
    // An empty field is refused, whereas 0 is a valid opening amount and cancels what was booked
    // before.
    if (initDebtAmount === '') refuse('请填写期初金额')
    openWith(accountId, initDebtAmount, initDebtTime || undefined)
  },
  { right: 'accountInit' },
)
serve(accountTransfer, ({ body }) => void transfer(body))
