import { CURRENCYSYMBOL } from '@/common/constants'
import { valueOf } from '../rows/gridRows'

/** Draws the amounts of a column with "￥" before them, otherwise as they are. */
export function preFixMonySymbol() {
  return ({ row, column }: { row: object; column: { field: string } }) => {
    const amount = valueOf(row, column.field)
    return amount === null || amount === undefined ? '' : `${CURRENCYSYMBOL}${String(amount)}`
  }
}
