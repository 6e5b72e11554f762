/*
 * Describes the financial documents for tests: how to book one for an amount, how to revoke it and
 * how it moves the debt and the account. The fixed fields are shared through the objects below, so
 * the kinds differ in the amount, its sign and a few fields.
 */
import { PAY_WAY } from '@/areas/finance/entries/entries.api'
import type { DocumentKind } from '../books/testing'
import { refuse } from '../serve'
import { keepAccounts, revokeBooking, transfer } from './bookkeeping'
import { auditClaim, saveClaim, submitClaim } from './claims'
import { enterDebt, revokeDebt } from './debts'
import { pay, revokePayment } from './payments'

/**
 * Factors for the amount booked. A payment of 100 with a discount of 100 lowers the debt by 200
 * and the account by 100, hence owed -2 and held -1.
 */
type Money = NonNullable<DocumentKind['money']>

const kind = (
  book: (amount: number) => string,
  revoke: (sn: string) => void,
  money: Money,
): DocumentKind => ({
  // The number of the first line serves as the amount; further lines are ignored, and no line at
  // all is refused.
  submit: ([line = refuse('没有金额')]) => book(line.number),
  revoke,
  money,
})

const common = { businessItem: 12, remark: '', businessTime: new Date(0) }
const booking = { ...common, accountId: 1, accountRecordCompanyAttachmentList: [] }
const debt = { ...common, supplierId: 1, accountType: 1, accountRecordSupplierAttachmentList: [] }
/**
 * A payment takes its time as a number, so the Date from the common fields is overridden.
 */
const payment = { ...debt, accountId: 1, businessTime: 0 }
/**
 * Account 1 is the source, which is why a transfer counts as -1 for it.
 */
const movement = { fromAccountId: 1, toAccountId: 2, businessTime: 0, remark: '' }

/** A claim that was agreed to, and the entry that pays it. */
function payClaimOf(price: number) {
  const claim = { accountItemId: 12, payeeId: 2, price, businessTime: 0, attachments: [] }
  // The steps must run in this order: what is audited has been submitted, and what is submitted
  // has been saved. The entry then refers to the claim by its id.
  const feeReimbursementOrderId = submitClaim(saveClaim(claim))
  auditClaim({ feeReimbursementOrderId, remark: '', attachments: [] }, true)
  return keepAccounts({ ...booking, outAmount: price, feeReimbursementOrderId })
}

/** Each with what an amount does to the debt to supplier 1 and to account 1. */
export const FINANCE_KINDS = [
  kind(inAmount => keepAccounts({ ...booking, inAmount }), revokeBooking, { held: 1 }),
  kind(outAmount => keepAccounts({ ...booking, outAmount, ordersSn: 'SC1' }), revokeBooking, { held: -1 }),
  kind(payClaimOf, revokeBooking, { held: -1 }),
  kind(amount => transfer({ ...movement, amount }), revokeBooking, { held: -1 }),
  kind(amount => pay({ ...payment, realAmount: amount, discountAmount: amount }), revokePayment, {
    owed: -2,
    held: -1,
  }),
  kind(amount => pay({ ...payment, realAmount: -amount, discountAmount: amount }), revokePayment, {
    owed: 2,
    held: 1,
  }),
  kind(needAmount => enterDebt({ ...debt, needAmount, sourceSn: 'SC1' }), revokeDebt, { owed: 1 }),
  kind(amount => enterDebt({ ...debt, needAmount: -amount }), revokeDebt, { owed: -1 }),
  kind(needAmount => enterDebt({ ...debt, needAmount, payWay: PAY_WAY.BY_EMPLOYEE }), revokeDebt, {}),
]
