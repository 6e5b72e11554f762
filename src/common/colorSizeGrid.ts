/** One colour and size of a style, an order or a document; its further fields depend on where it comes from. */
export interface SkuLine {
  colorId?: number | string
  colorName?: string
  sizeId?: number | string
  sizeName?: string
  number?: number | string | null
  isDisable?: number | boolean | null
}

type Cell = number | string

/** One row of a colour × size grid: the colour's name, and under each size id what the grid shows of that size. */
export interface ColorSizeRow {
  color: string
  [sizeId: string]: Cell
}

interface StoreColorSizeRow extends ColorSizeRow {
  /** Name of the warehouse. */
  store: string
}

/** The part of a table column that these grids fill. */
export type GridColumn = {
  field: string
  key: string
  title: string
  align: 'center'
  fixed?: 'left'
  ellipsis?: { lineClamp: number }
}

export const COLOR_COLUMN: GridColumn = {
  field: 'color',
  key: 'color',
  title: '颜色/尺码',
  align: 'center',
  ellipsis: { lineClamp: 2 },
  fixed: 'left',
}

export const TOTAL_COLUMN: GridColumn = { field: 'total', key: 'total', title: '小计', align: 'center' }

interface LineOptions {
  /** Leave out disabled SKUs. */
  skipDisabled?: boolean
}

interface RowOptions<Line> extends LineOptions {
  /** Field with the colour's name. */
  nameField?: keyof Line
  valueField?: keyof Line
  /** Shown for 0 and for no value. */
  emptyValue?: Cell
}

function shownLines<Line extends SkuLine>(lines: readonly Line[], { skipDisabled }: LineOptions) {
  return skipDisabled ? lines.filter(line => !line.isDisable) : lines
}

/** Lines whose row reads the same share it; the last value of a size holds. */
function pivot<Line extends SkuLine, Row extends ColorSizeRow>(
  lines: readonly Line[],
  options: RowOptions<Line>,
  newRow: (line: Line) => Row,
) {
  const { valueField = 'number', emptyValue = '' } = options
  const rows = new Map<string, Row>()
  for (const line of shownLines(lines, options)) {
    const fresh = newRow(line)
    const names = JSON.stringify(fresh)
    const row: ColorSizeRow = rows.get(names) ?? fresh
    row[String(line.sizeId)] = (line[valueField] as Cell) || emptyValue
    if (row === fresh) rows.set(names, fresh)
  }
  return [...rows.values()]
}

/** One row for each colour name. */
export function handleTableData<Line extends SkuLine>(
  lines: readonly Line[],
  options: RowOptions<Line> = {},
): ColorSizeRow[] {
  const { nameField = 'colorName' } = options
  return pivot(lines, options, line => ({ color: String(line[nameField] ?? '') }))
}

/** One row for each warehouse and colour name. */
export function handleStoreTableData<Line extends SkuLine & { storehouseName?: string }>(
  lines: readonly Line[],
  options: RowOptions<Line> = {},
): StoreColorSizeRow[] {
  const { nameField = 'colorName' } = options
  return pivot(lines, options, line => ({
    store: line.storehouseName ?? '',
    color: String(line[nameField] ?? ''),
  }))
}

interface ColumnOptions<Line, Column> extends LineOptions {
  /** Field with the size's name. */
  titleField?: keyof Line
  firstColumns?: readonly Column[]
  lastColumn?: Column
}

/** The first columns, one column for each size in the order of the lines, and the last column. */
export function handleTableColumns<Line extends SkuLine, Column extends { field: string } = GridColumn>(
  lines: readonly Line[],
  options: ColumnOptions<Line, Column> = {},
): (GridColumn | Column)[] {
  const { titleField = 'sizeName', firstColumns = [COLOR_COLUMN], lastColumn } = options
  const columns = new Map<string, GridColumn | Column>(firstColumns.map(column => [column.field, column]))
  for (const line of shownLines(lines, options)) {
    const field = String(line.sizeId)
    if (!columns.has(field)) {
      columns.set(field, { field, key: field, title: String(line[titleField] ?? ''), align: 'center' })
    }
  }
  return lastColumn ? [...columns.values(), lastColumn] : [...columns.values()]
}

/** Cells by colour, then by size id. */
type GroupedSkus<Cell> = Record<string, Record<string, Cell>>

/**
 * The lines by colour id and size id, each reduced to its colour, its size and the copied fields. Number-like keys
 * come out in ascending order; `suffixKey` adds "_colorId" to the colour ids, which keeps the order of the lines.
 */
export function groupSkuByColorSize<Line extends SkuLine, Copied extends keyof Line>(
  lines: readonly Line[],
  copiedFields: readonly Copied[],
  suffixKey = false,
) {
  type Kept = 'colorId' | 'colorName' | 'sizeId' | 'sizeName' | Copied
  const fields: Kept[] = ['colorId', 'colorName', 'sizeId', 'sizeName', ...copiedFields]
  const grouped: GroupedSkus<Pick<Line, Kept>> = {}
  for (const line of lines) {
    const cell = Object.fromEntries(fields.map(field => [field, line[field]])) as Pick<Line, Kept>
    const color = `${line.colorId}${suffixKey ? '_colorId' : ''}`
    grouped[color] = { ...grouped[color], [String(line.sizeId)]: cell }
  }
  return grouped
}

/** That field of every cell, in order. */
export function flattenNestedIds<Cell, Field extends keyof Cell>(grouped: GroupedSkus<Cell>, field: Field) {
  return Object.values(grouped).flatMap(sizes => Object.values(sizes).map(cell => cell[field]))
}
