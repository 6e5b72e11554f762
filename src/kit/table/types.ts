import type { VNodeChild } from 'vue'
import type { NumberRule } from '../fields/typing/typedNumber'

export type SortOrder = '' | 'asc' | 'desc'
export type RowKey = string | number

export interface BodyCell<Row> {
  row: Row
  column: TableColumn<Row>
  rowIndex: number
}
export interface HeaderCell<Row> {
  column: TableColumn<Row>
  /** Of the header row. */
  rowIndex: number
}
export interface FooterCell<Row> {
  row: Record<string, unknown>
  column: TableColumn<Row>
  rowIndex: number
}

export type Tapped<Cell> = Cell & { event: MouseEvent }

/**
 * Fields that only its screen knows stay on a column and come back in every event.
 * `Row` is named where a column draws its own cells; a column without it suits every table.
 * `places`, `minus` and `max` say which numbers can be typed: whole ones unless told otherwise.
 */
export interface TableColumn<Row = never> extends NumberRule {
  /** Key of the value in each row; a group of columns has a name of its own here. */
  field: string
  key?: string
  title?: string
  /** Unless given, numbers stand right and texts left. */
  align?: 'left' | 'center' | 'right'
  /** In pixels. Columns without a width share what the others leave; figures always have room. */
  width?: number | string
  fixed?: 'left' | 'right'
  /** Cuts longer texts after this many lines, one by default. */
  ellipsis?: { lineClamp?: number }
  /** The columns under a common header. */
  children?: TableColumn<Row>[]
  /** The column that selects rows. */
  type?: 'checkbox'
  /** Present on sortable columns. */
  sortBy?: SortOrder
  headerClass?: string
  renderBodyCell?(cell: BodyCell<Row>): VNodeChild
  renderHeaderCell?(cell: HeaderCell<Row>): VNodeChild
  renderFooterCell?(cell: FooterCell<Row>): VNodeChild

  /** Keeps the column of a quantity grid from being edited. */
  edit?: 'none'
  /** What the editor takes: numbers in a quantity grid, text elsewhere, unless given. */
  editType?: 'text' | 'number'
  /** The same as `editType: 'number'`. */
  number?: boolean
  popupTitle?: string
  popupPlaceholder?: string
  /** Of an "attachment" column each value is a list of files, which its cells show. */
  tagType?: 'input' | 'textarea' | 'attachment'
  /** How many files a cell takes. */
  maxCount?: number
  /** A tap on the header fills the column. */
  isBatchEdit?: boolean
  /** Taps go to the screen in place of the editor. */
  customEditCell?: boolean

  [own: string]: unknown
}

/**
 * Cells can also be drawn in slots that name the field. Long tables hand the elements of a row that leaves the view to
 * the one that enters: what a slot shows comes from its row, and is not kept in parts of its own.
 */
export interface TableSlots<Row> {
  [body: `body-${string}`]: (cell: BodyCell<Row>) => unknown
  [header: `header-${string}`]: (cell: HeaderCell<Row>) => unknown
  [footer: `footer-${string}`]: (cell: FooterCell<Row>) => unknown
}

export interface CellSpan {
  /** 0 hides a cell that another one covers. */
  rowspan?: number
  colspan?: number
}

export interface CellSpanOption<Row> {
  bodyCellSpan(cell: BodyCell<Row>): CellSpan | undefined
}

export interface GridProps<Row extends object> {
  columns?: TableColumn<NoInfer<Row>>[]
  tableData?: Row[]
  footerData?: object[]
  /** With it, the table scrolls by itself: header, footer and total row stay in view. */
  maxHeight?: number | string
  /** The table is at least this wide, and its columns share the width. */
  scrollWidth?: number | string
  /** Field of the column with which a wide table opens, beside the fixed ones. */
  startAt?: string
  /** Lines between rows (on by default), between columns, and around the table. */
  borderX?: boolean
  borderY?: boolean
  borderAround?: boolean
  /** Tells the rows of a selection apart; their position does so without it. */
  rowKeyFieldName?: string
  cellSpanOption?: CellSpanOption<NoInfer<Row>>
  cellStyleOption?: CellStyleOption<NoInfer<Row>>
  rowStyleOption?: { stripe?: boolean; clickHighlight?: boolean }
  /** Marks the cell tapped last. On by default. */
  cellSelectionOption?: { enable?: boolean }
  checkboxOption?: CheckboxOption<NoInfer<Row>>
  sortOption?: { sortChange?(orders: Record<string, SortOrder>): void }
  virtualScrollOption?: VirtualScrollOption
  columnHiddenOption?: { defaultHiddenColumnKeys: string[] }
}

