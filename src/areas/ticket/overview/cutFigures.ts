import type { OrderSku } from '@/areas/production'
import { accDiv, accMul, accSum, roundToDecimals } from '@/common/decimals'
import { pivotBySize, type PivotColor } from '../record/sizePivot'

/** One colour and size of an order: what was ordered and cut, what is left to cut, and what was cut too much. */
export interface CutFigures {
  colorId: number
  colorName: string
  sizeId: number
  sizeName: string
  skuBarCode?: string
  number: number
  cutBedNumber?: number
  unCutBedNumber: number
  overCutBedNumber: number
}

export function figuresOf(line: OrderSku): CutFigures {
  const { colorId = 0, colorName = '', sizeId = 0, sizeName = '', skuBarCode, number, cutBedNumber } = line
  const left = number - (cutBedNumber ?? 0)
  const own = { colorId, colorName, sizeId, sizeName, skuBarCode, number, cutBedNumber }
  return {
    ...own,
    unCutBedNumber: Math.max(0, left),
    overCutBedNumber: Math.max(0, -left),
  }
}

export const sumOf = (
  lines: readonly CutFigures[],
  field: 'number' | 'cutBedNumber' | 'unCutBedNumber' | 'overCutBedNumber',
) => accSum(lines.map(line => line[field]))

/** How much too much of a colour was cut; `none` is said of a colour of which it was not. */
export function overRatio(lines: readonly CutFigures[], none: string) {
  const [over, ordered] = [sumOf(lines, 'overCutBedNumber'), sumOf(lines, 'number')]
  if (!over) return none
  return ordered ? `${accMul(roundToDecimals(accDiv(over, ordered), 4), 100)}%` : '-'
}

const KINDS = [
  ['下单数', 'number'],
  ['裁床数', 'cutBedNumber'],
  ['余数', 'unCutBedNumber'],
  ['多裁数', 'overCutBedNumber'],
] as const

/** A row of the view by colour; under each size id what stands there. */
export interface ColorRow {
  colorId: number
  colorName: string
  /** What the figures of the row are, where a colour has several. */
  showField?: string
  isLeft?: boolean
  colTotal: number
  overpercent?: string
  [sizeId: number]: number | CutFigures | undefined
}

const cells = <Value>({ bySize }: PivotColor<CutFigures>, valueOf: (line: CutFigures) => Value) =>
  Object.fromEntries(Array.from(bySize, ([sizeId, line]) => [sizeId, valueOf(line)]))

/** One row for each colour, and what is left of each size. */
export function simpleRows(lines: readonly CutFigures[]): ColorRow[] {
  const { sizes, colors } = pivotBySize(lines)
  const left = (of: readonly CutFigures[]) => sumOf(of, 'unCutBedNumber')
  const sums = sizes.map(({ id }) => [id, left(lines.filter(({ sizeId }) => sizeId === id))])
  return [
    ...colors.map(color => ({
      colorId: color.id,
      colorName: color.name,
      colTotal: left(color.lines),
      ...cells(color, line => line),
    })),
    { colorId: 0, colorName: '尺码总数', colTotal: left(lines), ...Object.fromEntries(sums) },
  ]
}

/** Four rows for each colour, one for each kind of figure. */
export const detailedRows = (lines: readonly CutFigures[]): ColorRow[] =>
  pivotBySize(lines).colors.flatMap(color =>
    KINDS.map(([showField, field]) => ({
      colorId: color.id,
      colorName: color.name,
      showField,
      isLeft: field === 'unCutBedNumber',
      colTotal: sumOf(color.lines, field),
      overpercent: overRatio(color.lines, '-'),
      ...cells(color, line => line[field]),
    })),
  )

/** A row for each SKU, with what is said of its whole colour. */
export interface SkuRow extends CutFigures {
  unCutBedNumberTotal: number
  overpercent: string
}

export function skuRows(lines: readonly CutFigures[]): SkuRow[] {
  const colors = new Map(pivotBySize(lines).colors.map(({ id, lines: own }) => [id, own]))
  const totals = new Map(
    Array.from(colors, ([id, own]) => [
      id,
      { unCutBedNumberTotal: sumOf(own, 'unCutBedNumber'), overpercent: overRatio(own, '0%') },
    ]),
  )
  return lines.flatMap(line => {
    const ofColor = totals.get(line.colorId)
    return ofColor ? { ...line, ...ofColor } : []
  })
}
