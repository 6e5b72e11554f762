import type { Storehouse } from '@/api/defaults.api'
import type { ChosenStaff } from '@/areas/account'
import type { ChosenSupplier } from '@/areas/partner'
import { lastDays } from '@/common/dateRange'
import { toUtc8DayRange } from '@/common/dates'
import type { StoreRecordQuery } from '../records/storeRecord'

/** What all filters of warehouse documents ask for; whole rows where a picker gave them. */
export interface StockFilterValues {
  handler?: ChosenStaff
  remark: string
  begin: number | ''
  end: number | ''
}

/** The last 30 days, today included. */
const usual = () => ({ remark: '', ...lastDays(29) })

/** The conditions that are set, as requests take them; `anyDate` leaves out the dates. */
function conditions({ handler, remark, begin, end }: StockFilterValues, anyDate?: boolean) {
  const [businessTimeBegin, businessTimeEnd] = toUtc8DayRange(begin, end)
  return {
    handlerId: handler?.id,
    remark: remark || undefined,
    ...(!anyDate && { businessTimeBegin, businessTimeEnd }),
  }
}

/** Documents of one warehouse. */
export interface DocumentFilterValues extends StockFilterValues {
  storehouse?: Storehouse
}
export const noDocumentFilter = (): DocumentFilterValues => usual()
export const documentConditions = (filter: DocumentFilterValues, anyDate?: boolean) => ({
  ...conditions(filter, anyDate),
  storehouseId: filter.storehouse?.id,
})

export interface TransferFilterValues extends StockFilterValues {
  outStorehouse?: Storehouse
  inStorehouse?: Storehouse
}
export const noTransferFilter = (): TransferFilterValues => usual()
export const transferConditions = (filter: TransferFilterValues, anyDate?: boolean) => ({
  ...conditions(filter, anyDate),
  outStorehouseId: filter.outStorehouse?.id,
  inStorehouseId: filter.inStorehouse?.id,
})

export interface StoreRecordFilterValues extends DocumentFilterValues {
  supplier?: ChosenSupplier
  /** Of purchase returns: 1 nothing has left, 2 part, 3 all; 0 for any. */
  stockOutState: number
  /** Of deliveries: how they travel; 0 for any. */
  deliveryType: number
}
export const noStoreRecordFilter = (): StoreRecordFilterValues => ({
  ...usual(),
  stockOutState: 0,
  deliveryType: 0,
})

interface StoreRecordConditions extends StoreRecordQuery {
  stockOutState?: number
  deliveryType?: number
}
export const storeRecordConditions = (
  filter: StoreRecordFilterValues,
  anyDate?: boolean,
): StoreRecordConditions => ({
  ...documentConditions(filter, anyDate),
  supplierId: filter.supplier?.id,
  stockOutState: filter.stockOutState || undefined,
  deliveryType: filter.deliveryType || undefined,
})