export interface CellStyleOption<Row> {
  headerCellClass?(cell: HeaderCell<Row>): string
  bodyCellClass?(cell: BodyCell<Row>): string
  footerCellClass?(cell: FooterCell<Row>): string
}

export interface CheckboxOption<Row> {
  /** Given, the screen keeps the selection; else the table does, from `defaultSelectedRowKeys` on. */
  selectedRowKeys?: RowKey[]
  defaultSelectedRowKeys?: RowKey[]
  selectedRowChange?(change: { row: Row; isSelected: boolean; selectedRowKeys: RowKey[] }): void
  selectedAllChange?(change: { isSelected: boolean; selectedRowKeys: RowKey[] }): void
}

interface VirtualScrollOption {
  /** Draws only the rows in view. Without a word from the screen, long tables do so. */
  enable?: boolean
  minRowHeight?: number
  /** Rows kept ready above and below, as a multiple of the rows in view. */
  bufferScale?: number
  /** Called when the table first shows and, with `enable`, whenever other rows come into view. */
  scrolling?(rows: { visibleStartIndex: number; visibleEndIndex: number }): void
}

/** What a table adds to the grid; it hands everything else on. */
export interface TableProps<Row extends object> extends /* @vue-ignore */ GridProps<Row> {
  columns?: TableColumn<NoInfer<Row>>[]
  tableData?: Row[]
  columnHiddenOption?: GridProps<Row>['columnHiddenOption']
  cellStyleOption?: CellStyleOption<NoInfer<Row>>

  /**
   * "subTotal" is a quantity grid with sums, where taps on names and headers fill whole rows and columns.
   * "none" edits only the cells listed, "single" all but those in `noEditFields`.
   */
  editMode?: 'subTotal' | 'none' | 'single'
  /** Field of each row's name, such as the colour. */
  firstColumnField?: string
  /** In a quantity grid: field of each row's sum, and name of the total row. */
  lastColumnField?: string
  subTotalText?: string
  /** In other tables: field of each row's sum, and name of the total row. Each is left out when empty. */
  lastColumnTotal?: string
  lastRowTotal?: string
  /** Further figures of a column, under its field followed by one of these names, are summed apart. */
  restFieldTotal?: string[]
  /** Rows hold more than figures, so only columns are summed. */
  from?: 'inBoundOrder'

  noEditFields?: string[]
  editColumns?: string[]
  /** Positions of rows. */
  editRows?: number[] | 'all'
  /** Decides alone which cells are edited in mode "none". */
  customEditCellFlag?(row: NoInfer<Row>, rowIndex: number, column: TableColumn<NoInfer<Row>>): boolean
  /** Marks a cell whose value cannot stay as it is. */
  customEditCellError?(row: NoInfer<Row>, column: TableColumn<NoInfer<Row>>): boolean
  /** A row has only the sizes that it has values for: the other cells are grey and take nothing. */
  noEditNoNum?: boolean
  /** Decimals that can be typed where the column does not say. */
  places?: number
  /** What becomes of the text typed so far, within what the column allows. */
  pipeEditFn?(text: string, field: string, rowIndex: number): string | number
  /** False stops whatever a tap would do. */
  onBeforeEdit?(
    column: TableColumn<NoInfer<Row>>,
    rowIndex: number,
    isHeader: boolean,
    row?: NoInfer<Row>,
  ): boolean
  onAfterEdit?(
    rows: NoInfer<Row>[],
    column: TableColumn<NoInfer<Row>>,
    rowIndex: number,
    value: unknown,
    isHeader: boolean,
  ): void

  /** Classes of all headers, of those of some fields, of the first column and of the sums. */
  headerCellClass?: string[]
  headClassCellByField?: Record<string, string[]>
  firstColumnClass?: string[]
  lastColumnClass?: string[]
  /** Takes the taps: the table then neither reports them nor edits. */
  eventCustomOption?: EventCustomOption<NoInfer<Row>>
}

interface EventCustomOption<Row> {
  bodyCellClick?(cell: Tapped<BodyCell<Row>>): void
  headerCellClick?(cell: Tapped<HeaderCell<Row>>): void
  footerCellClick?(cell: Tapped<FooterCell<Row>>): void
}
