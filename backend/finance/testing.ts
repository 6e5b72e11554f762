import { PAY_WAY } from '@/areas/finance/entries/entries.api'
import type { DocumentKind } from '../books/testing'
import { refuse } from '../serve'
import { keepAccounts, revokeBooking, transfer } from './bookkeeping'
import { enterDebt, revokeDebt } from './debts'
import { pay, revokePayment } from './payments'

/** Of the amount that the first line holds. */
const money = (book: (amount: number) => string, revoke: (sn: string) => void): DocumentKind => ({
  submit: ([line = refuse('没有金额')]) => book(line.number),
  revoke,
})

const common = { businessItem: 12, remark: '', businessTime: new Date(0) }
const booking = { ...common, accountId: 1, accountRecordCompanyAttachmentList: [] }
const debt = { ...common, supplierId: 1, accountType: 1, accountRecordSupplierAttachmentList: [] }
const payment = { ...debt, accountId: 1, businessTime: 0, discountAmount: 0.1 }
const movement = { fromAccountId: 1, toAccountId: 2, businessTime: 0, remark: '' }

export const FINANCE_KINDS = [
  money(outAmount => keepAccounts({ ...booking, outAmount, ordersSn: 'SC1' }), revokeBooking),
  money(amount => transfer({ ...movement, amount }), revokeBooking),
  money(realAmount => pay({ ...payment, realAmount }), revokePayment),
  money(amount => pay({ ...payment, realAmount: -amount }), revokePayment),
  money(needAmount => enterDebt({ ...debt, needAmount, sourceSn: 'SC1', sourceType: 3 }), revokeDebt),
  money(
    needAmount => enterDebt({ ...debt, needAmount, payWay: PAY_WAY.BY_EMPLOYEE, payerId: 2 }),
    revokeDebt,
  ),
]
