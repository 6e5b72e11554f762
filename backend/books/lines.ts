import { accAdd, accDiv, accMul, accSub, accSum } from '@/common/decimals'
import { refuse } from '../serve'

/** What a document asks for or moves of one SKU. */
export interface Line {
  skuId: number
  /** In the base unit, as stocks are kept. */
  number: number
  /** Whoever buys or sends back counts in the purchase unit; the rate may change with each delivery. */
  purchaseNumber?: number
  /** The production order that it is for. */
  produceOrdersSn?: string
}

/** Sums by key. */
export class Tally<Key> extends Map<Key, number> {
  of(key: Key) {
    return this.get(key) ?? 0
  }

  add(key: Key, number: number) {
    return this.set(key, accAdd(this.of(key), number))
  }
}

export const counted = ({ number, purchaseNumber = number }: Line) => purchaseNumber

/** Pieces or metres of all lines together. */
export const sumOf = (lines: readonly { number: number }[]) => accSum(lines.map(({ number }) => number))

/** Base quantities by SKU; `countsOf` gives those in the unit of the purchase. */
export function numbersOf(lines: readonly { skuId: number; number: number }[]) {
  const numbers = new Tally<number>()
  for (const { skuId, number } of lines) numbers.add(skuId, number)
  return numbers
}

export function countsOf(lines: Line[]) {
  const counts = new Tally<number>()
  for (const line of lines) counts.add(line.skuId, counted(line))
  return counts
}

/** So much of a line, in both units. */
function part(line: Line, count: number): Line {
  const { number, purchaseNumber } = line
  if (purchaseNumber === undefined) return { ...line, number: count }
  const base = purchaseNumber ? accDiv(accMul(number, count), purchaseNumber, 4) : 0
  return { ...line, number: base, purchaseNumber: count }
}

function combine(calculate: typeof accAdd, a: Line, b: Line): Line {
  const number = calculate(a.number, b.number)
  if (a.purchaseNumber === undefined) return { ...a, number }
  return { ...a, number, purchaseNumber: calculate(a.purchaseNumber, counted(b)) }
}

const keyOf = ({ skuId, produceOrdersSn = '' }: Line) => `${skuId} ${produceOrdersSn}`

/** One line for each SKU and production order, however often a document repeats them. */
export function merged(lines: Line[]): Line[] {
  const found = new Map<string, Line>()
  for (const line of lines) {
    const same = found.get(keyOf(line))
    found.set(keyOf(line), same ? combine(accAdd, same, line) : line)
  }
  return [...found.values()]
}

/** One line for each SKU, whatever it is for. */
export const bySku = (lines: Line[]) =>
  merged(lines.map(({ skuId, number, purchaseNumber }) => ({ skuId, number, purchaseNumber })))

/**
 * The rate may change with each delivery, so quantities are converted anew each time. What misses a known quantity by
 * no more than rounding is that quantity: nothing is left of an order that has come.
 */
function unrounded(line: Line, number: number): Line {
  const rate = line.number / counted(line)
  return Math.abs(line.number - number) < 0.001 * Math.max(1, rate) ? { ...line, number } : line
}

/** What is left of each line. An order that took more than its share leaves less to the others. */
export function remaining(asked: Line[], done: Line[]): Line[] {
  const taken = new Map(merged(done).map(line => [keyOf(line), line]))
  const open = countsOf(asked)
  for (const line of done) open.add(line.skuId, -counted(line))
  return asked.map(line => {
    const own = taken.get(keyOf(line))
    const ownLeft = accSub(counted(line), own ? counted(own) : 0)
    const count = Math.max(0, Math.min(ownLeft, open.of(line.skuId)))
    open.add(line.skuId, -count)
    const left = part(line, count)
    return own ? unrounded(left, accSub(line.number, own.number)) : left
  })
}

/** Gives lines that name no production order to those that still lack something; the last takes the rest. */
export function assigned(lines: Line[], asked: Line[], done: Line[]): Line[] {
  const waiting = bySku(remaining(asked, done))
  const inBothUnits = lines.map(line => {
    const isSame = ({ skuId }: Line) => skuId === line.skuId
    const { number, purchaseNumber } = asked.find(isSame) ?? refuse('单据中没有该货品')
    if (purchaseNumber === undefined) return line
    const rest = waiting.find(isSame)
    // Whoever takes all that is left in one unit leaves nothing in the other.
    const converted =
      rest?.number === line.number
        ? rest.purchaseNumber
        : accDiv(accMul(line.number, purchaseNumber), number, 4)
    return { ...line, purchaseNumber: line.purchaseNumber ?? converted }
  })
  const named = inBothUnits.filter(({ produceOrdersSn }) => produceOrdersSn)
  const open = remaining(asked, [...done, ...named])
  const shared = merged(inBothUnits.filter(line => !named.includes(line))).flatMap(line => {
    const takers = open.filter(({ skuId }) => skuId === line.skuId)
    let rest = line
    return takers.map((taker, index) => {
      const isLast = index === takers.length - 1
      const isWhole = counted(taker) <= counted(rest)
      const own = isWhole ? unrounded(part(rest, counted(taker)), taker.number) : rest
      const taken = isLast ? rest : own
      rest = combine(accSub, rest, taken)
      return { ...taken, produceOrdersSn: taker.produceOrdersSn }
    })
  })
  return [...named, ...shared].filter(({ number }) => number !== 0)
}
