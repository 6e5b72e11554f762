/*
 * Keeps the filter of the production report from its defaults to the query that is sent. The form
 * holds whole picked rows and uses '' for an open end of a range; reportFilterFault checks these
 * values, and reportConditions then reduces rows to ids and drops what does not apply. Both take
 * the same list of hidden fields, so a condition that is not sent cannot block the filter either.
 */
import type { ChosenDepartment, ChosenStaff } from '@/areas/account'
import type { Brand } from '@/areas/basedata'
import type { ChosenGoods } from '@/areas/goods'
import { mayKnowSuppliers, type ChosenClient, type ChosenSupplier } from '@/areas/partner'
import type { ProduceOrderType } from '@/areas/production'
import { lastDays } from '@/common/dateRange'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { filterValues } from '@/kit/filter/filterValues'
import type { ReportQuery } from './productionStatistics.api'

const { PROCESSING, COMPLETE, WAITPROCESS } = ORDER_STATUS

/** Whole rows where something is picked, each under the name by which the server takes its id. */
interface PickedRows {
  goodsId?: ChosenGoods
  orderType?: ProduceOrderType
  supplierId?: ChosenSupplier
  handlerId?: ChosenStaff
  goodsBlandId?: Brand
  clientId?: ChosenClient
  followerId?: ChosenStaff
  departmentId?: ChosenDepartment
}

export interface ReportFilter extends PickedRows {
  type: number
  stateList: number[]
  reportBusinessTimeBegin: number | ''
  reportBusinessTimeEnd: number | ''
  deliveryTimeBegin: number | ''
  deliveryTimeEnd: number | ''
  businessTimeBegin: number | ''
  businessTimeEnd: number | ''
}

/** Its conditions, the ranges of days by one name each. */
export type ReportField =
  keyof PickedRows | 'type' | 'stateList' | 'cutBedTime' | 'deliveryTime' | 'businessTime'

/**
 * The order dates are preset because the check below refuses the filter while either of them is
 * empty.
 */
export function noReportFilter(): ReportFilter {
  const { begin, end } = lastDays(29)
  return {
    type: 0,
    stateList: [PROCESSING, COMPLETE, WAITPROCESS],
    reportBusinessTimeBegin: '',
    reportBusinessTimeEnd: '',
    deliveryTimeBegin: '',
    deliveryTimeEnd: '',
    businessTimeBegin: begin,
    businessTimeEnd: end,
  }
}

/**
 * True for (5, ''), but false for ('', '') and (5, 9): a range may be left open as a whole.
 */
const isHalf = (begin: number | '', end: number | '') => (begin === '') !== (end === '')

/** Why the filter cannot be confirmed. */
export function reportFilterFault(filter: ReportFilter, hidden: readonly ReportField[]) {
  const isShown = (field: ReportField) => !hidden.includes(field)
  // This comes before the other ranges, so its message wins when several are incomplete.
  if (isShown('businessTime') && (filter.businessTimeBegin === '' || filter.businessTimeEnd === ''))
    return '请选择下单日期！'
  const halves = [
    isShown('cutBedTime') && isHalf(filter.reportBusinessTimeBegin, filter.reportBusinessTimeEnd),
    isShown('deliveryTime') && isHalf(filter.deliveryTimeBegin, filter.deliveryTimeEnd),
  ]
  return halves.some(Boolean) ? '请选择完整时间范围！' : undefined
}

const RANGES = {
  cutBedTime: ['reportBusinessTimeBegin', 'reportBusinessTimeEnd'],
  deliveryTime: ['deliveryTimeBegin', 'deliveryTimeEnd'],
  businessTime: ['businessTimeBegin', 'businessTimeEnd'],
} as const

/** The conditions as the server takes them, without the hidden ones. */
export function reportConditions(filter: ReportFilter, hidden: readonly ReportField[] = []): ReportQuery {
  // A range has one name as a field but two keys in the filter: hiding cutBedTime removes both
  // reportBusinessTimeBegin and reportBusinessTimeEnd. Other fields carry the name of their key.
  const without = new Set<string>(
    hidden.flatMap(field => (field in RANGES ? RANGES[field as keyof typeof RANGES] : field)),
  )
  if (!mayKnowSuppliers()) without.add('supplierId')
  const shown = Object.entries(filter).filter(([name]) => !without.has(name))
  // A picked row such as { id: 3, clientName: '' } becomes 3. The array of states must pass
  // untouched, as it has no id.
  const values = shown.map(([name, value]) => [
    name,
    value && typeof value === 'object' && !Array.isArray(value) ? value.id : value,
  ])
  // The states are added after filterValues, so that an empty list is still sent; a hidden list
  // stays out.
  return {
    ...filterValues(Object.fromEntries(values) as ReportQuery),
    // No state at all is a condition too.
    ...(!without.has('stateList') && { stateList: filter.stateList }),
  }
}
