import { isVNode } from 'vue'
import type { TableColumn } from './types'

const FIGURE = /^[-+]?[￥¥]?\d[\d,.]*%?$/

/** A number, or a text that reads as one. */
export const isFigure = (content: unknown): content is number | string =>
  typeof content === 'number' || (typeof content === 'string' && FIGURE.test(content))

/** In digits: a sign of money is as wide as two. */
const lengthOf = (figure: unknown) => String(figure).replace('￥', '00').length

/** Every column has room for this many letters. */
const ROOM = 4
/** Later rows are hardly longer, and the sums are longer than all of them. */
const ROWS_READ = 1000

interface Cell {
  row: object
  column: TableColumn<object>
  rowIndex: number
}

/** The letters of the longest figure among those rows, as it is drawn. */
function longestIn(rows: readonly object[], column: TableColumn<object>, draw?: (cell: Cell) => unknown) {
  let length = 0
  let longest: Cell | undefined
  for (const [rowIndex, row] of rows.slice(0, ROWS_READ).entries()) {
    const own = (row as Record<string, unknown>)[column.field]
    // Some figures are computed where they are drawn.
    const value = own === undefined && column.align === 'right' ? draw?.({ row, column, rowIndex }) : own
    const now = isFigure(value) ? lengthOf(value) : 0
    if (now <= length) continue
    length = now
    longest = { row, column, rowIndex }
  }
  if (!longest || !draw) return length
  // Some put a sign before it; a time becomes a date.
  const drawn = draw(longest)
  const text = isVNode(drawn) ? drawn.children : drawn
  return isFigure(text) ? lengthOf(text) : 0
}

/** Letters of the longest figure in each column, by field. */
export type FigureLengths = Record<string, number>

/** How long the long figures of the columns get, sums included, by field. Texts wrap or are cut. */
export function figureLengths(
  columns: readonly TableColumn<object>[],
  rows: readonly object[],
  sums: readonly object[],
) {
  const lengths: FigureLengths = {}
  for (const column of columns) {
    if (column.ellipsis) continue
    const length = Math.max(
      longestIn(rows, column, column.renderBodyCell),
      longestIn(sums, column, column.renderFooterCell as (cell: Cell) => unknown),
    )
    if (length > ROOM) lengths[column.field] = length
  }
  return lengths
}

let digit = 0

/** In px. Phones draw digits of different widths. */
export function widthOfFigure(length: number) {
  if (!digit) {
    const context = document.createElement('canvas').getContext('2d')
    if (context) context.font = `14px ${getComputedStyle(document.body).fontFamily}`
    digit = context?.measureText('0').width ?? 8
  }
  return Math.ceil(length * digit)
}

let scale = 0

/** How much larger than designed the phone draws texts. */
export function textScale() {
  if (!scale) {
    const probe = document.createElement('span')
    probe.style.cssText = 'position:absolute;visibility:hidden;white-space:nowrap'
    probe.textContent = '颜色尺码规格单位数量'
    document.body.append(probe)
    const measured = probe.offsetWidth / 140
    probe.remove()
    scale = measured > 1.05 ? measured : 1
  }
  return scale
}
