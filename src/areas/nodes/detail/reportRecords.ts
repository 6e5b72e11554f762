import { groupBy } from '@/common/lists'
import { REPORT_TYPE } from '../record/workProcessNode'
import { REPORT_WAY, type ProduceReport } from '../report/progressReport'
import type { NodeRecords } from './nodeDetail.api'

/** A report as the page of its node shows it: what several people reported together is one. */
export interface ReportRecord extends ProduceReport {
  reportIds: number[]
  /** The report of each, the last first; of one person's own report there are none. */
  members?: ProduceReport[]
}

function merged(members: readonly ProduceReport[], reportType: number): ReportRecord[] {
  const last = members.at(-1)
  // The server knows a group by one of them.
  const main = reportType === REPORT_TYPE.BY_SKU ? members[0] : last
  if (!main) return []
  const reportIds = members.map(({ id }) => id)
  return [{ ...main, reportIds, members: main.groupId ? [...members].reverse() : undefined }]
}

/** The reports of a node, the latest first; where each tells the percentage of the whole, as they came. */
export function reportRecords(records: NodeRecords, reportType: number): ReportRecord[] {
  const { reportRecordList = [], reportByTotalTicketReportList: bundles = [] } = records
  const scanned = bundles.map(({ skuId, colorId, colorName, sizeId, sizeName, number, ...report }) => ({
    ...report,
    type: REPORT_WAY.SCANNED,
    businessTime: report.createTime,
    reportGoodsList: [{ skuId, colorId, colorName, sizeId, sizeName, number }],
  }))
  const groups = groupBy<ProduceReport, string>([...reportRecordList, ...scanned], ({ groupId, type, id }) =>
    groupId ? `group ${groupId}` : `${type} ${id}`,
  )
  const found = [...groups.values()].flatMap(members => merged(members, reportType))
  return reportType === REPORT_TYPE.PERCENT
    ? found
    : found.toSorted((a, b) => b.businessTime - a.businessTime)
}
