/*
 * Cell renderers and column presets that the purchase tables spread into their columns. The
 * renderers read the row by the field of the column, so one function serves many columns.
 */
import { handleCurrencySymbol } from '@/common/numberText'
import { isEmptyValue } from '@/common/values'
import { valueOf } from '@/kit/table/rows/gridRows'
import type { TableColumn } from '@/kit/table/types'

interface Cell {
  row: object
  column: { field: string }
}

/** "-" for what is not known; 0 is a value. */
export function orDash({ row, column }: Cell) {
  const value = valueOf(row, column.field)
  return isEmptyValue(value) ? '-' : String(value)
}

/**
 * Body and footer share it. A missing result becomes an empty cell instead of the text
 * "undefined".
 */
const inMoney = ({ row, column }: Cell) =>
  String(handleCurrencySymbol(valueOf(row, column.field) as number | undefined) ?? '')

export const money = { renderBodyCell: inMoney, renderFooterCell: inMoney, align: 'right' } as const

/** Typed figures have room for seven digits. */
export const typed = { editType: 'number', places: 4, align: 'right', width: 68 } as const

/** Columns that tell costs. */
export const COSTS = ['price', 'purchasePrice', 'purchaseUnitAmount', 'basePrice', 'purchaseAmount']

/**
 * With `mayKnow` false, `price` is dropped and `purchaseNumber` stays; order is kept.
 */
export const withoutCosts = <Column extends TableColumn>(columns: readonly Column[], mayKnow: boolean) =>
  columns.filter(({ field }) => mayKnow || !COSTS.includes(field))
