/*
 * Describes the filter of the purchase lists, gives its starting values, checks its date ranges
 * and turns it into request conditions. The filter keeps whole picked rows, of which only the ids
 * are sent, and an unset date is '' here but null in a request.
 */
import type { Storehouse } from '@/api/defaults.api'
import type { ChosenStaff } from '@/areas/account'
import type { ChosenGoods } from '@/areas/goods'
import type { ChosenSupplier } from '@/areas/partner'
import { crossedRange } from '@/common/dateRange'
import { endOfDay, getMonthsAgoStart } from '@/common/dates'

/**
 * Milliseconds, or '' for an open end.
 */
type Bound = number | ''

/** Whole rows where a picker gave them. */
export interface PurchaseFilterValues {
  goods?: ChosenGoods
  supplier?: ChosenSupplier
  storehouse?: Storehouse
  handler?: ChosenStaff
  remark: string
  /**
   * The expected dates start open, unlike the business dates below, which start with a range.
   */
  expectBegin: Bound
  expectEnd: Bound
  begin: Bound
  end: Bound
}

/** The last half year, today included. */
export const noPurchaseFilter = (): PurchaseFilterValues => ({
  remark: '',
  expectBegin: '',
  expectEnd: '',
  begin: getMonthsAgoStart(6),
  end: endOfDay(Date.now()),
})

/**
 * Gives one fault at most: the business dates are looked at first, and the expected ones only if
 * those give none.
 */
export const purchaseFilterFault = ({ begin, end, expectBegin, expectEnd }: PurchaseFilterValues) => {
  const text = '开始时间不能大于结束时间'
  return crossedRange(begin, end, text) ?? crossedRange(expectBegin, expectEnd, text)
}

/** As requests take them; `anyDate` leaves out the business dates. */
export const purchaseConditions = (filter: PurchaseFilterValues, anyDate?: boolean) => ({
  goodsId: filter.goods?.id,
  supplierId: filter.supplier?.id,
  storehouseId: filter.storehouse?.id,
  handlerId: filter.handler?.id,
  remark: filter.remark || undefined,
  expectTimeBegin: filter.expectBegin || null,
  expectTimeEnd: filter.expectEnd || null,
  ...(!anyDate && { businessTimeBegin: filter.begin || null, businessTimeEnd: filter.end || null }),
})
