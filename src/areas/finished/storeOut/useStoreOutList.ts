import { computed } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import type { ChosenStaff } from '@/areas/account'
import type { ChosenGoods } from '@/areas/goods'
import { lastDays } from '@/common/dateRange'
import { toUtc8DayRange } from '@/common/dates'
import { defaultOrderState, outboundOrderState } from '@/common/states/documentStates'
import { stateTabs } from '@/kit/list/listTab'
import { useSearchedList } from '@/kit/list/useSearchedList'
import { PAYMENT_STATE, paymentStates } from '../records/recordKinds'
import { listStoreOuts, type StoreOutQuery } from './storeOuts.api'

export interface StoreOutFilter {
  outerOrdersSn: string
  relateInOrdersSn: string
  goods?: ChosenGoods
  storehouse?: Storehouse
  client?: { id: number; name: string }
  /** 0 for any. */
  paymentState: number
  handler?: ChosenStaff
  remark: string
  begin: number | ''
  end: number | ''
}

const noFilter = (): StoreOutFilter => ({
  outerOrdersSn: '',
  relateInOrdersSn: '',
  paymentState: 0,
  remark: '',
  ...lastDays(29),
})

function conditions(filter: StoreOutFilter, anyDate: boolean): StoreOutQuery {
  const [businessTimeBegin, businessTimeEnd] = toUtc8DayRange(filter.begin, filter.end)
  return {
    outerOrdersSn: filter.outerOrdersSn || undefined,
    relateInOrdersSn: filter.relateInOrdersSn || undefined,
    goodsIdList: filter.goods && [filter.goods.id],
    storehouseId: filter.storehouse?.id,
    clientId: filter.client?.id,
    paymentStateList: filter.paymentState ? [filter.paymentState] : undefined,
    handlerId: filter.handler?.id,
    remark: filter.remark || undefined,
    ...(!anyDate && { businessTimeBegin, businessTimeEnd }),
  }
}

/** Those that wait for money stand before the revoked ones. */
const unpaid = paymentStates.filter(({ val }) => val === PAYMENT_STATE.OPEN)
const states = [
  ...defaultOrderState,
  ...outboundOrderState.slice(0, -1),
  ...unpaid,
  ...outboundOrderState.slice(-1),
]

/** The store-outs to clients. */
export function useStoreOutList() {
  const searched = useSearchedList(
    noFilter,
    async ({ page, searchKey, tab, id: ordersSn }, filter) => {
      const state =
        tab === PAYMENT_STATE.OPEN ? { tab: PAYMENT_STATE.OPEN } : { state: Number(tab) || undefined }
      return listStoreOuts({
        body: { ...conditions(filter, Boolean(ordersSn)), searchKey, ordersSn, ...state },
        query: { page, limit: 20, sidx: 'createTime', sord: 'desc' },
        hideLoading: true,
      })
    },
    { rowKey: 'ordersSn' },
  )
  return { searched, tabs: computed(() => stateTabs(states, searched.list.extra)) }
}
