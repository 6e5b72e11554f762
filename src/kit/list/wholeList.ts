import type { PagedList } from '@/api/reply'

/** Rows that the server does not send in pages, as a list of one page. */
export function wholeList<Row>(list: Row[] | null | undefined): { data: PagedList<Row> } {
  const rows = list ?? []
  const count = rows.length
  return {
    data: { list: rows, pager: { page: 1, pageNo: 1, limit: count, pageCount: 1, totalCount: count } },
  }
}
