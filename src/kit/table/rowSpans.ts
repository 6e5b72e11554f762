import type { Leaf } from './columnLayout'
import type { CellSpan, CellSpanOption } from './types'

export const isCovered = (span?: CellSpan) => span?.rowspan === 0 || span?.colspan === 0

/** Whether a cell from an earlier row reaches into this one, so that the two are only drawn together. */
export function continuesSpan<Row>(
  leaves: Leaf<Row>[],
  spans: CellSpanOption<Row>,
  row: Row,
  rowIndex: number,
) {
  let coveredSideways = 0
  return leaves.some(({ column }) => {
    if (coveredSideways > 0) {
      coveredSideways--
      return false
    }
    const span = spans.bodyCellSpan({ row, column, rowIndex })
    coveredSideways = (span?.colspan ?? 1) - 1
    return span?.rowspan === 0
  })
}
