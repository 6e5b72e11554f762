import type { OrderSku } from '@/areas/production'
import type { CutRow } from './numbering'

/** A size of the table. It can stand there several times, for bundles of other sizes. */
export interface SizeColumn {
  sizeId: number
  name: string
  /** 0 is the first one. */
  copy: number
}

/**
 * A colour of the table; a colour can have several rows. Under the names of its columns stand the pieces in a bundle
 * and the bundles of that many pieces. The server gets these names too: 12, 12^1, bundleNumber12^1.
 */
export interface TableRow {
  colorId: number
  colorName: string
  /** What is entered goes to the right, too. */
  column_copy: boolean
  [field: string]: number | string | boolean
}

export const piecesField = ({ sizeId, copy }: SizeColumn) => (copy ? `${sizeId}^${copy}` : String(sizeId))
export const bundlesField = (column: SizeColumn) => `bundleNumber${piecesField(column)}`
export const titleOf = ({ name, copy }: SizeColumn) => (copy ? `${name}^${copy}` : name)

/** Bundles are one each until somebody says otherwise. */
const emptyCells = (columns: readonly SizeColumn[]) =>
  Object.fromEntries(
    columns.flatMap(column => [
      [piecesField(column), 0],
      [bundlesField(column), 1],
    ]),
  )

export const newRow = (color: { id: number; name: string }, columns: readonly SizeColumn[]): TableRow => ({
  colorId: color.id,
  colorName: color.name,
  column_copy: true,
  ...emptyCells(columns),
})

/** What the rows have for new columns. */
export const withColumns = (rows: readonly TableRow[], columns: readonly SizeColumn[], copies?: boolean) =>
  rows.map(row => ({ ...row, ...emptyCells(columns), ...(copies && { column_copy: true }) }))

/** The size once more, behind its last copy. */
export function withCopy(columns: readonly SizeColumn[], { sizeId, name }: SizeColumn) {
  const last = columns.filter(column => column.sizeId === sizeId).toSorted((a, b) => b.copy - a.copy)[0]
  const copy: SizeColumn = { sizeId, name, copy: (last?.copy ?? 0) + 1 }
  return { copy, columns: columns.toSpliced(columns.findIndex(column => column === last) + 1, 0, copy) }
}

interface Edit {
  rowIndex: number
  field: string
  value: number
  /** Rows below take it too. */
  vertical: boolean
}

/** What was entered in one cell, copied to where the ticks say. */
export function copied(rows: readonly TableRow[], columns: readonly SizeColumn[], edit: Edit): TableRow[] {
  const { rowIndex, field, value, vertical } = edit
  const fields = columns.map(field.startsWith('bundleNumber') ? bundlesField : piecesField)
  const right = fields.slice(fields.indexOf(field))
  const goesRight = rows[rowIndex]?.column_copy
  return rows.map((row, index) => {
    if (index < rowIndex || (index > rowIndex && !vertical)) return row
    const taken = goesRight && row.column_copy ? right : [field]
    return { ...row, ...Object.fromEntries(taken.map(name => [name, value])) }
  })
}

/** The filled cells of colours and sizes that the order has: size by size, and within it from top to bottom. */
export function cutRows(
  rows: readonly TableRow[],
  columns: readonly SizeColumn[],
  lines: readonly OrderSku[],
  record: number,
): CutRow[] {
  const skus = new Map(lines.map(line => [`${line.colorId}:${line.sizeId}`, line]))
  return columns.flatMap(column =>
    rows.flatMap(row => {
      const sku = skus.get(`${row.colorId}:${column.sizeId}`)
      const number = Number(row[piecesField(column)])
      if (!sku || !number) return []
      const { colorId, colorName } = row
      const { sizeId, name: sizeName } = column
      const { goodsId, skuId } = sku
      const bundleNumber = Number(row[bundlesField(column)])
      const field = piecesField(column)
      return { colorId, colorName, sizeId, sizeName, goodsId, skuId, number, bundleNumber, field, record }
    }),
  )
}
