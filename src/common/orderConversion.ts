import { accAdd, accMul } from './decimals'
import { wholeShares } from './shares'

/** So many pieces of one SKU that one plan or request asks for. */
export interface SourceLine {
  ordersSn: string
  goodsId: number
  skuId: number
  colorId?: number
  /** Pieces to make. */
  number: number
  requestNumber: number
  planNumber?: number
}

const skuKey = ({ goodsId, skuId }: SourceLine) => `${goodsId}-${skuId}`

function grouped<Line>(lines: readonly Line[], keyOf: (line: Line) => string | number) {
  const groups = new Map<string | number, Line[]>()
  for (const line of lines) {
    const group = groups.get(keyOf(line))
    if (group) group.push(line)
    else groups.set(keyOf(line), [line])
  }
  return [...groups.values()]
}

/** Whether several orders ask for one style. */
export const sharesStyles = (lines: readonly SourceLine[]) =>
  grouped(lines, ({ goodsId }) => goodsId).some(own =>
    own.some(({ ordersSn }) => ordersSn !== own[0]?.ordersSn),
  )

/**
 * One line for each SKU, whoever asks for it, which bears the first one's order. The colours of a style then stand
 * together; orders that share no style stay as they are.
 */
export function mergeLines<Line extends SourceLine>(lines: readonly Line[]): Line[] {
  if (!sharesStyles(lines)) return [...lines]
  const merged = grouped(lines, skuKey).map(own =>
    own.slice(1).reduce((sum, line) => {
      const add = (field: 'number' | 'requestNumber' | 'planNumber') =>
        accAdd(sum[field] ?? 0, line[field] ?? 0)
      return {
        ...sum,
        number: add('number'),
        requestNumber: add('requestNumber'),
        planNumber: add('planNumber'),
      }
    }, own[0] as Line),
  )
  return grouped(merged, ({ goodsId }) => goodsId).flatMap(own =>
    own.toSorted((a, b) => (a.colorId ?? 0) - (b.colorId ?? 0)),
  )
}

/**
 * The lines with the pieces that were entered for all orders together: each gets what it has asked for in proportion.
 * `merged` are the lines of `mergeLines`; those that nobody has changed leave their orders as they were.
 */
export function spreadLines<Line extends SourceLine>(lines: readonly Line[], merged: readonly SourceLine[]) {
  const entered = new Map(merged.map(line => [skuKey(line), line]))
  const parts = new Map<Line, number>()
  for (const own of grouped(lines, skuKey)) {
    const [first] = own
    const whole = first && entered.get(skuKey(first))
    if (!whole || whole.number === own.reduce((sum, { number }) => accAdd(sum, number), 0)) continue
    const { number, requestNumber } = whole
    const shares = own.map(line =>
      requestNumber > 0 ? accMul(number, line.requestNumber) / requestNumber : 0,
    )
    for (const [index, part] of wholeShares(number, shares).entries()) parts.set(own[index] as Line, part)
  }
  return lines.map(line => ({ ...line, number: parts.get(line) ?? line.number }))
}

/** What becomes one new order each: the lines of one style from one order. */
export const groupLines = <Line extends SourceLine>(lines: readonly Line[]) =>
  grouped(lines, ({ goodsId, ordersSn }) => `${goodsId}-${ordersSn}`)
