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

/** Whether a cell from an earlier row reaches into this one, so that the two are only drawn together. */
export function continuesSpan<Row>(leaves: Leaf<Row>[], spans: CellSpanOption<Row>, place: Place<Row>) {
  return cellsBeside(leaves, spans, place).some(({ span }) => span?.rowspan === 0)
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
