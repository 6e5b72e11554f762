/*
 * Holds the filter of the finished goods records, from its starting values to the query sent.
 * noFinishedFilter creates it, crossedDates tells what is wrong with its ranges, and
 * finishedConditions turns it into a query. The last does not check the ranges itself, so
 * crossedDates has to be asked first.
 */
import type { Storehouse } from '@/api/defaults.api'
import type { ChosenStaff } from '@/areas/account'
import { crossedRange, lastDays } from '@/common/dateRange'
import type { FinishedRecordQuery } from './records.api'

/**
 * Dates are numbers, or '' while not set; each pair is a range that may be open at either end.
 */
export interface FinishedFilter {
  storehouse?: Storehouse
  handler?: ChosenStaff
  remark: string
  begin: number | ''
  end: number | ''
  createBegin: number | ''
  createEnd: number | ''
  /** 0 for any. */
  paymentState: number
  paymentBegin: number | ''
  paymentEnd: number | ''
}

/**
 * A new object each time. Only the business dates start out limited, by the range that
 * lastDays(30) gives.
 */
export const noFinishedFilter = (): FinishedFilter => ({
  remark: '',
  ...lastDays(30),
  createBegin: '',
  createEnd: '',
  paymentState: 0,
  paymentBegin: '',
  paymentEnd: '',
})

/**
 * Gives the first complaint alone, in the order business, creation, payment. Payment dates are
 * skipped without withPayments, where finishedConditions does not send them either.
 */
export const crossedDates = (filter: FinishedFilter, withPayments: boolean) =>
  crossedRange(filter.begin, filter.end, '业务开始时间不能大于结束时间！') ??
  crossedRange(filter.createBegin, filter.createEnd, '创建开始时间不能大于结束时间！') ??
  (withPayments
    ? crossedRange(filter.paymentBegin, filter.paymentEnd, '预计回款开始时间不能大于结束时间！')
    : undefined)

/** The conditions that are set; payments belong to what has left alone. */
export function finishedConditions(
  filter: FinishedFilter,
  { anyDate, withPayments }: { anyDate?: boolean; withPayments?: boolean },
): FinishedRecordQuery {
  // Empty values become undefined, and so does payment state 0, while state 2 is sent as [2]. With
  // anyDate the business dates are left out, but the creation dates still apply.
  return {
    storehouseId: filter.storehouse?.id,
    handlerId: filter.handler?.id,
    remark: filter.remark || undefined,
    createTimeBegin: filter.createBegin || undefined,
    createTimeEnd: filter.createEnd || undefined,
    ...(!anyDate && {
      businessTimeBegin: filter.begin || undefined,
      businessTimeEnd: filter.end || undefined,
    }),
    ...(withPayments && {
      paymentStateList: filter.paymentState ? [filter.paymentState] : undefined,
      paymentTimeBegin: filter.paymentBegin || undefined,
      paymentTimeEnd: filter.paymentEnd || undefined,
    }),
  }
}
