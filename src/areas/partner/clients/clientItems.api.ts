import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { Entry, EntryFields } from '@/kit/dictionary/dictionary'

/** A category of clients. */
export type ClientItem = Entry

/** All of them, unless a page is asked for. */
export const queryClientItemList = endpoint<
  PagedList<ClientItem>,
  { name?: string } | undefined,
  Paging | undefined
>('clientItem/queryClientItemList')
export const saveClientItem = endpoint<number, EntryFields<ClientItem>>('clientItem/saveClientItem', {
  changes: true,
  optional: true,
})
export const updateClientItem = command<ClientItem>('clientItem/updateClientItem')
export const deleteClientItem = command<void, { id: number }>('clientItem/deleteClientItem')
