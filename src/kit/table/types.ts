import type { VNodeChild } from 'vue'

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
 */
export interface TableColumn<Row = never> {
  /** Key of the value in each row; a group of columns has a name of its own here. */
  field: string
  key?: string
  title?: string
  /** Unless given, numbers stand right and texts left. */
  align?: 'left' | 'center' | 'right'
  /** In pixels. Columns without a width share what the others leave. */
  width?: number | string
  fixed?: 'left' | 'right'
  /** Cuts longer texts after this many lines, one by default. */
  ellipsis?: { lineClamp?: number }
  /** The columns under a common header. */
  children?: TableColumn<Row>[]
  /** "checkbox" makes the column that selects rows; anything else is the screen's own. */
  type?: string
  /** Present on sortable columns. */
  sortBy?: SortOrder
  headerClass?: string
  renderBodyCell?(cell: BodyCell<Row>): VNodeChild
  renderHeaderCell?(cell: HeaderCell<Row>): VNodeChild
  renderFooterCell?(cell: FooterCell<Row>): VNodeChild

  /** "none" keeps the column of a quantity grid from being edited. */
  edit?: string
  /** What the editor takes: numbers in a quantity grid, text elsewhere, unless given. */
  editType?: 'text' | 'number'
  /** The confirmed value becomes a number whatever the editor takes. */
  number?: boolean
  popupTitle?: string
  popupPlaceholder?: string
  tagType?: 'input' | 'textarea' | 'attachment'
  /** A tap on the header fills the column. */
  isBatchEdit?: boolean
  /** Taps go to the screen in place of the editor. */
  customEditCell?: boolean

  [own: string]: unknown
}

/** Cells can also be drawn in slots that name the field. */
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
  /** In a table with `maxHeight`, the header, or the footer and the total row, stay in view. On by default. */
  fixedHeader?: boolean
  fixedFooter?: boolean
  maxHeight?: number | string
  /** The table is at least this wide, and its columns share the width. */
  scrollWidth?: number | string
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

export interface VirtualScrollOption {
  /** Draws only the rows in view. Without a word from the screen, long tables do so. */
  enable?: boolean
  minRowHeight?: number
  /** Rows kept ready above and below, as a multiple of the rows in view. */
  bufferScale?: number
  /** Called when the table first shows and whenever other rows come into view. */
  scrolling?(rows: { visibleStartIndex: number; visibleEndIndex: number }): void
}

export interface TableProps<Row extends object> extends GridProps<Row> {
  /**
   * "subTotal" is a quantity grid with sums, where taps on names and headers fill whole rows and columns.
   * "none" edits only the cells listed; anything else, such as "single", all but those in `noEditFields`.
   */
  editMode?: string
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
  /** "inBoundOrder": rows hold more than figures, so only columns are summed. */
  from?: string

  noEditFields?: string[]
  editColumns?: string[]
  /** Positions of rows; a text means all. */
  editRows?: number[] | string
  /** Decides alone which cells are edited in mode "none". */
  customEditCellFlag?(row: NoInfer<Row>, rowIndex: number, column: TableColumn<NoInfer<Row>>): boolean
  /** Filling a column leaves out the rows that have no value in it. */
  noEditNoNum?: boolean
  /** What becomes of the text typed so far. */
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

  headerCellClass?: string[]
  /** Further classes of the headers of these fields. */
  headClassCellByField?: Record<string, string[]>
  firstColumnClass?: string[]
  lastColumnClass?: string[]
  /** Takes the taps: the table then neither reports them nor edits. */
  eventCustomOption?: EventCustomOption<NoInfer<Row>>
}

export interface EventCustomOption<Row> {
  bodyCellClick?(cell: Tapped<BodyCell<Row>>): void
  headerCellClick?(cell: Tapped<HeaderCell<Row>>): void
  footerCellClick?(cell: Tapped<FooterCell<Row>>): void
}
