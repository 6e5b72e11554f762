import { accAdd, accSub, accSum } from '@/common/decimals'

/** What an inspection finds. */
export const RESULT = { GOOD: 1, DEFECT: 2, SCRAP: 3 } as const
export type Result = (typeof RESULT)[keyof typeof RESULT]

/** The columns of tables that count pieces by result. */
export const RESULT_FIELDS = {
  rejectNum: RESULT.DEFECT,
  wasteNum: RESULT.SCRAP,
  qualifiedNum: RESULT.GOOD,
} as const
export const isResultField = (field: string): field is keyof typeof RESULT_FIELDS => field in RESULT_FIELDS

export function resultFigures(numberOf: (type: Result) => number) {
  const rejectNum = numberOf(RESULT.DEFECT)
  const wasteNum = numberOf(RESULT.SCRAP)
  const qualifiedNum = numberOf(RESULT.GOOD)
  return { rejectNum, wasteNum, qualifiedNum, total: accSum([rejectNum, wasteNum, qualifiedNum]) }
}

/** A colour and a size; empty until they are chosen. */
export interface Pair {
  colorId?: number | ''
  sizeId?: number | ''
}

/** Pieces of a colour and size, where it matters with what was found of them. */
export interface CountedLine extends Pair {
  number: number
  type?: Result | ''
}

type Place = Pick<CountedLine, 'colorId' | 'sizeId' | 'type'>

export const hasPair = ({ colorId, sizeId }: Pair) => Boolean(colorId && sizeId)
const keyOf = ({ colorId, sizeId }: Pair) => `${colorId} ${sizeId}`
export const isSamePair = (a: Pair, b: Pair) => a.colorId === b.colorId && a.sizeId === b.sizeId

const isAt = (line: CountedLine, at: Place) =>
  isSamePair(line, at) && (at.type === undefined || line.type === at.type)
export const linesAt = <Line extends CountedLine>(lines: readonly Line[], at: Place) =>
  lines.filter(line => isAt(line, at))

/** The first line of each colour and size that has both. */
export function firstOfPairs<Line extends Pair>(lines: readonly Line[]): Line[] {
  const found = new Map<string, Line>()
  for (const line of lines) if (hasPair(line) && !found.has(keyOf(line))) found.set(keyOf(line), line)
  return [...found.values()]
}

/** How many pieces there are of a colour and size, of one result or of all. */
export function counter(lines: readonly CountedLine[]) {
  const sums = new Map<string, number>()
  const add = (key: string, number: number) => sums.set(key, accAdd(sums.get(key) ?? 0, number))
  for (const line of lines) {
    add(keyOf(line), line.number || 0)
    if (line.type) add(`${keyOf(line)} ${line.type}`, line.number || 0)
  }
  return (at: Place) => sums.get(at.type ? `${keyOf(at)} ${at.type}` : keyOf(at)) ?? 0
}

/** The lines with this many pieces there: in one line, which is made if there is none. */
export function writeCount<Line extends CountedLine>(
  lines: readonly Line[],
  at: Place,
  number: number,
  make: () => Line,
): Line[] {
  const line = lines.find(one => isAt(one, at))
  if (!line) return number ? [...lines, make()] : [...lines]
  return lines.flatMap(one => {
    if (one !== line) return isAt(one, at) ? [] : one
    return { ...one, number }
  })
}

/** What a line can have at most, so that its colour and size stays within the limit. */
export function roomFor(lines: readonly CountedLine[], line: CountedLine, limit: number) {
  const taken = counter(lines)({ colorId: line.colorId, sizeId: line.sizeId })
  return Math.max(0, accSub(limit, accSub(taken, line.number)))
}

export type ResultCounts = Record<Result, number>

/**
 * What was typed of one result, within the pieces there are. Where `fills` is set, what is no defect and no scrap is
 * good, unless the good ones themselves were typed.
 */
export function fitCounts(typed: ResultCounts, type: Result, limit: number, fills: boolean) {
  const { GOOD, DEFECT, SCRAP } = RESULT
  const counts = { ...typed }
  if (fills && type !== GOOD) {
    counts[GOOD] = Math.max(0, accSub(limit, accAdd(counts[DEFECT], counts[SCRAP])))
  }
  const others = accSum([GOOD, DEFECT, SCRAP].filter(one => one !== type).map(one => counts[one]))
  const exceeds = accAdd(others, counts[type]) > limit
  if (exceeds) counts[type] = Math.max(0, accSub(limit, others))
  return { counts, exceeds }
}

interface NamedPair extends Pair {
  colorName?: string
  sizeName?: string
}

/** Which colours come in which sizes. */
export function choicesAmong(skus: readonly NamedPair[]) {
  const options = (field: 'color' | 'size', of: readonly NamedPair[]) => {
    const named = of.flatMap(sku => {
      const value = sku[`${field}Id`]
      return value ? [[value, { value, text: sku[`${field}Name`] ?? '' }] as const] : []
    })
    return [...new Map(named).values()]
  }
  const among = (field: 'color' | 'size', other: 'colorId' | 'sizeId') => (line: Pair) => {
    const fitting = skus.filter(sku => sku[other] === line[other])
    return options(field, line[other] && fitting.length ? fitting : skus)
  }
  return { colors: among('color', 'sizeId'), sizes: among('size', 'colorId') }
}
