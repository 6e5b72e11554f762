import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { Entry, EntryFields } from './dictionary'

/** The four calls of a dictionary that the server keeps in the usual form. */
export function dictionaryEndpoints<Row extends Entry>(path: string) {
  return {
    queryList: endpoint<PagedList<Row>, { name?: string }, Paging>(`${path}/queryList`),
    /** Answers with the new id. */
    insert: endpoint<number, EntryFields<Row>>(`${path}/insert`),
    update: endpoint<number, Row>(`${path}/update`),
    delete: endpoint<null, Pick<Row, 'id'>>(`${path}/delete`),
  }
}

export type DictionaryEndpoints<Row extends Entry> = ReturnType<typeof dictionaryEndpoints<Row>>
