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

/** Servers say null for what they have not. Here it is missing, so that defaults hold. */
export function withoutNulls(value: unknown): unknown {
  if (!isObject(value)) return value
  const members = value as Record<string, unknown>
  let hasNulls = false
  // In place: a large order has a hundred thousand members.
  for (const key of Object.keys(members)) {
    const member = members[key]
    if (member === null) hasNulls = true
    else if (typeof member === 'object') members[key] = withoutNulls(member)
  }
  if (!hasNulls || Array.isArray(value)) return value
  return Object.fromEntries(Object.entries(members).filter(([, member]) => member !== null))
}
