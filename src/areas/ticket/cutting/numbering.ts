import type { NewTicket } from '../record/tickets'

/** What the cutting room has entered: so many bundles of so many pieces. */
export interface CutRow {
  colorId?: number
  colorName: string
  sizeId?: number
  sizeName: string
  goodsId: number
  skuId: number
  /** Pieces in a bundle; some forms keep it as it was typed. */
  number: number | string
  bundleNumber: number
  /** Where it stood in the table of cuts, and with which step it was added. */
  field?: string
  record?: number
}

export const MAX_BUNDLES = 1000
const MAX_BED_LENGTH = 32

/** The bed that follows: 9, 10; B, B-1. One that grows too long stays as it is. */
export function nextBedNumber(last: string) {
  const [, stem = '', digits = ''] = /^([A-Za-z\d-]*-)(\d+)$/.exec(last) ?? []
  const next = /^\d+$/.test(last)
    ? String(Number(last) + 1)
    : digits
      ? stem + String(Number(digits) + 1).padStart(digits.length, '0')
      : `${last}-1`
  return next.length > MAX_BED_LENGTH ? { bedNumber: last, isTooLong: true } : { bedNumber: next }
}

const isSameRun = (a: CutRow | undefined, b: CutRow) => a?.field === b.field && a?.record === b.record

/** Within a size column of one step the colours take turns: A 2, B 3, C 1 give A B C A B B. */
export function deal(rows: readonly CutRow[]): CutRow[] {
  const runs: CutRow[][] = []
  for (const row of rows) {
    const run = runs.at(-1)
    if (run && isSameRun(run[0], row)) run.push(row)
    else runs.push([row])
  }
  return runs.flatMap(run => {
    const rounds = Math.max(...run.map(({ bundleNumber }) => bundleNumber))
    return Array.from({ length: rounds }, (_, round) =>
      run.filter(({ bundleNumber }) => bundleNumber > round),
    ).flat()
  })
}

/** The bundles of each row, one after the other. */
export const inRowOrder = (rows: readonly CutRow[]) =>
  rows.flatMap(row => Array.from({ length: row.bundleNumber }, () => row))

/** A ticket for each bundle; their numbers are text, since they are longer than a number can be. */
export function ticketsFor(
  bundles: readonly CutRow[],
  { produceOrdersSn, userId, firstBundle }: { produceOrdersSn: string; userId: number; firstBundle: number },
): NewTicket[] {
  const time = Date.now()
  return bundles.map((bundle, index) => ({
    ...bundle,
    ...(bundle.field !== undefined && { sizeField: bundle.field }),
    bundleNumber: 1,
    produceOrdersSn,
    bundleSn: firstBundle + index,
    ticketSn: `${userId}${time + index + 1}`,
  }))
}

/** What is left of the rows once some were cut: more may have been added while these were saved. */
export const withoutCut = (rows: readonly CutRow[], cut: readonly CutRow[]) =>
  rows.flatMap(row => {
    if (cut.includes(row)) return []
    // Bundles of the same size were added to them.
    const done = cut.find(
      ({ skuId, number, record }) => skuId === row.skuId && number === row.number && record === row.record,
    )
    const bundleNumber = row.bundleNumber - (done?.bundleNumber ?? 0)
    return bundleNumber > 0 ? { ...row, bundleNumber } : []
  })

/** From this ticket on, bundles are numbered anew; those before it keep their numbers. */
export const renumbered = (tickets: readonly NewTicket[], from: number, first: number) =>
  tickets.map((ticket, index) => (index < from ? ticket : { ...ticket, bundleSn: first + index - from }))
