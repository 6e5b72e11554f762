/*
 * Answers what is owed to suppliers: balances per supplier, their totals, and the single bills.
 * The balance list and the situation figures both go through supplierBalances, so the same query
 * gives matching results in both. Bills come from supplierBills through billsOf, and sumsOf adds
 * them up for the record list.
 */
import {
  querySupplierBalanceList,
  querySupplierRecordList,
  type SupplierBalanceQuery,
} from '@/areas/finance/statement/statement.api'
import { getSupplierSituation } from '@/areas/partner/suppliers/suppliers.api'
import { accSub, accSum } from '@/common/decimals'
import { supplierBills, type SupplierBill } from '../books/books'
import { between, page, search, type Bound } from '../collection'
import { debtOf } from '../partner/debts'
import { suppliers } from '../partner/suppliers'
import { serve } from '../serve'
import { itemName } from './categories'

export function sumsOf(bills: readonly SupplierBill[]) {
  const sum = (field: 'needAmount' | 'realAmount' | 'discountAmount') =>
    accSum(bills.map(bill => bill[field]))
  const [totalNeedAmount, totalRealAmount] = [sum('needAmount'), sum('realAmount')]
  // What is still due after payments and discounts: 1000 needed, 600 paid and 50 discounted leave
  // 350.
  const totalDueAmount = accSub(accSub(totalNeedAmount, totalRealAmount), sum('discountAmount'))
  return { totalNeedAmount, totalRealAmount, totalDueAmount }
}

/** How the suppliers stand that a list asks for. */
function supplierBalances(query: SupplierBalanceQuery) {
  // An empty bound means no limit, while 0 is a real one; both bounds include their own value.
  // Several types come joined by commas, and a supplier must have every one of them. One without a
  // level counts as level 0.
  const { supplierType = '', levelIdList, balanceFrom = '', balanceTo = '' } = query
  const types = supplierType.split(',')
  return search(suppliers.all(), query.supplierName, 'supplierName', 'cellphone')
    .filter(({ levelId = 0 }) => levelIdList?.includes(levelId) ?? true)
    .filter(supplier => types.every(type => supplier.supplierType.includes(type)))
    .map(supplier => ({ ...supplier, balance: debtOf(supplier.id) }))
    .filter(
      ({ balance }) =>
        (balanceFrom === '' || balance >= Number(balanceFrom)) &&
        (balanceTo === '' || balance <= Number(balanceTo)),
    )
}

// The list sorts by "name", but the rows carry it as supplierName.
serve(querySupplierBalanceList, ({ body }) =>
  page(supplierBalances(body), { ...body, sidx: body.sidx === 'name' ? 'supplierName' : body.sidx }),
)

serve(getSupplierSituation, ({ body }) => {
  const balances = supplierBalances(body).map(({ balance }) => balance)
  // A balance above 0 is a debt to the supplier, one below 0 a credit. Suppliers at exactly 0
  // appear in neither count, and the credit total keeps its minus sign.
  const debts = balances.filter(balance => balance > 0)
  const credits = balances.filter(balance => balance < 0)
  return {
    debtCount: debts.length,
    debtAmount: accSum(debts),
    balanceCount: credits.length,
    balanceAmount: accSum(credits),
  }
})

/** The bills of a time, the latest first. */
export const billsOf = (wanted: Partial<SupplierBill>, ...time: [begin?: Bound, end?: Bound]) =>
  supplierBills
    .rows(wanted)
    .filter(({ businessTime }) => between(businessTime, ...time))
    .toReversed()

serve(querySupplierRecordList, ({ body, query }) => {
  const { supplierId, businessSn, businessItem } = body
  // A number is looked up twice, as the bill's own and as the one it refers to, so that a document
  // shows up with the bills about it. The supplier is then not part of the filter.
  const wanted = businessSn
    ? [
        { sn: businessSn, businessItem },
        { businessSn, businessItem },
      ]
    : [{ supplierId }]
  const found = wanted.flatMap(one => billsOf(one, body.createTimeBegin, body.createTimeEnd))
  // A bill that refers to no other document shows its own number. Bills without a needed amount,
  // such as plain payments, get no due amount.
  const rows = found.map(bill => ({
    ...bill,
    businessSn: bill.businessSn ?? bill.sn,
    businessItemName: bill.businessItemName ?? itemName(bill.businessItem),
    supplierName: suppliers.find(bill.supplierId)?.supplierName ?? '',
    balanceDueAmount: bill.needAmount ? sumsOf([bill]).totalDueAmount : undefined,
  }))
  // The totals cover all bills found, not just the page.
  return page(rows, query, sumsOf(found))
})
