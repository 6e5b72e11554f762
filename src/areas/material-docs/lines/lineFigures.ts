import { accSum } from '@/common/decimals'
import type { TableColumn } from '@/kit/table/types'

/** A column of quantities in the table of a document. */
export interface LineFigure<Line> extends TableColumn<Line> {
  /** Computed from the line; else it is in the line's own field. */
  value?: (line: Line) => number | undefined
  /** Unless told otherwise, the column is summed. */
  noSum?: true
  shown?: boolean
}

export const shownFigures = <Line>(figures: readonly LineFigure<Line>[]) =>
  figures.filter(({ shown }) => shown !== false)

const valueIn = <Line>({ field, value }: LineFigure<Line>, line: Line) =>
  value ? value(line) : (line[field as keyof Line] as number | undefined)

/** What is not known reads as "-". */
export const figureColumns = <Line>(figures: readonly LineFigure<Line>[]): TableColumn<Line>[] =>
  figures.map(figure => ({
    align: 'right',
    renderBodyCell: ({ row }) => valueIn(figure, row) ?? '-',
    ...figure,
  }))

/** By field. */
export function figureSums<Line extends object>(
  figures: readonly LineFigure<Line>[],
  lines: readonly Line[],
): Record<string, number | '-'> {
  const sumOf = (figure: LineFigure<Line>) => {
    const known = lines.map(line => valueIn(figure, line)).filter(number => number !== undefined)
    return known.length ? accSum(known) : '-'
  }
  return Object.fromEntries(
    figures.filter(({ noSum }) => !noSum).map(figure => [figure.field, sumOf(figure)]),
  )
}
