/*
 * Condenses the lines of a style, one per garment colour, size and material SKU, into one table
 * row per SKU and one average cost per piece. `usages` drops lines of colours and sizes out of use
 * and sums up the rest per SKU; `bomRows` then divides the sums and turns them into money. A row
 * divides by the pieces that use its own SKU, while the overall average divides by the pieces that
 * use any material, so the rows need not add up to it.
 */
import { accAdd, accDiv, accMul, accSub, toNumberOrZero } from '@/common/decimals'
import { numberToCurrency } from '@/common/numberText'
import type { BomLine } from './bomLine'

/** One material SKU, with its usage in an average piece of the colours and sizes that use it. */
export interface BomRow extends Omit<BomLine, 'number' | 'proSize'> {
  /**
   * Names joined by commas, each once, in the order in which they were first met.
   */
  goodsColorNamesStr: string
  goodsSizeNamesStr: string
  /**
   * To four decimals, and 0 where no piece uses the SKU.
   */
  avgGoodsNumber: number
  avgGoodsIncludingLossNumber: number
  /** Money. */
  avgGoodsPrice: string
  avgGoodsIncludingLossPrice: string
}

interface Usage {
  /**
   * The first line met of the SKU. The row takes its price and names from here, and prices of
   * later lines go unread.
   */
  line: BomLine
  number: number
  /**
   * Summed from lines that were each raised by their own rates.
   */
  includingLoss: number
  /** Pairs of colour and size that use it, by number. */
  cells: Set<number>
  colors: Set<string>
  sizes: Set<string>
  parts: Set<string>
  postProcesses: Set<string>
}

const newUsage = (line: BomLine): Usage => ({
  line,
  number: 0,
  includingLoss: 0,
  cells: new Set(),
  colors: new Set(),
  sizes: new Set(),
  parts: new Set(),
  postProcesses: new Set(),
})

interface StyleValue {
  id: number
  able?: boolean
}

/** What has to be there for that much in the garment; all of it shrinking away counts as none. */
export function calcIncludingLossNumber(
  { materialLossRate, shrinkRate }: Pick<BomLine, 'materialLossRate' | 'shrinkRate'>,
  number: unknown,
) {
  // Loss is added on top: 1.2 with a loss of 5 percent becomes 1.26. Missing rates count as 0.
  const grown = accMul(toNumberOrZero(number), accAdd(1, accDiv(toNumberOrZero(materialLossRate), 100)))
  const left = accSub(1, accDiv(toNumberOrZero(shrinkRate), 100))
  // Shrinkage divides, since what is left after it has to be enough. At 100 percent or more the
  // divisor would be zero or negative, so only the loss is counted then.
  return left > 0 ? accDiv(grown, left, 4) : grown
}

/**
 * Skips undefined and empty texts, which would otherwise leave stray commas in the joined names.
 */
const add = (texts: Set<string>, text?: string) => void (text && texts.add(text))
const join = (texts: Set<string>) => [...texts].join(',')

/** Of the colours and sizes that are in use. */
function usages(lines: readonly BomLine[], colors: readonly StyleValue[], sizes: readonly StyleValue[]) {
  // Places are counted after the filter, so they run from 0 without gaps; the cell numbers below
  // rely on that.
  const inUse = (values: readonly StyleValue[]) =>
    new Map(values.filter(({ able }) => able !== false).map(({ id }, place) => [id, place]))
  const [colorPlaces, sizePlaces] = [inUse(colors), inUse(sizes)]
  const found = new Map<string, Usage>()
  // Most sizes take the same, and decimals are slow.
  const known = new Map<string, number>()
  function withLoss(line: BomLine, number: number) {
    // Holds everything that the result depends on; a further input to the calculation has to go
    // into this key too.
    const key = `${number}:${line.materialLossRate}:${line.shrinkRate}`
    const result = known.get(key) ?? calcIncludingLossNumber(line, number)
    known.set(key, result)
    return result
  }

  for (const line of lines) {
    const color = colorPlaces.get(line.goodsColorId)
    const size = sizePlaces.get(line.goodsSizeId)
    // Compared with undefined, because place 0 is valid.
    if (color === undefined || size === undefined) continue
    const key = `${line.materialId}:${line.materialSkuId}`
    const usage = found.get(key) ?? newUsage(line)
    // Stored before the amount is looked at, so that a SKU without any usage still gets its row.
    found.set(key, usage)
    const number = toNumberOrZero(line.number)
    if (number === 0) continue
    usage.number = accAdd(usage.number, number)
    usage.includingLoss = accAdd(usage.includingLoss, withLoss(line, number))
    // One number per pair: with two sizes, colour place 1 and size place 0 give 2. A size place is
    // below the number of sizes, so no two pairs clash, and two parts of the same piece count
    // once.
    usage.cells.add(color * sizePlaces.size + size)
    add(usage.colors, line.proColor)
    add(usage.sizes, line.proSize)
    add(usage.parts, line.materialPart)
    add(usage.postProcesses, line.materialPostProcess)
  }
  return [...found.values()]
}

const average = (sum: number, { cells }: Usage) => (cells.size ? accDiv(sum, cells.size, 4) : 0)

/** The rows of the table, and the cost of the material in an average piece; money has that many decimals. */
export function bomRows(
  lines: readonly BomLine[],
  colors: readonly StyleValue[],
  sizes: readonly StyleValue[],
  places: number,
) {
  const found = usages(lines, colors, sizes)
  const money = (amount: number) => numberToCurrency(amount, false, places)

  const rows = found.map((usage): BomRow => {
    const { line } = usage
    const price = toNumberOrZero(line.price)
    const avgGoodsNumber = average(usage.number, usage)
    const avgGoodsIncludingLossNumber = average(usage.includingLoss, usage)
    // The fields after the spread must stay behind it, as they replace the part and post-process
    // of the first line with those of all lines.
    return {
      ...line,
      materialPart: join(usage.parts),
      materialPostProcess: join(usage.postProcesses),
      goodsColorNamesStr: join(usage.colors),
      goodsSizeNamesStr: join(usage.sizes),
      avgGoodsNumber,
      avgGoodsIncludingLossNumber,
      avgGoodsPrice: money(accMul(price, avgGoodsNumber)),
      avgGoodsIncludingLossPrice: money(accMul(price, avgGoodsIncludingLossNumber)),
    }
  })

  // The union of the cells: a piece that uses several materials counts once.
  const allCells = new Set<number>()
  for (const { cells } of found) for (const cell of cells) allCells.add(cell)
  const pieces = allCells.size
  const costOf = (field: 'number' | 'includingLoss') =>
    found.reduce((sum, usage) => accAdd(sum, accMul(toNumberOrZero(usage.line.price), usage[field])), 0)
  const perPiece = (cost: number) => money(pieces ? accDiv(cost, pieces) : 0)
  return {
    rows,
    average: {
      avgGoodsPrice: perPiece(costOf('number')),
      avgGoodsIncludingLossPrice: perPiece(costOf('includingLoss')),
    },
  }
}
