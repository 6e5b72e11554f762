import type { Leaf } from '../columns/columnLayout'
import type { CellSpan, CellSpanOption } from '../types'

/** One cell as it stands in the page. */
export interface DrawnCell<Row> {
  /** None in the empty cell that stands for columns out of view. */
  leaf?: Leaf<Row>
  span?: CellSpan
}

interface Place<Row> {
  row: Row
  rowIndex: number
}

const isCovered = (span?: CellSpan) => span?.rowspan === 0 || span?.colspan === 0

/** The columns of a row with their spans, but for those that a cell to the left covers. */
function cellsBeside<Row>(leaves: Leaf<Row>[], spans: CellSpanOption<Row>, { row, rowIndex }: Place<Row>) {
  const cells: DrawnCell<Row>[] = []
  let free = 0
  for (const [place, leaf] of leaves.entries()) {
    if (place < free) continue
    const span = spans.bodyCellSpan({ row, column: leaf.column, rowIndex })
    free = place + (span?.colspan ?? 1)
    cells.push({ leaf, span })
  }
  return cells
}

/** What a spanning cell shows has room in this many rows. */
const ROOM = 4

/** Whether a cell from an earlier row ends so soon that what it shows has no room in this row and those after it. */
export function isEndOfSpan<Row>(
  leaves: Leaf<Row>[],
  spans: CellSpanOption<Row>,
  rows: readonly Row[],
  rowIndex: number,
) {
  return rows.slice(rowIndex, rowIndex + 1).some(row =>
    cellsBeside(leaves, spans, { row, rowIndex }).some(({ leaf, span }) => {
      if (!leaf || span?.rowspan !== 0) return false
      const next = rows.slice(rowIndex + 1, rowIndex + ROOM)
      const covers = (after: Row, place: number) =>
        spans.bodyCellSpan({ row: after, column: leaf.column, rowIndex: rowIndex + 1 + place })?.rowspan === 0
      return next.length < ROOM - 1 || !next.every(covers)
    }),
  )
}

/** The rest of a cell that begins above the rows drawn. */
export interface CutCell<Row> extends DrawnCell<Row> {
  /** Where it begins; none in the empty cells between. */
  from?: Place<Row>
}

/** What reaches into a row from above, for a row without height that is drawn before it. */
export function cutCells<Row>(
  leaves: Leaf<Row>[],
  spans: CellSpanOption<Row>,
  rows: readonly Row[],
  first: number,
): CutCell<Row>[] {
  const begins = new Map<Leaf<Row>, Place<Row>>()
  function spanInto(leaf: Leaf<Row>) {
    for (let rowIndex = first - 1; rowIndex >= 0; rowIndex--) {
      const row = rows[rowIndex] as Row
      const span = spans.bodyCellSpan({ row, column: leaf.column, rowIndex })
      if (span?.rowspan === 0) continue
      begins.set(leaf, { row, rowIndex })
      return { ...span, rowspan: rowIndex + (span?.rowspan ?? 1) - first + 1 }
    }
    return undefined
  }
  const covered = new Set(
    cellsBeside(leaves, spans, { row: rows[first] as Row, rowIndex: first }).flatMap(({ leaf, span }) =>
      leaf && span?.rowspan === 0 ? leaf.column : [],
    ),
  )
  if (!covered.size) return []
  const rest: CellSpanOption<Row> = {
    bodyCellSpan({ column }) {
      const leaf = covered.has(column) && leaves.find(one => one.column === column)
      return leaf ? spanInto(leaf) : undefined
    },
  }
  const cells = drawnCells(leaves, rest, { row: rows[first] as Row, rowIndex: first })
  return cells.map(cell => ({ ...cell, from: cell.leaf && begins.get(cell.leaf) }))
}

/** What is drawn of a row, from left to right. Neighbours out of view share one cell. */
export function drawnCells<Row>(leaves: Leaf<Row>[], spans?: CellSpanOption<Row>, place?: Place<Row>) {
  const beside = spans && place ? cellsBeside(leaves, spans, place) : leaves.map(leaf => ({ leaf }))
  const cells: DrawnCell<Row>[] = []
  let aside: { colspan: number } | undefined
  for (const cell of beside as DrawnCell<Row>[]) {
    if (cell.leaf?.isAside && (cell.span?.colspan ?? 0) < 2) {
      if (aside) aside.colspan++
      else cells.push({ span: (aside = { colspan: 1 }) })
    } else {
      aside = undefined
      if (!isCovered(cell.span)) cells.push(cell)
    }
  }
  return cells
}
