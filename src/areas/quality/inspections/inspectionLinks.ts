import { INSPECTED, type InspectionOrder } from './inspection'

const NONE = '无'
const records = (count?: number) => (count ? `${count}条` : NONE)

/** Pieces that were given on, and how many of them are not back. */
function onTheWay(number: number | undefined, open: number | undefined, [given, waiting]: [string, string]) {
  if (!number || open === undefined) return NONE
  return open ? `${given}${number}件，${waiting}${open}件` : `已完成${number}件`
}

/** What came of an inspection; what reads 无 leads nowhere. */
export function inspectionLinks(order: InspectionOrder) {
  const isOutside = order.businessItem === INSPECTED.RECOVERY
  return {
    deductions: records(isOutside ? order.outwardDeductionRecordCount : order.salaryReportCount),
    outwardRepairs: isOutside ? records(order.outwardRepairOrderCount) : undefined,
    repairs: isOutside
      ? undefined
      : onTheWay(order.repairNumber, order.repairNoFinishNumber, ['返修', '待完成']),
    reworks: isOutside
      ? undefined
      : onTheWay(order.reworkNumber, order.reworkNoInStoreNumber, ['返厂', '待入库']),
  }
}

export const isLink = (text: string | undefined) => text !== undefined && text !== NONE

const BY_FACTORY: number[] = [INSPECTED.RECOVERY, INSPECTED.OUTWARD_REPAIR, INSPECTED.OUTWARD_ORDER]
/** The factory repairs its own faults. */
export const canRepair = ({ businessItem }: InspectionOrder) => !BY_FACTORY.includes(businessItem)
