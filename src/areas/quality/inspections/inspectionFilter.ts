/*
 * Holds the choices of the inspection list filter and turns them into the query the server takes,
 * starting from a range of 90 days.
 */
import type { ChosenStaff } from '@/areas/account'
import { crossedRange, lastDays, type DateRange } from '@/common/dateRange'
import { filterValues } from '@/kit/filter/filterValues'
import type { InspectionFilter } from './inspection'

export interface InspectionChoices extends DateRange {
  type?: number
  reportType?: number
  handler?: ChosenStaff
}

export const noInspectionFilter = (): InspectionChoices => lastDays(90)

/**
 * Renames the range and reduces the handler to his id; `type` and `reportType` pass through
 * `fixed`.
 */
export const inspectionConditions = ({
  begin: businessTimeBegin,
  end: businessTimeEnd,
  handler,
  ...fixed
}: InspectionChoices): InspectionFilter =>
  filterValues({ ...fixed, handlerId: handler?.id, businessTimeBegin, businessTimeEnd }) as InspectionFilter

export const filterFault = ({ begin, end }: InspectionChoices) => crossedRange(begin, end)
