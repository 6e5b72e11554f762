/*
 * Draws the body, cut, header and footer rows of a table as Vue functional components that keep no
 * state of their own. Each row takes the shared plan, turns its cells into content and classes,
 * and hands both to drawCell, which makes the td or th. Content comes from the screen's slot
 * first, then from the column's own render function, then from the plain value or title. Checkbox
 * columns in body and header get their mark before any slot is asked.
 */
import {
  defineAsyncComponent,
  h,
  type FunctionalComponent,
  type Slots,
  type VNodeArrayChildren,
  type VNodeChild,
} from 'vue'
import type { UploadItem } from '@/common/attachments'
import type { HeaderSlot, Leaf } from '../columns/columnLayout'
import { isFigure } from '../figures'
import { drawnCells, type CutCell, type DrawnCell } from './rowSpans'
import type {
  BodyCell,
  CellSpan,
  CellSpanOption,
  CellStyleOption,
  FooterCell,
  HeaderCell,
  TableColumn,
} from '../types'

/** What the rows of a table share. A row is drawn anew only when this is replaced or its own input changes. */
export interface GridPlan {
  leaves: Leaf<object>[]
  /** The screen's own drawing, in slots named like "body-price". */
  slots: Slots
  spans?: CellSpanOption<object>
  /**
   * Each may add classes to a cell; a hook left out adds nothing.
   */
  styles: CellStyleOption<object>[]
}

interface RowProps {
  key?: PropertyKey
  row: object
  rowIndex: number
  plan: GridPlan
}
interface BodyRowProps extends RowProps {
  rowClass?: string
  isChecked?: boolean
  /** Field of the cell tapped last, when that is in this row. */
  tappedField?: string
}
interface HeaderRowProps {
  key?: PropertyKey
  headers: HeaderSlot<object>[]
  rowIndex: number
  plan: GridPlan
  /** How many rows are selected. */
  checked?: 'all' | 'some'
}

// Few tables hold files.
const CellFiles = defineAsyncComponent(() => import('../cells/CellFiles.vue'))

export const valueOf = (row: object, field: string) => (row as Record<string, unknown>)[field]

/** A sum over something that is no number reads "-". */
function plainContent(value: unknown) {
  // Numbers stay numbers, so 0 is drawn and still counts as a figure, while the "-" for NaN does
  // not.
  if (value === null || value === undefined) return ''
  if (typeof value === 'number') return Number.isNaN(value) ? '-' : value
  return String(value)
}

const checkMark = (state = '') => h('i', { class: `zd-grid-check ${state}` })

/** Cuts long texts, and keeps what spans many rows in view as long as one of them is. */
function boxAround({ ellipsis }: TableColumn<object>, { rowspan = 1 }: CellSpan = {}) {
  // An ellipsis without lineClamp cuts to one line. With neither a cut nor a rowspan above 1, the
  // cell goes without the extra div.
  const lines = ellipsis && (ellipsis.lineClamp ?? 1)
  const isTall = rowspan > 1
  if (!lines && !isTall) return undefined
  return {
    class: { 'zd-grid-cut': lines, 'zd-grid-follow': isTall },
    style: lines && `-webkit-line-clamp:${lines}`,
  }
}

/** Sizes such as 165/84A have a second line for what comes after the stroke. */
const withBreaks = (text: string) => text.replace(/(\d\/)(?=\d)/g, '$1\u200B')

function drawCell(tag: 'td' | 'th', attributes: object, content: VNodeChild, box?: object) {
  // Plain text needs no node of its own.
  const isText = typeof content === 'string' || typeof content === 'number'
  // Only content that is itself a string or number gets the breaks; nodes from a slot stay as they
  // are. The pattern looks ahead without taking the next digit, so 1/2/3 breaks after both
  // strokes.
  const children: string | VNodeArrayChildren = isText ? withBreaks(String(content)) : [content]
  return h(tag, attributes, box ? [h('div', box, children)] : children)
}

function bodyContent(cell: BodyCell<object>, slots: Slots, isChecked?: boolean): VNodeChild {
  const { row, column } = cell
  if (column.type === 'checkbox') return checkMark(isChecked ? 'is-all' : '')
  const slot = slots[`body-${column.field}`]
  if (slot) return slot(cell)
  if (column.renderBodyCell) return column.renderBodyCell(cell)
  const value = valueOf(row, column.field)
  return column.tagType === 'attachment'
    ? h(CellFiles, { files: value as UploadItem[] })
    : plainContent(value)
}

