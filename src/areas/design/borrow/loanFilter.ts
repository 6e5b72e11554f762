import type { Storehouse } from '@/api/defaults.api'
import type { ChosenStaff } from '@/areas/account'
import { crossedRange, lastDays, missingRange } from '@/common/dateRange'
import { toUtc8DayRange } from '@/common/dates'
import type { LoanFilter } from './lending.api'

/** What the user fills in; whole rows where a picker gave them. */
export interface LoanFilterValues {
  storehouse?: Storehouse
  borrower?: ChosenStaff
  handler?: ChosenStaff
  remark: string
  begin: number | ''
  end: number | ''
  createBegin: number | ''
  createEnd: number | ''
}

/** What was lent, and entered, within the last 30 days. */
export function noLoanFilter(): LoanFilterValues {
  const { begin, end } = lastDays(29)
  return { remark: '', begin, end, createBegin: begin, createEnd: end }
}

export function loanFilterFault({ begin, end, createBegin, createEnd }: LoanFilterValues) {
  return (
    missingRange({ begin, end }) ??
    missingRange({ begin: createBegin, end: createEnd }, '请选择创建时间！') ??
    crossedRange(begin, end, '业务开始时间不能大于结束时间') ??
    crossedRange(createBegin, createEnd, '创建开始时间不能大于结束时间')
  )
}

/** The conditions that are set; days are those of China, wherever the phone is. */
export function loanConditions(filter: LoanFilterValues): LoanFilter {
  const [businessTimeBegin, businessTimeEnd] = toUtc8DayRange(filter.begin, filter.end)
  const [createTimeBegin, createTimeEnd] = toUtc8DayRange(filter.createBegin, filter.createEnd)
  return {
    outStorehouseId: filter.storehouse?.id,
    borrowerId: filter.borrower?.id,
    handlerId: filter.handler?.id,
    remark: filter.remark || undefined,
    businessTimeBegin: businessTimeBegin ?? undefined,
    businessTimeEnd: businessTimeEnd ?? undefined,
    createTimeBegin: createTimeBegin ?? undefined,
    createTimeEnd: createTimeEnd ?? undefined,
  }
}
