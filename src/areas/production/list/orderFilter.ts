import type { ChosenDepartment, ChosenStaff } from '@/areas/account'
import type { ChosenGoods } from '@/areas/goods'
import type { ChosenSupplier } from '@/areas/partner'
import type { Storehouse } from '@/api/defaults.api'
import { filterValues } from '@/kit/filter/filterValues'
import type { OrderListQuery } from '../record/orders.api'
import type { ProduceOrderType } from '../types/orderTypes.api'

/** Whole rows where something is picked, each under the name by which the server takes its id. */
interface PickedRows {
  goodsId?: ChosenGoods
  orderType?: ProduceOrderType
  supplierId?: ChosenSupplier
  storehouseId?: Storehouse
  followerId?: ChosenStaff
  patternDesignerId?: ChosenStaff
  pmcUserId?: ChosenStaff
  purchaseUserId?: ChosenStaff
  departmentId?: ChosenDepartment
  handlerId?: ChosenStaff
}

const ALL_FEES = '-1'

const unset = {
  type: 0,
  processFeeAuditState: ALL_FEES,
  cutBedState: '0',
  storeInState: '0',
  isPicked: '0' as number | string,
  outerOrdersSn: '',
  bedNumber: '',
  bundleSn: '',
  lastProcess: '',
  remark: '',
  deliveryTimeBegin: '' as number | '',
  deliveryTimeEnd: '' as number | '',
  businessTimeBegin: '' as number | '',
  businessTimeEnd: '' as number | '',
}

export type OrderFilter = typeof unset &
  PickedRows & {
    cooperateFactoryIds: ChosenSupplier[]
    /** What the caller of the list asked for; it ends with the first filter of the user's own. */
    given?: OrderListQuery
  }

export const noOrderFilter = (): OrderFilter => ({ ...unset, cooperateFactoryIds: [] })

export const FEE_OPTIONS = [
  { text: '全部', value: ALL_FEES },
  { text: '待报价', value: '0' },
  { text: '待审核', value: '1' },
  { text: '通过', value: '5' },
  { text: '拒绝', value: '9' },
]

/** The conditions as the server takes them; what is at 全部 is left out. */
export function orderConditions(filter: OrderFilter): OrderListQuery {
  const { given, cooperateFactoryIds: factories, processFeeAuditState: fee, ...fields } = filter
  if (given) return given
  const values = Object.entries(fields).map(([name, value]) => [
    name,
    typeof value === 'object' ? value.id : value,
  ])
  return {
    ...filterValues(Object.fromEntries(values) as OrderListQuery),
    cooperateFactoryIds: factories.map(({ id }) => id),
    processFeeAuditQueryState: fee === ALL_FEES ? '' : fee,
    processFeeAuditStates: fee === ALL_FEES ? [] : [fee],
  }
}
