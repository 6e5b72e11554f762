import { accAdd } from '@/common/decimals'
import { valueOf } from './rows/gridRows'

interface TotalsRule {
  /** Field of each row's name; it is not summed. */
  firstColumnField: string
  /** Field that takes each row's sum; none without it. */
  rowTotalField?: string
  /** Name of the total row; none without it. */
  totalRowName?: string
  /** Further figures of a column, under its field followed by one of these names: each kind has sums of its own. */
  restFieldTotal?: readonly string[]
  /** Rows hold more than figures: only those in columns count. */
  columnsOnly?: boolean
}

type Sums = Record<string, unknown>

/** An empty cell counts as 0. A sum over text that is no number is none either, so that nobody trusts it. */
const amountOf = (value: unknown) => (value === undefined ? 0 : Number(value))

function add(sums: Sums, field: string, value: unknown) {
  sums[field] = accAdd(amountOf(sums[field]), amountOf(value))
}

/** Copies of the rows with their sums, and the row of the columns' sums. */
export function tableDataCalcFn<Row extends object>(
  rows: readonly Row[],
  fields: readonly string[],
  rule: TotalsRule,
) {
  const { firstColumnField, rowTotalField, totalRowName, restFieldTotal = [], columnsOnly } = rule
  const rowSums = rowTotalField ? ['', ...restFieldTotal].map(rest => rowTotalField + rest) : []
  const figures = fields.filter(field => field !== firstColumnField && field !== rowTotalField)
  const restSums = new Map(
    figures.flatMap(field => restFieldTotal.map(rest => [field + rest, `${rowTotalField}${rest}`] as const)),
  )
  const zeros = (keys: Iterable<string>) => Object.fromEntries(Array.from(keys, key => [key, 0]))
  const totalRow: Sums = {
    ...zeros([...figures, ...restSums.keys(), ...rowSums]),
    [firstColumnField]: totalRowName,
  }

  const summedRows = rows.map(row => {
    const values = { ...row }
    const copy: Sums = { ...values, ...zeros(rowSums) }
    for (const [field, value] of Object.entries(values)) {
      if (field === firstColumnField || rowSums.includes(field)) continue
      add(totalRow, field, value)
      if (!rowTotalField) continue
      const restSum = restSums.get(field)
      if (restSum) add(copy, restSum, value)
      else if (!columnsOnly || figures.includes(field)) add(copy, rowTotalField, value)
    }
    for (const field of rowSums) add(totalRow, field, copy[field])
    return copy as Row
  })
  return { rows: summedRows, totalRow: totalRowName ? (totalRow as Row) : undefined }
}

/** Rows that read the same as before stay the same, so that only the others are drawn anew. */
export function keepUnchanged<Row extends object>(rows: Row[], before: readonly Row[] = []) {
  return rows.map((row, index) => {
    const old = before[index]
    const isSame = old && Object.entries(row).every(([field, value]) => Object.is(valueOf(old, field), value))
    return isSame && Object.keys(old).length === Object.keys(row).length ? old : row
  })
}
