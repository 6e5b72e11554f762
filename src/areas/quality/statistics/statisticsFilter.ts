/*
 * Holds what is chosen in the statistics filter, checks it and turns it into query conditions.
 * Business dates apply to every view; beyond them the `employee` view uses one set of fields and
 * the other views another, so a choice that the current view does not use is neither checked nor
 * sent.
 */
import type { ChosenDepartment, ChosenStaff, Position } from '@/areas/account'
import type { ChosenOrder, ProduceOrderType } from '@/areas/production'
import { lastDays } from '@/common/dateRange'
import { filterValues } from '@/kit/filter/filterValues'
import type { InspectionStatQuery } from './inspectionStatistics.api'
import type { StatisticsView } from './inspectionStatisticsColumns'

export interface StatisticsFilter {
  produceType: number
  orderType?: ProduceOrderType
  follower?: ChosenStaff
  handler?: ChosenStaff
  department?: ChosenDepartment
  position?: Position
  /** "0" are those who were disabled. */
  status: number | string
  orders: ChosenOrder[]
  /**
   * An empty string means that no date is chosen; the checks compare with it, so a time of 0 would
   * count as chosen.
   */
  deliveryBegin: number | ''
  deliveryEnd: number | ''
  businessBegin: number | ''
  businessEnd: number | ''
}

/**
 * Business dates are filled from the start because `statisticsFault` refuses a filter without
 * them. Delivery dates may stay empty.
 */
export function noStatisticsFilter(): StatisticsFilter {
  const { begin, end } = lastDays(89)
  return {
    produceType: 0,
    status: 0,
    orders: [],
    deliveryBegin: '',
    deliveryEnd: '',
    businessBegin: begin,
    businessEnd: end,
  }
}

/**
 * Returns the message to show, or undefined if the filter can be used.
 */
export function statisticsFault(filter: StatisticsFilter, view: StatisticsView) {
  if (filter.businessBegin === '' || filter.businessEnd === '') return '请选择业务日期！'
  // True if just one end is set; both set or both empty pass.
  const isHalf = (filter.deliveryBegin === '') !== (filter.deliveryEnd === '')
  return view !== 'employee' && isHalf ? '请选择完整时间范围！' : undefined
}

/** Inspectors are found by other things than orders. */
export function statisticsConditions(filter: StatisticsFilter, view: StatisticsView) {
  const { businessBegin: businessBeginTime, businessEnd: businessEndTime } = filter
  const query =
    view === 'employee'
      ? {
          departmentId: filter.department?.id,
          positionId: filter.position?.id,
          status: filter.status,
          produceOrdersSns: filter.orders.map(({ ordersSn }) => ordersSn),
        }
      : {
          produceType: filter.produceType,
          produceOrderType: filter.orderType?.id,
          followerId: filter.follower?.id,
          handlerId: filter.handler?.id,
          deliveryBeginTime: filter.deliveryBegin,
          deliveryEndTime: filter.deliveryEnd,
        }
  // Only the text "0" means disabled; the number 0 is the initial value. The text is spread in
  // last, so it is sent whatever `filterValues` makes of it.
  const isDisabled = view === 'employee' && filter.status === '0'
  return {
    ...filterValues({ ...query, businessBeginTime, businessEndTime }),
    ...(isDisabled && { status: '0' }),
  } as Omit<InspectionStatQuery, 'searchKey'>
}
