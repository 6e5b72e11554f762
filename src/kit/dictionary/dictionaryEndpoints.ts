import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { Entry, EntryFields } from './dictionary'

/** The four calls of a dictionary that the server keeps in the usual form. */
export function dictionaryEndpoints<Row extends Entry>(path: string) {
  return {
    queryList: endpoint<PagedList<Row>, { name?: string }, Paging>(`${path}/queryList`),
    /** Most answer with the new id. */
    insert: endpoint<number, EntryFields<Row>>(`${path}/insert`, { changes: true, optional: true }),
    update: command<Row>(`${path}/update`),
    delete: command<Pick<Row, 'id'>>(`${path}/delete`),
  }
}

export type DictionaryEndpoints<Row extends Entry> = ReturnType<typeof dictionaryEndpoints<Row>>
