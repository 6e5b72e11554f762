/*
 * Describes the columns of a fee table; the number and amount columns appear only if their titles
 * are given, so `feeColumns()` yields just name and price.
 */
import { preFixMonySymbol } from '@/kit/table/cells/moneyCell'
import type { TableColumn } from '@/kit/table/types'

/**
 * One renderer for prices and amounts, in body and footer alike.
 */
const money = preFixMonySymbol()

/** Fee items, with what they cost for all pieces unless nobody knows how many there are. */
export const feeColumns = (numberTitle?: string, amountTitle?: string): TableColumn[] => [
  {
    field: 'name',
    title: '费用项',
    fixed: 'left',
    width: 76,
    ellipsis: { lineClamp: 2 },
    popupTitle: '费用项',
    popupPlaceholder: '请输入',
  },
  {
    field: 'price',
    title: '单价',
    number: true,
    places: 2,
    popupTitle: '单价',
    popupPlaceholder: '请输入',
    renderBodyCell: money,
    renderFooterCell: money,
  },
  ...(numberTitle ? [{ field: 'number', title: numberTitle, number: true }] : []),
  ...(amountTitle
    ? [{ field: 'amount', title: amountTitle, number: true, renderBodyCell: money, renderFooterCell: money }]
    : []),
]
