import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { Entry } from '@/kit/dictionary/dictionary'
import type { DeliveryAddress } from '../addresses/addresses.api'

/** An account with an express company. */
export interface Logistics {
  id: number
  name: string
  /** 0 ordinary waybills; electronic ones 2 through the Cainiao platform, 3 of SF Express. */
  orderOnlineType: number
  logisticsCompanyId?: number
  logisticsCompanyName?: string
  /** The sender printed on waybills; 0 for none. */
  deliveryInfoId: number
  completeAddress?: string
  siteUrl?: string
  /** About the freight. */
  chargeDesc?: string
  /** Cainiao: 1 when the account may be used. */
  authorization?: number
  orderAdress?: string
  orderAdressValue?: number
  templateSpec?: string
  templateSpecValue?: number
  /** SF Express. */
  payWayName?: string
  payWayValue?: number
  monthAccount?: string
}

/** As it was picked; a record may know no more than id and name. */
export type ChosenLogistics = Pick<Logistics, 'id' | 'name'> & Partial<Logistics>

/** A local office of the express company. */
export interface LogisticsNet {
  id?: number
  name: string
  phone?: string
  address?: string
}

export interface LogisticsDetail {
  logisticsInfo: Logistics
  netList?: LogisticsNet[]
  deliveryInfo?: Pick<DeliveryAddress, 'completeAddress'>
}

interface Search {
  searchKey?: string
}

export const queryLogisticsList = endpoint<PagedList<Logistics>, Search, Paging>(
  'delivery/logistics/queryList',
)
export const queryLogisticsCompanyList = endpoint<PagedList<Entry>, Search, Paging>(
  'delivery/logistics/company/queryList',
)
export const getLogistics = endpoint<LogisticsDetail, void, { id: number }>('delivery/logistics/getDetail')
/** Without an id: a new one. */
export type SavedLogistics = Omit<Logistics, 'id'> & { id?: number }

/** The offices are saved as a whole. */
export const saveLogistics = command<{
  logisticsInfo: SavedLogistics
  netList: LogisticsNet[]
}>('delivery/logistics/save')
export const deleteLogistics = command<void, { id: number }>('delivery/logistics/delete')