function drawBodyCell({ leaf, span }: DrawnCell<object>, props: BodyRowProps) {
  // Without a leaf there is no column to ask for content or classes: the cell only fills its span.
  if (!leaf) return h('td', { ...span })
  const { row, rowIndex, plan } = props
  const { column, cellClass, stop } = leaf
  const cell = { row, column, rowIndex }
  let classes = cellClass
  if (column.field === props.tappedField) classes += ' is-tapped'
  for (const style of plan.styles) classes += ` ${style.bodyCellClass?.(cell) ?? ''}`
  const content = bodyContent(cell, plan.slots, props.isChecked)
  // Judged by the content as drawn, not by the row's value: a renderer that returns "12%" gets the
  // class, one that returns a node does not.
  if (isFigure(content)) classes += ' is-figure'
  return drawCell('td', { ...span, class: classes, style: stop }, content, boxAround(column, span))
}

export const GridBodyRow: FunctionalComponent<BodyRowProps> = props => {
  const { row, rowIndex, plan } = props
  const cells = drawnCells(plan.leaves, plan.spans, { row, rowIndex })
  return h(
    'tr',
    { class: props.rowClass },
    cells.map(cell => drawBodyCell(cell, props)),
  )
}
// A new prop must be listed here as well: Vue puts names that are not declared on the tr as
// attributes, and props would lack them.
GridBodyRow.props = ['row', 'rowIndex', 'plan', 'rowClass', 'isChecked', 'tappedField']

interface CutRowProps {
  cells: CutCell<object>[]
  plan: GridPlan
  tapped?: { rowIndex: number; field: string }
}

/** Takes no room itself: its cells reach into the rows drawn after it. */
export const GridCutRow: FunctionalComponent<CutRowProps> = ({ cells, plan, tapped }) => {
  // A cell with a from is drawn with the row and index given there, so renderers and style hooks
  // see that row; one without is just a gap.
  const drawn = cells.map(({ from, ...cell }) => {
    if (!from) return h('td', { class: 'is-gap', ...cell.span })
    // The field alone would mark this column's cell whichever row it came from, so the row index
    // must match too.
    const tappedField = tapped?.rowIndex === from.rowIndex ? tapped.field : undefined
    return drawBodyCell(cell, { ...from, plan, tappedField })
  })
  return h('tr', { class: 'is-cut' }, drawn)
}
GridCutRow.props = ['cells', 'plan', 'tapped']

function headerContent(cell: HeaderCell<object>, { plan, checked }: HeaderRowProps): VNodeChild {
  const { column } = cell
  // With nothing selected this passes undefined, and the mark falls back to its bare class.
  if (column.type === 'checkbox') return checkMark(checked && `is-${checked}`)
  const slot = plan.slots[`header-${column.field}`]
  const drawn = slot ? slot(cell) : column.renderHeaderCell ? column.renderHeaderCell(cell) : column.title
  // Only undefined leaves out the sign; other values become part of its class.
  return column.sortBy === undefined ? drawn : [drawn, h('i', { class: `zd-grid-sort is-${column.sortBy}` })]
}

export const GridHeaderRow: FunctionalComponent<HeaderRowProps> = props => {
  const { headers, rowIndex, plan } = props
  // The headers bring their own spans, so neither the leaves nor the spans of the plan are used
  // here.
  const cells = headers.map(({ column, cellClass, stop, colspan, rowspan }) => {
    const cell = { column, rowIndex }
    let classes = `${cellClass} ${column.headerClass ?? ''}`
    for (const style of plan.styles) classes += ` ${style.headerCellClass?.(cell) ?? ''}`
    return drawCell('th', { colspan, rowspan, class: classes, style: stop }, headerContent(cell, props))
  })
  return h('tr', cells)
}
GridHeaderRow.props = ['headers', 'rowIndex', 'plan', 'checked']

function footerContent(cell: FooterCell<object>, slots: Slots): VNodeChild {
  const { row, column } = cell
  const slot = slots[`footer-${column.field}`]
  if (slot) return slot(cell)
  // A sum missing from the row is drawn as an empty cell.
  return column.renderFooterCell ? column.renderFooterCell(cell) : plainContent(row[column.field])
}

export const GridFooterRow: FunctionalComponent<RowProps> = ({ row, rowIndex, plan }) => {
  // The plan's spans are not handed on, so cells merged in the body leave the footer as it is.
  const cells = drawnCells(plan.leaves).map(({ leaf, span }) => {
    if (!leaf) return h('td', { ...span })
    const { column, cellClass, stop } = leaf
    const cell = { row: row as Record<string, unknown>, column, rowIndex }
    let classes = cellClass
    for (const style of plan.styles) classes += ` ${style.footerCellClass?.(cell) ?? ''}`
    const content = footerContent(cell, plan.slots)
    if (isFigure(content)) classes += ' is-figure'
    // No box is passed, so an ellipsis on the column does not cut its sums.
    return drawCell('td', { class: classes, style: stop }, content)
  })
  return h('tr', cells)
}
GridFooterRow.props = ['row', 'rowIndex', 'plan']
