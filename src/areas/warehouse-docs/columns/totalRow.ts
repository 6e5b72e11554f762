import { accSum } from '@/common/decimals'
import { valueOf } from '@/kit/table/rows/gridRows'
import type { TableColumn } from '@/kit/table/types'

/** The sums of all columns with `isTotal`, under their name in the first column that is not there to be tapped. */
export const totalRow = (columns: readonly TableColumn[], rows: readonly object[]) => ({
  ...Object.fromEntries(
    columns
      .filter(({ isTotal }) => isTotal)
      .map(({ field }) => [field, accSum(rows.map(row => valueOf(row, field)))]),
  ),
  [columns.find(({ field }) => field !== 'operation')?.field ?? '']: '合计',
})
