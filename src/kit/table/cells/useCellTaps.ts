/*
 * Works out from where a click landed in the DOM which cell was meant, and hands it to the handler
 * for header, body or footer. The section and the line's index in it give the row; the cell's
 * index among those drawn gives the column. Lines of the body count from the first drawn row, so
 * that is asked for at the moment of the click.
 */
import type { ColumnLayout, Leaf } from '../columns/columnLayout'
import { drawnCells, type CutCell } from '../rows/rowSpans'
import type { BodyCell, FooterCell, GridProps, HeaderCell } from '../types'

interface Grid<Row extends object> {
  props: GridProps<Row> & { totalRow?: Row }
  layout(): ColumnLayout<Row>
  drawnLeaves(): Leaf<Row>[]
  firstDrawn(): number
  /** Of the row before that one, where cells are cut. */
  cut(): CutCell<Row>[]
}

interface Taps<Row> {
  onHeader(cell: HeaderCell<Row>, event: MouseEvent): void
  onBody(cell: BodyCell<Row>, event: MouseEvent): void
  onFooter(cell: FooterCell<Row>, event: MouseEvent): void
}

/** One listener for the whole table: where an element stands tells which cell was tapped. */
export function useCellTaps<Row extends object>(
  { props, layout, drawnLeaves, firstDrawn, cut }: Grid<Row>,
  taps: Taps<Row>,
) {
  function tapHeader(rowIndex: number, place: number, event: MouseEvent) {
    const column = layout().headerRows[rowIndex]?.[place]?.column
    if (column) taps.onHeader({ column, rowIndex }, event)
  }

  function tapCut(place: number, event: MouseEvent) {
    const { leaf, from } = cut()[place] ?? {}
    if (leaf && from) taps.onBody({ ...from, column: leaf.column }, event)
  }

  function tapBody(rowIndex: number, place: number, event: MouseEvent) {
    // The sum row arrives with an index equal to the number of rows, finds nothing there and falls
    // back to totalRow.
    const row = props.tableData?.[rowIndex] ?? props.totalRow
    if (!row) return
    // Merged cells are missing from the line, so `place` counts drawn cells, not columns.
    const column = drawnCells(drawnLeaves(), props.cellSpanOption, { row, rowIndex })[place]?.leaf?.column
    if (column) taps.onBody({ row, column, rowIndex }, event)
  }

  function tapFooter(rowIndex: number, place: number, event: MouseEvent) {
    const row = props.footerData?.[rowIndex] as Record<string, unknown> | undefined
    const column = drawnCells(drawnLeaves())[place]?.leaf?.column
    if (row && column) taps.onFooter({ row, column, rowIndex }, event)
  }

  return (event: MouseEvent) => {
    const cell = event.target instanceof Element && event.target.closest<HTMLTableCellElement>('td, th')
    const line = cell && cell.closest('tr')
    if (!line) return
    const { sectionRowIndex, parentElement: section } = line
    const totalRows = props.totalRow ? 1 : 0
    if (section?.localName === 'thead') tapHeader(sectionRowIndex, cell.cellIndex, event)
    else if (section?.localName === 'tbody') {
      // Cells cut above the first drawn row take an extra line at the top. It gets place -1, and
      // the next line is the first drawn row again.
      const place = cut().length ? sectionRowIndex - 1 : sectionRowIndex
      if (place < 0) tapCut(cell.cellIndex, event)
      else tapBody(firstDrawn() + place, cell.cellIndex, event)
    } else if (sectionRowIndex < totalRows) tapBody(props.tableData?.length ?? 0, cell.cellIndex, event)
    else tapFooter(sectionRowIndex - totalRows, cell.cellIndex, event)
  }
}
