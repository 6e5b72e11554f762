import { widthOfFigure, type FigureLengths } from '../figures'
import type { TableColumn } from '../types'

/** What all cells of a column have in common. */
export interface Leaf<Row = never> {
  column: TableColumn<Row>
  width: number
  cellClass: string
  fixed?: 'left' | 'right'
  /** Where a fixed column comes to rest, unless at the very edge. */
  stop?: string
  /** The innermost of the fixed columns. */
  isEdge?: boolean
  /** Out of view, and so not drawn. */
  isAside?: boolean
}

export interface HeaderSlot<Row = never> {
  column: TableColumn<Row>
  colspan: number
  rowspan: number
  cellClass: string
  stop?: string
}

export interface ColumnLayout<Row = never> {
  leaves: Leaf<Row>[]
  /** Place of the column with which the table opens, or -1. */
  opening: number
  headerRows: HeaderSlot<Row>[][]
  width: number
}

const CHECKBOX_WIDTH = 44
const PADDING = 16
const SORT_MARK = 11
/** Room for the title on at most two lines, and at least for a colour's name, some words, or five digits. */
const LEAST = { fixed: 72, left: 56, center: 40, right: 40 }
const MOST = 88
/** Beside the longest figure. */
const CLEARANCE = 12
/** No phone draws them wider. */
const WIDEST_DIGIT = 10
/** The columns that stay in view leave room for one of the others. */
const BESIDE_FIXED = 100

interface LayoutOptions {
  /** Fields of columns that are not shown. */
  hidden?: string[]
  figures?: FigureLengths
  /** Those that got longer since the table was opened; their columns alone get wider. */
  grown?: FigureLengths
  /** Field of the column with which the table opens, and the width that is seen of it. */
  startAt?: string
  room?: number
  /** How much larger than designed the texts are. */
  scale?: number
  /** Width of the phone. */
  view?: number
}

function alignmentOf<Row>({ align, number, editType, type, children }: TableColumn<Row>) {
  if (align) return align
  if (children || type === 'checkbox') return 'center'
  return number || editType === 'number' ? 'right' : 'left'
}

function designedWidth<Row>(column: TableColumn<Row>, fixed: Leaf['fixed']) {
  const { width, type, title = '' } = column
  const given = parseFloat(String(width))
  if (given) return given
  if (type === 'checkbox') return CHECKBOX_WIDTH
  const length = [...title].reduce((sum, letter) => sum + (letter > '\u2e80' ? 13 : 8), 0)
  const least = LEAST[fixed ? 'fixed' : alignmentOf(column)]
  return Math.min(Math.max(length, least), MOST) + PADDING + ('sortBy' in column ? SORT_MARK : 0)
}

const roomForFigure = (length: number, scale: number) => Math.ceil(widthOfFigure(length) * scale) + CLEARANCE

/** As wide as the column says or its title asks for, but never too narrow for its figures. */
function widthOf<Row>(column: TableColumn<Row>, fixed: Leaf['fixed'], figure: number, scale: number) {
  // A name that stays in view is cut after some lines, and must not take the room of the figures.
  const grows = column.type !== 'checkbox' && !(fixed && column.ellipsis)
  const width = Math.ceil(designedWidth(column, fixed) * (grows ? scale : 1))
  if (figure * WIDEST_DIGIT * scale + CLEARANCE <= width) return width
  return Math.max(width, roomForFigure(figure, scale))
}

function classOf<Row>(column: TableColumn<Row>, fixed: Leaf['fixed'], isEdge = false) {
  const classes = [`is-${alignmentOf(column)}`]
  if (fixed) classes.push(`is-fixed is-fixed-${fixed}`)
  if (isEdge) classes.push('is-edge')
  return classes.join(' ')
}

function leavesOf<Row>(
  columns: TableColumn<Row>[],
  figures: FigureLengths,
  scale: number,
  inherited?: Leaf['fixed'],
): Leaf<Row>[] {
  return columns.flatMap(column => {
    const fixed = column.fixed ?? inherited
    if (column.children) return leavesOf(column.children, figures, scale, fixed)
    return { column, fixed, width: widthOf(column, fixed, figures[column.field] ?? 0, scale), cellClass: '' }
  })
}

function standAtEdge<Row>(inward: Leaf<Row>[], edge: 'left' | 'right') {
  let offset = 0
  let last: Leaf<Row> | undefined
  for (const leaf of inward) {
    if (leaf.fixed !== edge) continue
    if (offset) leaf.stop = `${edge}:${offset}px`
    offset += leaf.width
    last = leaf
  }
  if (last) last.isEdge = true
}

/** What the fixed columns leave. */
export const freeRoom = <Row>(leaves: readonly Leaf<Row>[], room: number) =>
  leaves.reduce((rest, { fixed, width }) => (fixed ? rest - width : rest), room)

/** On a small phone, or with large texts, the outermost scroll away with the rest: pictures first, then bins. */
function letGo<Row>(leaves: Leaf<Row>[], view: number, beside: number) {
  const atEdge = (edge: Leaf['fixed']) => leaves.filter(({ fixed }) => fixed === edge)
  const outer = [...atEdge('left').slice(0, -1), ...atEdge('right').slice(1).reverse()]
  for (const leaf of outer) {
    if (freeRoom(leaves, view) >= beside) return
    leaf.fixed = undefined
  }
}

