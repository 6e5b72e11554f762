interface TableCell<Row> {
  row: Row
  column: { field: string }
  rowIndex: number
}

/** Merges the cells of consecutive rows that share an id, in the merged fields only. */
export function bodyCellSpan<Row>(
  { row, column, rowIndex }: TableCell<Row>,
  rows: readonly Row[],
  mergedFields: readonly string[],
  idField: keyof Row,
) {
  if (!mergedFields.includes(column.field)) return undefined
  const hasSameId = (index: number) => index in rows && rows[index]?.[idField] === row[idField]
  if (hasSameId(rowIndex - 1)) return { rowspan: 0, colspan: 0 }
  let end = rowIndex + 1
  while (hasSameId(end)) end++
  return end - rowIndex > 1 ? { rowspan: end - rowIndex, colspan: 1 } : undefined
}

/** Spans for lines by SKU: a style and a colour stand once over theirs. `color` tells a colour from that of other styles. */
export const styleSpans = <Row extends { goodsId: number; color: string }>(rows: () => readonly Row[]) => ({
  bodyCellSpan: (cell: TableCell<Row>) =>
    bodyCellSpan(cell, rows(), ['goodsName'], 'goodsId') ??
    bodyCellSpan(cell, rows(), ['colorName'], 'color'),
})

/** The text of a cell; "-" for 0 and for no value, except in rows whose `key` field holds `value`. */
export function cellTextOrDash<Row extends object>(
  { row, column }: Pick<TableCell<Row>, 'row' | 'column'>,
  key: keyof Row,
  value: unknown,
) {
  const text = row[column.field as keyof Row]
  return text || row[key] === value ? String(text ?? '') : '-'
}
