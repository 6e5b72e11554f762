import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** A customer for whom the factory produces. */
export interface Client {
  id: number
  clientName: string
  cellphone?: string
  salesmanUserId?: number
  salesmanUserName?: string
  address?: string
  /** 1 enabled, 0 disabled. */
  state: number
  showOrder?: number
  remark?: string
}

/** Pages are asked for in the body. */
export const queryClientList = endpoint<
  PagedList<Client>,
  Pick<Paging, 'page' | 'pageSize'> & { clientName?: string }
>('client/queryClientList')
