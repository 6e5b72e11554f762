import { accAdd, accMul, accSub } from './decimals'
import { groupBy } from './lists'
import { wholeShares } from './shares'

/** So many pieces of one SKU that one plan or request asks for. */
interface SourceLine {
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

const grouped = <Line, Key>(lines: readonly Line[], keyOf: (line: Line) => Key) => [
  ...groupBy(lines, keyOf).values(),
]

/** Whether several orders ask for one style. */
const sharesStyles = (lines: readonly SourceLine[]) =>
  grouped(lines, ({ goodsId }) => goodsId).some(own =>
    own.some(({ ordersSn }) => ordersSn !== own[0]?.ordersSn),
  )

/**
 * One line for each SKU, whoever asks for it, which bears the first one's order. Where orders share a style, its
 * colours then stand together.
 */
export function mergeLines<Line extends SourceLine>(lines: readonly Line[]): Line[] {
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
  if (!sharesStyles(lines)) return merged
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

/**
 * The lines of each new order when every source gets its own: what was entered for a SKU is spread over those that
 * ask for it, the last of a style gets SKUs that none has asked for. A style that was chosen instead has no source.
 */
export function linesBySource(
  sources: readonly SourceLine[],
  entered: readonly Pick<SourceLine, 'goodsId' | 'skuId' | 'number'>[],
) {
  const numbers = new Map(entered.map(({ skuId, number }) => [skuId, number]))
  const merged = mergeLines(sources).map(line => ({ ...line, number: numbers.get(line.skuId) ?? 0 }))
  const asked = new Set(sources.map(({ skuId }) => skuId))
  const lastSource = new Map(sources.map(({ goodsId, ordersSn }) => [goodsId, ordersSn]))
  const further = entered
    .filter(({ skuId }) => !asked.has(skuId))
    .map(line => ({ ...line, ordersSn: lastSource.get(line.goodsId) ?? '', requestNumber: 0 }))
  return groupLines([...spreadLines(sources, merged), ...further])
}

type MadeLine = Pick<SourceLine, 'ordersSn' | 'goodsId' | 'skuId' | 'number'>

/**
 * What is left to do once some of the new orders are there, with the lines `made`. A style whose pieces are all made
 * is done with, also for sources that got none.
 */
export function leftToDo<Line extends SourceLine, Sku extends Pick<SourceLine, 'goodsId' | 'skuId'>>(
  sources: readonly Line[],
  entered: { skus: readonly Sku[]; quantities: ReadonlyMap<number, number> },
  made: readonly MadeLine[],
) {
  const quantities = new Map(entered.quantities)
  for (const { skuId, number } of made) quantities.set(skuId, accSub(quantities.get(skuId) ?? 0, number))
  const open = new Set(
    entered.skus.filter(({ skuId }) => quantities.get(skuId)).map(({ goodsId }) => goodsId),
  )
  const begun = new Set(made.map(({ goodsId }) => goodsId))
  const isLeft = ({ goodsId }: Pick<SourceLine, 'goodsId'>) => open.has(goodsId) || !begun.has(goodsId)

  const keyOf = ({ goodsId, ordersSn }: MadeLine) => `${goodsId}-${ordersSn}`
  const done = new Set(made.map(keyOf))
  return {
    sources: sources.filter(line => isLeft(line) && !done.has(keyOf(line))),
    skus: entered.skus.filter(isLeft),
    quantities,
  }
}
