import type { PagedList } from './reply'

/** Whether there is what an endpoint promises. A page of nothing may lack its list. */
export function bringsData(data: unknown): boolean {
  if (data === null || data === undefined) return false
  if (typeof data !== 'object' || !('list' in data || 'pager' in data)) return true
  const page = data as Partial<PagedList<unknown>>
  if (page.pager?.totalCount === 0) page.list ??= []
  return Array.isArray(page.list)
}
