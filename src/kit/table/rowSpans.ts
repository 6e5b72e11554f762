import type { Leaf } from './columnLayout'
import type { CellSpan, CellSpanOption } from './types'

const isCovered = (span?: CellSpan) => span?.rowspan === 0 || span?.colspan === 0

/** One cell as it stands in the page. */
export interface DrawnCell<Row> {
  /** None in the empty cell that stands for columns out of view. */
  leaf?: Leaf<Row>
  span?: CellSpan
}

/** The columns of a row with their spans, but for those that a cell to the left covers. */
function cellsBeside<Row>(leaves: Leaf<Row>[], spans: CellSpanOption<Row>, row: Row, rowIndex: number) {
  const cells = []
  for (let place = 0; place < leaves.length; place++) {
    const leaf = leaves[place] as Leaf<Row>
    const span = spans.bodyCellSpan({ row, column: leaf.column, rowIndex })
    cells.push({ leaf, span })
    place += Math.max(1, span?.colspan ?? 1) - 1
  }
  return cells
}

/** Whether a cell from an earlier row reaches into this one, so that the two are only drawn together. */
export const continuesSpan = <Row>(
  leaves: Leaf<Row>[],
  spans: CellSpanOption<Row>,
  row: Row,
  rowIndex: number,
) => cellsBeside(leaves, spans, row, rowIndex).some(({ span }) => span?.rowspan === 0)

/** What is drawn of a row, from left to right. */
export function drawnCells<Row>(
  leaves: Leaf<Row>[],
  spans: CellSpanOption<Row> | undefined,
  row: Row,
  rowIndex: number,
) {
  const beside: DrawnCell<Row>[] = spans
    ? cellsBeside(leaves, spans, row, rowIndex)
    : leaves.map(leaf => ({ leaf }))
  const cells: DrawnCell<Row>[] = []
  let aside: { colspan: number } | undefined
  for (const cell of beside) {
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
