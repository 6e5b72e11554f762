/*
 * Books income, expenses and transfers between own accounts, and takes them back. Each booking is
 * a document in bookings whose number also marks its rows in accountFlow, and that number ties
 * together whatever else the booking touched: a paid claim, a cost of an order, wages and salary
 * items. Revoking follows the number back through all of these.
 */
import type { AccountTransfer } from '@/areas/finance/accounts/accounts.api'
import {
  accountTransferRevoke,
  companyRecordCharge,
  companyRecordRevoke,
  getAccountRecordCompany,
  type NewBookkeeping,
} from '@/areas/finance/bookkeeping/bookkeeping.api'
import type { AttachmentRecord } from '@/common/attachments'
import { ACCOUNT_ITEM } from '@/common/accountItem'
import { accSub } from '@/common/decimals'
import { revoke } from '../books/Book'
import { accountFlow, figures, wages } from '../books/books'
import { Documents, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { now } from '../company'
import { staffName } from '../organisation/staff'
import { refuse, serve } from '../serve'
import { salaryItems } from '../wage/salaryItems'
import { accounts } from './accounts'
import { itemName, mustBeBookable } from './categories'
import { payClaim, unpayClaim } from './claims'

interface Booking extends Document {
  accountId: number
  businessItem: number
  /** Below 0 for an expense. */
  amount: number
  /**
   * In milliseconds; keepAccounts converts what the form sends with Number.
   */
  businessTime: number
  remark: string
  accountRecordCompanyAttachmentList: AttachmentRecord[]
}

const bookings = new Documents<Booking>('记账单')

/** Income or an expense that no supplier has to do with, such as wages; gives its number. */
export function keepAccounts({ inAmount = 0, outAmount = 0, ...record }: NewBookkeeping) {
  const { accountId, businessItem, remark, accountRecordCompanyAttachmentList, ordersSn } = record
  // Account and category are checked before the document is created, so a wrong one uses up no
  // number.
  accounts.get(accountId)
  mustBeBookable(businessItem)
  // Income and expense become one signed amount: an outAmount of 386.5 alone gives -386.5.
  const amount = accSub(inAmount, outAmount)
  const entry = { accountId, businessItem, amount, businessTime: Number(record.businessTime) }
  const { ordersSn: sn } = bookings.create('JZ', SUBMITTED, {
    ...entry,
    remark,
    accountRecordCompanyAttachmentList,
  })
  // Needs the new number, because the claim remembers which entry paid it. The outAmount has to
  // equal the claim's price. The result is the payee's name, or an empty text where no claim is
  // involved.
  const tradeOppositeName = payClaim(record.feeReimbursementOrderId, outAmount, sn)
  accountFlow.add({ ...entry, sn, tradeOppositeName })
  // The sign turns round, since an expense of 200, booked as -200, raises the order's cost by 200.
  if (ordersSn) figures.add({ sn, field: 'otherCost', number: -amount, ordersSn })
  return sn
}

/**
 * Writes two rows under one number, -amount for the giving account and +amount for the receiving
 * one, so the sum over all accounts stays the same. The document itself records the giving side.
 */
export function transfer({ fromAccountId, toAccountId, remark, ...body }: AccountTransfer) {
  const [from, to] = [accounts.get(fromAccountId), accounts.get(toAccountId)]
  const amount = Number(body.amount)
  if (from.id === to.id) refuse('转出账户和转入账户不能相同')
  // Written as a negation so that NaN, from an amount that is no number, is refused too.
  if (!(amount > 0)) refuse('转账金额必须大于0')
  const entry = { businessItem: ACCOUNT_ITEM.TRANSFER, businessTime: body.businessTime || now() }
  const out = { ...entry, accountId: from.id, amount: -amount }
  const { ordersSn: sn } = bookings.create('JZ', SUBMITTED, {
    ...out,
    remark,
    accountRecordCompanyAttachmentList: [],
  })
  accountFlow.add({ ...out, sn, tradeOppositeName: to.name })
  accountFlow.add({ ...entry, accountId: to.id, amount, sn, tradeOppositeName: from.name })
  return sn
}

export function revokeBooking(sn: string) {
  // Comes first, so that nothing is undone for a booking that is not in the submitted state.
  bookings.mustBe(sn, SUBMITTED)
  bookings.change(sn, { state: REVOKED })
  revoke(sn)
  // Puts a claim paid by this entry back to waiting for payment.
  unpayClaim(sn)
  const unpaid = { payState: 0, businessSn: undefined }
  // Wages and salary items paid with this entry become payable again and lose their link to it.
  for (const { id } of wages.rows({ businessSn: sn })) wages.update(id, unpaid)
  for (const { id } of salaryItems.where({ businessSn: sn })) salaryItems.update(id, unpaid)
}

export function bookingBySn(sn: string) {
  // The document's own number leaves here as businessSn, and the sign of the amount decides
  // whether it appears as outAmount or inAmount.
  const { ordersSn: businessSn, amount, ...booking } = bookings.bySn(sn)
  return {
    ...booking,
    businessSn,
    accountName: accounts.get(booking.accountId).name,
    businessItemName: itemName(booking.businessItem),
    [amount < 0 ? 'outAmount' : 'inAmount']: amount,
    handlerName: staffName(booking.handlerId),
  }
}

serve(companyRecordCharge, ({ body }) => ({ businessSn: keepAccounts(body) }), { right: 'accountRecordPay' })
serve(getAccountRecordCompany, ({ query }) => bookingBySn(query.businessSn))
// Transfers are kept in bookings as well, so one function revokes both kinds.
for (const endpoint of [companyRecordRevoke, accountTransferRevoke]) {
  serve(endpoint, ({ body }) => revokeBooking(body.businessSn), { right: 'accountRecordDestroy' })
}
