import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** Who has had the samples of a loan. */
export interface Holder {
  id: number
  name: string
  lastHandlerName: string
  updateTime: number
}

/** The user takes the samples over from whoever holds them. */
export const takeOver = command<{ ordersSn: string }>('order/design/user/record/pick')
export const changeHolder = command<{ ordersSn: string; userId: number }>(
  'order/design/user/record/changeOwner',
)
export const queryHolders = endpoint<PagedList<Holder>, { ordersSn: string }, Paging>(
  'order/design/user/record/list',
)
