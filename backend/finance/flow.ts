/*
 * Lists the entries of all accounts with their totals. The rows are gathered anew for each
 * request, account by account, then merged by descending id and filtered; the totals come from the
 * filtered rows before the page is cut, so they cover the whole result.
 */
import { queryCompanyRecordList } from '@/areas/finance/flow/accountFlow.api'
import { accSub, accSum } from '@/common/decimals'
import { accountFlowState } from '@/common/states/documentStates'
import { accountFlow } from '../books/books'
import { between, fits, page } from '../collection'
import { staffName } from '../organisation/staff'
import { serve } from '../serve'
import { accounts } from './accounts'
import { itemName } from './categories'

/** The flow of all accounts, the latest first. */
const rows = () =>
  accounts
    .all()
    .flatMap(({ id: accountId, name: accountName }) =>
      accountFlow.flow('amount', { accountId }).map(entry => ({ ...entry, accountName })),
    )
    .toSorted((a, b) => b.id - a.id)

serve(queryCompanyRecordList, ({ body, query }) => {
  // A single number becomes a list of one, but a list in the request wins over it. With neither,
  // entries are not filtered by number.
  const { businessSn, businessSnList = businessSn && [businessSn], searchRecordType } = body
  const found = rows().filter(
    entry =>
      between(entry.businessTime, body.createTimeBegin, body.createTimeEnd) &&
      fits(entry, body, 'accountId', 'businessItem', 'handlerId', 'supplierId') &&
      (!businessSnList || businessSnList.includes(entry.sn)) &&
      (searchRecordType === undefined || accountFlowState(entry)?.val === searchRecordType),
  )

  // Revoked entries stay visible in the list but do not count in the totals.
  const inForce = found.filter(({ isRevoke }) => !isRevoke).map(({ amount }) => amount)
  const totalInAmount = accSum(inForce.filter(amount => amount > 0))
  // Outgoing amounts are turned positive: 100 and -30 give 100 in, 30 out and a balance of 70.
  const totalOutAmount = accSum(inForce.filter(amount => amount < 0).map(amount => -amount))
  const shown = found.map(({ sn, amount, after, ...entry }) => ({
    ...entry,
    businessSn: sn,
    businessItemName: itemName(entry.businessItem),
    // What offsets an expense is no income.
    inAmount: Math.max(0, entry.recordType ? -amount : amount),
    remainAmount: amount,
    companyBalance: after,
    handlerName: staffName(entry.handlerId),
  }))
  return page(shown, query, {
    totalInAmount,
    totalOutAmount,
    totalBalanceAmount: accSub(totalInAmount, totalOutAmount),
  })
})
