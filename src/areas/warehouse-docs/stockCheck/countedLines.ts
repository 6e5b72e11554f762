import { accSum } from '@/common/decimals'
import type { CountedLine } from './checkKind'

/** The lines of each material or style, in the order in which these were first counted. */
export type CountedItems = ReadonlyMap<number, readonly CountedLine[]>

/** A SKU that was counted before takes its new line; items without a change stay the very same. */
export function withLines(items: CountedItems, lines: readonly CountedLine[]): CountedItems {
  const next = new Map(items)
  for (const line of lines) {
    const own = next.get(line.itemId) ?? []
    const isSame = ({ skuId }: CountedLine) => skuId === line.skuId
    next.set(line.itemId, own.some(isSame) ? own.map(old => (isSame(old) ? line : old)) : [...own, line])
  }
  return next
}

export function withoutLines(items: CountedItems, gone: readonly CountedLine[]): CountedItems {
  const next = new Map(items)
  for (const { itemId, skuId } of gone) {
    const left = (next.get(itemId) ?? []).filter(line => line.skuId !== skuId)
    if (left.length) next.set(itemId, left)
    else next.delete(itemId)
  }
  return next
}

export const sumOfCounts = (lines: readonly { number: number }[]) => accSum(lines.map(({ number }) => number))
