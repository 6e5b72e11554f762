import { accAdd, accSum, toNumberOrZero } from '@/common/decimals'
import type { Quantities } from '@/kit/table/skuQuantities'
import { REPORT_TYPE } from '../record/workProcessNode'
import { REPORT_AUDIT, type ProduceReport, type ReportLine } from './progressReport'

type Counted = Pick<ProduceReport, 'auditState' | 'totalReportNumber' | 'reportGoodsList'>

/** What an audit has refused was not done. */
const standing = <Report extends Counted>(reports: readonly Report[]) =>
  reports.filter(({ auditState }) => auditState !== REPORT_AUDIT.REFUSED)

/** A cut can have a line for each of its bundles. */
export function numbersOf(lines: readonly ReportLine[] = []): Quantities {
  const numbers: Quantities = new Map()
  for (const { skuId, number } of lines) numbers.set(skuId, accAdd(numbers.get(skuId) ?? 0, number))
  return numbers
}

/** What was reported of each SKU; all but the quantity is that of its first line. */
export function reportedBySku(reports: readonly Counted[]): ReportLine[] {
  const found = new Map<number, ReportLine>()
  for (const line of standing(reports).flatMap(({ reportGoodsList = [] }) => reportGoodsList)) {
    const number = accAdd(found.get(line.skuId)?.number ?? 0, line.number)
    found.set(line.skuId, { ...(found.get(line.skuId) ?? line), number })
  }
  return [...found.values()]
}

/** All that a report says, also where its node has counted in another way by then. */
export function reportedNumber(
  { totalReportNumber, reportGoodsList = [] }: Counted,
  reportType: number | undefined,
) {
  const whole = toNumberOrZero(totalReportNumber)
  const bySku = accSum(reportGoodsList.map(({ number }) => number))
  return reportType === REPORT_TYPE.BY_SKU ? bySku || whole : whole || bySku
}

/** All that was reported on a node. */
export const reportedTotal = (reports: readonly Counted[], reportType: number | undefined) =>
  accSum(standing(reports).map(report => reportedNumber(report, reportType)))

/** How far a node is that counts percent: each report tells the whole. */
export const reportedPercent = (reports: readonly (Counted & Pick<ProduceReport, 'totalReportProgress'>)[]) =>
  Number(standing(reports).at(-1)?.totalReportProgress ?? 0)
