import type { ChosenStaff } from '@/areas/account'
import { accAdd, accSum, toNumberOrZero } from '@/common/decimals'
import type { Quantities, QuantitySku } from '@/kit/table/skuQuantities'
import { REPORT_TYPE } from '../record/workProcessNode'
import type { ProduceReport, ReportSave } from './progressReport'
import { numbersOf, reportedNumber } from './reported'

/** Somebody with what he is being credited with: one quantity or one for each SKU, as the node counts. */
export interface Reporter {
  user: ChosenStaff
  whole: number | ''
  numbers: Quantities
}

export const newReporter = (user: ChosenStaff): Reporter => ({ user, whole: '', numbers: new Map() })

/** As stored reports have it. */
export const storedReporter = (report: ProduceReport): Reporter => ({
  user: { id: report.businessUid, name: report.businessUser },
  whole: reportedNumber(report, REPORT_TYPE.WHOLE),
  numbers: numbersOf(report.reportGoodsList),
})

/** Whoever stays keeps what was entered for him, and so does a single one who takes the place of another. */
export function changeReporters(reporters: readonly Reporter[], users: readonly ChosenStaff[]): Reporter[] {
  const [user] = users
  const [only] = reporters
  if (!user) return reporters.slice(0, 1)
  if (only && reporters.length === 1 && users.length === 1) return [{ ...only, user }]
  return users.map(
    chosen => reporters.find(reporter => reporter.user.id === chosen.id) ?? newReporter(chosen),
  )
}

/** What all of them have done of each SKU. */
export const submittedLines = (reporters: readonly Reporter[], skus: readonly QuantitySku[]) =>
  skus.map(sku => ({
    ...sku,
    number: reporters.reduce((sum, { numbers }) => accAdd(sum, numbers.get(sku.skuId) ?? 0), 0),
  }))

export function submittedTotal(reporters: readonly Reporter[], reportType: number | undefined) {
  if (reportType === REPORT_TYPE.WHOLE) return accSum(reporters.map(({ whole }) => whole))
  if (reportType !== REPORT_TYPE.BY_SKU) return 0
  return accSum(reporters.flatMap(({ numbers }) => [...numbers.values()]))
}

interface Submission {
  reportType: number
  reporters: readonly Reporter[]
  /** Of the order. */
  lines: readonly (QuantitySku & { goodsId: number })[]
  ordersSn: string
  percent: number | ''
  /** The stored report that a single reporter changes. */
  reportId?: number
}

/** One entry for each reporter. */
export function reportSaves(submission: Submission): ReportSave[] {
  const { reportType, reporters, lines, ordersSn, percent, reportId } = submission
  const isAlone = reporters.length === 1
  const isBySku = reportType === REPORT_TYPE.BY_SKU
  return reporters.map(({ user, whole, numbers }) => ({
    report: {
      ...(isAlone && reportId && { id: reportId }),
      businessUid: isBySku && !isAlone ? String(user.id) : user.id,
      ...(reportType === REPORT_TYPE.WHOLE && {
        totalReportNumber: isAlone ? whole : toNumberOrZero(whole),
      }),
      ...(reportType === REPORT_TYPE.PERCENT && { totalReportProgress: percent }),
    },
    reportGoodsList: (isBySku ? lines : []).map(
      ({ skuId, colorId, colorName, sizeId, sizeName, goodsId }) => ({
        skuId,
        colorId,
        colorName,
        sizeId,
        sizeName,
        ordersSn,
        ...(isAlone && { goodsId }),
        number: numbers.get(skuId) ?? 0,
      }),
    ),
  }))
}
