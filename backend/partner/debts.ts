/*
 * Works out a supplier's debt from his bills and lets the opening debt be set. The debt is summed
 * anew on each call, so no stored balance has to be kept in step.
 */
import { updateSupplierBalanceInit } from '@/areas/partner/suppliers/suppliers.api'
import { accSub, cutDecimals, toNumberOrZero } from '@/common/decimals'
import { supplierBills } from '../books/books'
import { openDebt } from '../finance/payments'
import { serve } from '../serve'
import { suppliers } from './suppliers'

/** What we owe a supplier; below 0 it is what he owes us. */
export function debtOf(supplierId: number) {
  const total = (field: 'needAmount' | 'realAmount' | 'discountAmount') =>
    supplierBills.sum(field, { supplierId })
  // Needed 1000, paid 600 and discounted 50 leave 350.
  return accSub(accSub(total('needAmount'), total('realAmount')), total('discountAmount'))
}

serve(
  updateSupplierBalanceInit,
  ({ body }) => {
    const { id: supplierId } = suppliers.get(Number(body.supplierId))
    // A missing amount changes nothing, while 0 goes on as a real opening debt.
    if (body.initDebtAmount === undefined) return
    const wanted = toNumberOrZero(cutDecimals(body.initDebtAmount, 4, true))
    openDebt(supplierId, wanted, {
      businessTime: new Date(body.initDebtTime).getTime(),
      remark: body.initDebtRemark,
      accountRecordSupplierAttachmentList: body.attachmentList,
    })
  },
  { right: 'supplierRecordPay' },
)
