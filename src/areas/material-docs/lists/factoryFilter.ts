import type { Storehouse } from '@/api/defaults.api'
import type { ChosenStaff } from '@/areas/account'
import type { ChosenSupplier } from '@/areas/partner'
import { lastDays } from '@/common/dateRange'
import { toUtc8DayRange } from '@/common/dates'

/** What the filter of issues and recoveries asks for; whole rows where a picker gave them. */
export interface FactoryFilterValues {
  outStorehouse?: Storehouse
  inStorehouse?: Storehouse
  supplier?: ChosenSupplier
  handler?: ChosenStaff
  /** Of issues; 0 for any. */
  deliveryType: number
  begin: number | ''
  end: number | ''
}

/** The last 30 days, today included. */
export const noFactoryFilter = (): FactoryFilterValues => ({ deliveryType: 0, ...lastDays(29) })

export function factoryConditions(filter: FactoryFilterValues, anyDate?: boolean) {
  const [businessTimeBegin, businessTimeEnd] = toUtc8DayRange(filter.begin, filter.end)
  return {
    outStorehouseId: filter.outStorehouse?.id,
    inStorehouseId: filter.inStorehouse?.id,
    supplierId: filter.supplier?.id,
    handlerId: filter.handler?.id,
    deliveryType: filter.deliveryType || undefined,
    ...(!anyDate && {
      businessTimeBegin: businessTimeBegin ?? undefined,
      businessTimeEnd: businessTimeEnd ?? undefined,
    }),
  }
}
