/*
 * Carries the repair filter from its starting choices to the fields of a query, and checks that
 * the business dates are in order.
 */
import type { ChosenStaff } from '@/areas/account'
import { crossedRange, lastDays } from '@/common/dateRange'
import { filterValues } from '@/kit/filter/filterValues'
import type { RepairFilter } from './repairs.api'

export interface RepairChoices {
  businessItem?: number
  handler?: ChosenStaff
  deliveryBegin: number | ''
  deliveryEnd: number | ''
  businessBegin: number | ''
  businessEnd: number | ''
}

/**
 * Business time starts with the range of lastDays(30), asked anew at each call; delivery time
 * starts open.
 */
export function noRepairFilter(): RepairChoices {
  const { begin, end } = lastDays(30)
  return { deliveryBegin: '', deliveryEnd: '', businessBegin: begin, businessEnd: end }
}

/**
 * The four dates arrive together as times; of the handler only the id is passed on, or undefined
 * when none was chosen.
 */
export const repairConditions = ({ businessItem, handler, ...times }: RepairChoices): RepairFilter =>
  filterValues({
    businessItem,
    handlerId: handler?.id,
    deliveryTimeBegin: times.deliveryBegin,
    deliveryTimeEnd: times.deliveryEnd,
    businessTimeBegin: times.businessBegin,
    businessTimeEnd: times.businessEnd,
  }) as RepairFilter

export const repairFilterFault = ({ businessBegin, businessEnd }: RepairChoices) =>
  crossedRange(businessBegin, businessEnd, '开始日期不能大于结束日期')
