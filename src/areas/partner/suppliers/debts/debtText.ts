import { toNumberOrZero } from '@/common/decimals'
import { numberToCurrency } from '@/common/numberText'
import type { Supplier } from '../suppliers.api'

/** Like all money, but with every place that it has: opening debts may have four. */
export function debtText(amount: Supplier['balance']) {
  const debt = toNumberOrZero(amount)
  return numberToCurrency(debt, false, Number.isInteger(debt) ? 2 : 4)
}
