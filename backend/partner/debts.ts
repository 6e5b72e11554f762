import { updateSupplierBalanceInit } from '@/areas/partner/suppliers/suppliers.api'
import { accSub, cutDecimals, toNumberOrZero } from '@/common/decimals'
import { supplierBills } from '../books/books'
import { nextSn } from '../books/Documents'
import { serve } from '../serve'
import { suppliers } from './suppliers'

/** Among payments and receipts: what was owed before the books began. */
const OPENING_DEBT = 1

/** What we owe a supplier; below 0 it is what he owes us. */
export function debtOf(supplierId: number) {
  const total = (field: 'needAmount' | 'realAmount' | 'discountAmount') =>
    supplierBills.sum(field, { supplierId })
  return accSub(accSub(total('needAmount'), total('realAmount')), total('discountAmount'))
}

export const openingDebtOf = (supplierId: number) =>
  supplierBills.sum('needAmount', { supplierId, businessItem: OPENING_DEBT })

serve(
  updateSupplierBalanceInit,
  ({ body }) => {
    const { id: supplierId } = suppliers.get(Number(body.supplierId))
    if (body.initDebtAmount === undefined) return
    const wanted = toNumberOrZero(cutDecimals(body.initDebtAmount, 4, true))
    supplierBills.add({
      sn: nextSn('FK'),
      supplierId,
      businessItem: OPENING_DEBT,
      businessTime: new Date(body.initDebtTime).getTime(),
      needAmount: accSub(wanted, openingDebtOf(supplierId)),
      realAmount: 0,
      discountAmount: 0,
    })
  },
  { right: 'supplierRecordPay' },
)
