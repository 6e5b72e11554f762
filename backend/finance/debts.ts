/*
 * Enters what is owed to or by a supplier when no other document records it, and takes it back.
 * enterDebt creates the document, then writes the bill under the document's number, then a cost
 * for the production order if there is one, and finally a payment if an employee has already paid.
 * revokeDebt uses that number to undo these, and revokeDebtsOf does so for the debts of one order.
 */
import {
  getSupplierAccount,
  PAY_WAY,
  supplierAccount,
  supplierAccountRevoke,
  type NewSupplierEntry,
} from '@/areas/finance/entries/entries.api'
import type { ProduceBatch } from '@/areas/finance/statement/statement.api'
import { revoke } from '../books/Book'
import { figures, supplierBills } from '../books/books'
import { Documents, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { refuse, serve } from '../serve'
import { itemName, mustBeBookable } from './categories'
import { isClaimed, pay, revokePaymentOf } from './payments'

interface Debt extends Document, Omit<NewSupplierEntry, 'businessTime'> {
  businessTime: number
  produceBatchSnList: ProduceBatch[]
}

const debts = new Documents<Debt>('应收应付单')

/** What we owe a supplier, or he owes us, and no other document says; gives its number. */
export function enterDebt(entry: NewSupplierEntry) {
  const { needAmount, sourceSn, remark, payWay, payerId, accountRecordSupplierAttachmentList } = entry
  const { supplierId, businessItem } = entry
  // Supplier, amount and category are checked before the document exists, so a refusal here leaves
  // nothing behind.
  if (!suppliers.find(supplierId)) refuse('请选择加工厂')
  if (!needAmount) refuse('金额不能为0')
  mustBeBookable(businessItem)
  const produceBatchSnList = sourceSn ? [{ ordersSn: sourceSn }] : []
  const booked = { supplierId, businessItem, businessTime: Number(entry.businessTime), produceBatchSnList }
  // The sign picks the prefix: -300 gives a YSJZ number, 300 a YFJZ one. booked is spread last so
  // that its numeric time replaces the one from the form.
  const { ordersSn: sn } = debts.create(needAmount < 0 ? 'YSJZ' : 'YFJZ', SUBMITTED, { ...entry, ...booked })
  // Nothing is paid yet, so the whole amount is due at first.
  supplierBills.add({ ...booked, sn, needAmount, realAmount: 0, discountAmount: 0, businessSnRemark: remark })
  if (sourceSn) figures.add({ sn, field: 'otherCost', number: needAmount, ordersSn: sourceSn })
  // An employee's payment settles the full amount at once and touches no company account, hence
  // accountId 0. debtSn links it to the debt, and revokePaymentOf is given that same number.
  if (payWay === PAY_WAY.BY_EMPLOYEE) {
    const payment = { ...booked, remark, payWay, payerId, accountRecordSupplierAttachmentList, debtSn: sn }
    pay({ ...payment, accountId: 0, realAmount: needAmount, discountAmount: 0 })
  }
  return sn
}

export function revokeDebt(sn: string) {
  // A debt that is not in the submitted state stops here, before its payment or bill is touched.
  debts.mustBe(sn, SUBMITTED)
  debts.change(sn, { state: REVOKED })
  revokePaymentOf(sn)
  revoke(sn)
}

/** With the production order that they are about; what was claimed back stays. */
export function revokeDebtsOf(sourceSn: string) {
  // Debts already revoked are left out, as revokeDebt accepts submitted ones only.
  for (const { ordersSn } of debts.where({ sourceSn, state: SUBMITTED }))
    if (!isClaimed(ordersSn)) revokeDebt(ordersSn)
}

serve(supplierAccount, ({ body }) => void enterDebt(body), { right: 'accountRecordPay' })
serve(getSupplierAccount, ({ body }) => {
  const { ordersSn: businessSn, ...debt } = debts.bySn(body.businessSn)
  return {
    ...debt,
    businessSn,
    supplierName: suppliers.get(debt.supplierId).supplierName,
    businessItemName: itemName(debt.businessItem),
    payerName: staffName(debt.payerId),
    handlerName: staffName(debt.handlerId),
  }
})
serve(supplierAccountRevoke, ({ body }) => revokeDebt(body.businessSn), { right: 'supplierRecordDestroy' })