/** The column to open with: what is typed in beside it must not be pushed out of sight by long figures. */
function openingOf<Row>(leaves: Leaf<Row>[], startAt: string | undefined, room: number) {
  const place = leaves.findIndex(({ column }) => column.field === startAt)
  const [start, next] = leaves.slice(Math.max(place, 0))
  if (!room || !start || start.column.editType || !next?.column.editType || next.fixed) return place
  return start.width + next.width > freeRoom(leaves, room) ? place + 1 : place
}

/** Of the column after those that fit, this much: it tells that there are more, and shows no part of a figure. */
const STRIP = 6

/** The columns that the table opens with fill the room: of a figure that is cut, the rest would be read as a number. */
function fillRoom<Row>(leaves: Leaf<Row>[], start: Leaf<Row> | undefined, room: number) {
  if (!start || start.fixed) return
  let free = freeRoom(leaves, room)
  if (start.width > free) return
  const moving = leaves.filter(({ fixed }) => !fixed)
  const fromStart = moving.slice(moving.indexOf(start))
  const cut = fromStart.findIndex(({ width }) => {
    const isCut = width > free
    if (!isCut) free -= width
    return isCut
  })
  const isHeldAtRight = leaves.some(({ fixed }) => fixed === 'right')
  // Where all have room, the phone shares out what is left.
  if (cut < 0 && !isHeldAtRight) return
  const widened = cut < 0 ? fromStart : fromStart.slice(0, cut)
  const share = Math.max(0, free - (isHeldAtRight ? 0 : STRIP)) / widened.length
  for (const leaf of widened) leaf.width += Math.floor(share)
  start.width += Math.round((share % 1) * widened.length)
}

/** The columns that hold values, without the groups over them. */
export const leafColumns = <Row>(columns: TableColumn<Row>[]): TableColumn<Row>[] =>
  columns.flatMap(column => (column.children ? leafColumns(column.children) : column))

const depthOf = <Row>(columns: TableColumn<Row>[]): number =>
  Math.max(0, ...columns.map(({ children }) => 1 + depthOf(children ?? [])))

function withoutHidden<Row>(columns: TableColumn<Row>[], hidden: string[]): TableColumn<Row>[] {
  return columns.flatMap(column => {
    if (hidden.includes(column.field) || hidden.includes(column.key ?? '')) return []
    if (!column.children) return column
    const children = withoutHidden(column.children, hidden)
    return children.length ? { ...column, children } : []
  })
}

/** Columns side by side, with the rows of headers over them. */
export function layOutColumns<Row>(
  columns: TableColumn<Row>[],
  {
    hidden = [],
    figures = {},
    grown = {},
    startAt,
    room = 0,
    scale = 1,
    view = Infinity,
  }: LayoutOptions = {},
): ColumnLayout<Row> {
  const shown = hidden.length ? withoutHidden(columns, hidden) : columns
  const leaves = leavesOf(shown, figures, scale)
  const start = leaves.find(({ column }) => column.field === startAt)
  // Codes are looked up elsewhere; what counts something is read here.
  const long = leaves.filter(
    ({ column, fixed }) => !fixed && column.field in figures && alignmentOf(column) === 'right',
  )
  // Half a figure beside them would be read as a number.
  const widest = Math.max(
    start?.width ?? 0,
    ...long.map(({ column }) => roomForFigure(figures[column.field] ?? 0, scale)),
  )
  const isCramped = room > 0 && widest > freeRoom(leaves, room)
  letGo(leaves, view, Math.max(BESIDE_FIXED, room && widest + view - room))
  const opening = openingOf(leaves, startAt ?? (isCramped ? long[0]?.column.field : undefined), room)
  fillRoom(leaves, leaves[opening] ?? leaves.find(({ fixed }) => !fixed), room)
  for (const leaf of leaves) {
    const length = grown[leaf.column.field]
    if (length) leaf.width = Math.max(leaf.width, widthOf(leaf.column, leaf.fixed, length, scale))
  }
  standAtEdge(leaves, 'left')
  standAtEdge([...leaves].reverse(), 'right')
  for (const leaf of leaves) leaf.cellClass = classOf(leaf.column, leaf.fixed, leaf.isEdge)

  const headerRows = Array.from({ length: depthOf(shown) }, (): HeaderSlot<Row>[] => [])
  let next = 0
  function addHeaders(group: TableColumn<Row>[], level: number) {
    for (const column of group) {
      const first = next
      if (column.children) addHeaders(column.children, level + 1)
      else next++
      const covered = leaves.slice(first, next)
      if (covered[0]?.fixed === 'right') covered.reverse()
      const outer = covered[0]
      headerRows[level]?.push({
        column,
        colspan: covered.length,
        rowspan: column.children ? 1 : headerRows.length - level,
        cellClass: classOf(column, outer?.fixed, covered.at(-1)?.isEdge),
        stop: outer?.stop,
      })
    }
  }
  addHeaders(shown, 0)
  return { leaves, opening, headerRows, width: leaves.reduce((sum, { width }) => sum + width, 0) }
}
