import { parseJson } from '@/common/requests/parseJson'
import { isObject } from '@/common/values'
import type { PagedList } from './reply'

interface Body {
  status?: number
  statusCode?: number
  action?: number
  message?: string
  content?: string
  data?: unknown
}

/** What came, as far as it is a body at all. */
export function asBody(data: unknown): Body {
  // Who asked for a file gets a refusal as bytes too.
  if (data instanceof ArrayBuffer) return asBody(parseJson(new TextDecoder().decode(data)))
  return isObject(data) ? data : {}
}

/** Whether there is what an endpoint promises. A page of nothing may lack its list. */
export function bringsData(data: unknown): boolean {
  if (data === null || data === undefined) return false
  if (typeof data !== 'object' || !('list' in data || 'pager' in data)) return true
  const page = data as Partial<PagedList<unknown>>
  const { totalCount, pageCount } = page.pager ?? {}
  if (!(totalCount ?? pageCount)) page.list ??= []
  return Array.isArray(page.list)
}
