import type { PagedList } from '@/api/reply'

/** Rows that the server does not send in pages, as a list of one page. */
export function wholeList<Row>(list: Row[]): { data: PagedList<Row> } {
  const count = list.length
  return { data: { list, pager: { page: 1, pageNo: 1, limit: count, pageCount: 1, totalCount: count } } }
}
