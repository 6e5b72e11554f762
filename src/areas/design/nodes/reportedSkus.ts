/*
 * Adds up reported pieces per SKU and works out what remains of a quantity. The sums of
 * `reportedSkus` can be passed to `left` as what is done.
 */
import { accAdd, accSub } from '@/common/decimals'
import type { Quantities } from '@/kit/table/skuQuantities'
import type { DesignNodeReportRecord, DesignReportLine } from './designNode'

/** What was reported of each SKU, colours and sizes in their order. */
export function reportedSkus(reports: readonly DesignNodeReportRecord[]): DesignReportLine[] {
  const found = new Map<number, DesignReportLine>()
  for (const line of reports.flatMap(({ orderReportDtList = [] }) => orderReportDtList)) {
    // Reports of 4 and then 2 of one SKU give one line of 6; its other fields come from the first
    // report.
    const number = accAdd(found.get(line.skuId)?.number ?? 0, line.number)
    found.set(line.skuId, { ...(found.get(line.skuId) ?? line), number })
  }
  const place = ({ colorShowOrder = 0, sizeShowOrder = 0 }: DesignReportLine) => [
    colorShowOrder,
    sizeShowOrder,
  ]
  return [...found.values()].toSorted((a, b) => {
    const [[color = 0, size = 0], [otherColor = 0, otherSize = 0]] = [place(a), place(b)]
    return color - otherColor || size - otherSize
  })
}

interface Line {
  skuId: number
  number: number
}

/** What is left of each line; never less than nothing. */
export function left(lines: readonly Line[], done: readonly Line[]): Quantities {
  // A repeated SKU would count with its last number only, so `done` must be summed beforehand.
  const numbers = new Map(done.map(({ skuId, number }) => [skuId, number]))
  return new Map(
    lines.map(({ skuId, number }) => [skuId, Math.max(0, accSub(number, numbers.get(skuId) ?? 0))]),
  )
}
