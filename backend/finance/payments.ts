/*
 * Books payments to suppliers and receipts from them, and revokes them. A payment is a document in
 * payments, a line in supplierBills and, if an account is named, an entry in accountFlow, tied
 * together by one number. Claims hold on to payments: a claimed payment cannot be revoked, and a
 * revoked one cannot be claimed. The opening debt of a supplier is kept as payments too, under an
 * account item of its own.
 */
import {
  getAccountRecordSupplier,
  supplierRecordPay,
  supplierRecordRevoke,
  type NewSupplierPayment,
} from '@/areas/finance/entries/entries.api'
import type { ProduceBatch } from '@/areas/finance/statement/statement.api'
import { ACCOUNT_ITEM } from '@/common/accountItem'
import { accSub, accSum } from '@/common/decimals'
import { revoke } from '../books/Book'
import { accountFlow, supplierBills } from '../books/books'
import { Documents, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { refuse, serve } from '../serve'
import { accounts } from './accounts'
import { itemName, mustBeBookable } from './categories'
import { claimFor } from './claims'

interface PaymentFields extends NewSupplierPayment {
  payWay?: number
  payerId?: number
  produceBatchSnList?: ProduceBatch[]
  /** The payable that the employee has paid. */
  debtSn?: string
}

const payments = new Documents<Document & PaymentFields>('收付款单')

/** Money to a supplier or back from one; no account is touched where an employee has paid. Gives its number. */
export function pay(payment: PaymentFields) {
  const { supplierId, accountId, businessItem, realAmount, businessTime, remark, produceBatchSnList } =
    payment
  // Looked up before the document is created, so that a refusal leaves nothing behind.
  const { supplierName } = suppliers.find(supplierId) ?? refuse('请选择供应商')
  // The sign of realAmount tells the direction, and with it the prefix of the number.
  const isReceipt = realAmount < 0
  const { ordersSn: sn } = payments.create(isReceipt ? 'SK' : 'FK', SUBMITTED, payment)
  const entry = { sn, supplierId, businessItem, businessTime }
  const discount = Number(payment.discountAmount)
  // An opening balance changes what is owed, not what was paid: a realAmount of -500 becomes a
  // needAmount of 500. The discount takes the sign of the payment, so a receipt with a discount of
  // 5 is booked with -5.
  supplierBills.add({
    ...entry,
    ...(businessItem === ACCOUNT_ITEM.OPENING_BALANCE
      ? { needAmount: -realAmount, realAmount: 0 }
      : { needAmount: 0, realAmount }),
    discountAmount: isReceipt ? -discount : discount,
    businessSnRemark: remark,
    produceBatchSnList,
  })
  // What is paid out leaves the account, hence the opposite sign: 8000 paid is -8000 here. Without
  // an account the supplier's bill is the only entry.
  if (accountId)
    accountFlow.add({ ...entry, accountId, amount: -realAmount, tradeOppositeName: supplierName })
  return sn
}

export function revokePayment(sn: string) {
  // The claim is looked for before anything changes, so a refusal leaves document and books as
  // they were. After that both must follow: the state of the document and the entries under its
  // number.
  const { id } = payments.mustBe(sn, SUBMITTED)
  const claim = claimFor(id)
  if (claim) refuse(`已有报销单${claim.ordersSn}，请先撤销报销单`)
  payments.change(sn, { state: REVOKED })
  revoke(sn)
}

/** What an employee has paid goes with the debt that he paid. */
export function revokePaymentOf(debtSn: string) {
  // Payments already revoked do not match, so they are not revoked twice.
  for (const { ordersSn } of payments.where({ debtSn, state: SUBMITTED })) revokePayment(ordersSn)
}

/** What was revoked has not been paid, and nobody is paid back for it. */
export function mustStand(paymentId: number) {
  if (payments.get(paymentId).state === REVOKED) refuse('关联账单已撤销，不能报销')
}

/** Whether the employee who has paid a debt wants his money back. */
export const isClaimed = (debtSn: string) =>
  payments.where({ debtSn, state: SUBMITTED }).some(({ id }) => claimFor(id))

/** What we owed a supplier before his bills began. */
export const openingDebtOf = (supplierId: number) =>
  -accSum(
    payments
      .where({ supplierId, businessItem: ACCOUNT_ITEM.OPENING_BALANCE, state: SUBMITTED })
      .map(({ realAmount }) => realAmount),
  )

/**
 * Books the difference to the opening debt so far instead of replacing it. From 0 to 500 gives a
 * realAmount of -500; a later 300 gives 500 - 300 = 200, and the payments then add up to a debt of
 * 300. An unchanged amount books nothing. Account 0 keeps the accounts out of it.
 */
export function openDebt(
  supplierId: number,
  amount: number,
  details: Pick<PaymentFields, 'businessTime' | 'remark' | 'accountRecordSupplierAttachmentList'>,
) {
  const realAmount = accSub(openingDebtOf(supplierId), amount)
  const payment = { supplierId, accountId: 0, businessItem: ACCOUNT_ITEM.OPENING_BALANCE, discountAmount: 0 }
  if (realAmount) pay({ ...details, ...payment, realAmount })
}

/** For its print. */
export function paymentFigures(sn: string) {
  const { supplierId, realAmount, remark } = payments.bySn(sn)
  return { supplierName: suppliers.get(supplierId).supplierName, realAmount, remark }
}

serve(
  supplierRecordPay,
  ({ body }) => {
    mustBeBookable(body.businessItem)
    // The account is looked up here because pay itself accepts a payment without one.
    accounts.get(body.accountId)
    return { businessSn: pay(body) }
  },
  { right: 'supplierRecordPay' },
)
serve(getAccountRecordSupplier, ({ body }) => {
  // The state of the payment is left out; the state in the answer is that of the claim.
  const { ordersSn: businessSn, state: _, ...payment } = payments.bySn(body.businessSn)
  const claim = claimFor(payment.id)
  return {
    ...payment,
    businessSn,
    supplierName: suppliers.get(payment.supplierId).supplierName,
    accountName: accounts.find(payment.accountId)?.name ?? '',
    businessItemName: itemName(payment.businessItem),
    handlerName: staffName(payment.handlerId),
    payerName: staffName(payment.payerId),
    feeReimbursementOrderId: claim?.id,
    feeReimbursementOrdersSn: claim?.ordersSn,
    feeReimbursementOrderState: claim?.state,
  }
})
serve(supplierRecordRevoke, ({ body }) => revokePayment(body.businessSn), { right: 'supplierRecordDestroy' })
