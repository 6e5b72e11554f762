import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'

/** A customer for whom the factory produces. */
export interface Client {
  id: number
  clientName: string
  cellphone?: string
  /** Id of the category, 0 for none; its name comes with lists alone. */
  clientItem?: number
  clientItemName?: string
  /** 0 for none. */
  salesmanUserId?: number
  salesmanUserName?: string
  provinceId?: number | null
  cityId?: number | null
  countyId?: number | null
  address?: string
  /** 1 enabled, 0 disabled. */
  state: number
  showOrder?: number | ''
  remark?: string
  clientAttachmentList?: AttachmentRecord[] | null
}

export interface ClientQuery {
  /** The one row that is wanted. */
  id?: number
  /** Name, phone number or remark. */
  clientName?: string
  clientItem?: number
  salesmanUserId?: number
  state?: number
  createTimeBegin?: Date | null
  createTimeEnd?: Date | null
}

export const queryClientList = endpoint<PagedList<Client>, Pick<Paging, 'page' | 'pageSize'> & ClientQuery>(
  'client/queryClientList',
)
export const getClient = endpoint<Client, void, { id: number }>('client/getClient')
/** The one client of exactly that name, if there is one. */
export const getClientForVO = endpoint<Client, { clientName: string }>('client/getClientForVO', {
  optional: true,
})
export const saveClient = command<Omit<Client, 'id'>>('client/saveClient')
export const updateClient = command<Client>('client/updateClient')
export const deleteClient = command<void, { id: number }>('client/deleteClient')
