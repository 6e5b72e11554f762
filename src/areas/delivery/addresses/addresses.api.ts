import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** An entry of the company's address book. */
export interface DeliveryAddress {
  id: number
  contactName: string
  contactPhone: string
  /** Division codes; empty for a level that was not picked. The names are the server's. */
  provinceId?: string
  cityId?: string
  countyId?: string
  provinceName?: string
  cityName?: string
  countyName?: string
  /** The region as text. */
  completeAddress: string
  /** Street and house. */
  detailAddress: string
  /** 1 for the one that is offered first. */
  isDefault: number
}

/** As it was picked; a record may know no more than its id and its text. */
export type ChosenAddress = { id: number; name: string } & Partial<DeliveryAddress>

export const queryAddressList = endpoint<PagedList<DeliveryAddress>, { searchKey?: string }, Paging>(
  'delivery/info/queryList',
)

/** Without an id: a new one. */
export type SavedAddress = Omit<DeliveryAddress, 'id'> & { id?: number }

export const saveAddress = command<{ deliveryInfo: SavedAddress }>('delivery/info/save')
export const deleteAddress = command<void, { id: number }>('delivery/info/delete')
