/*
 * Types the paged log query: filters and paging are declared apart, and of the filters only the
 * two time bounds are required, null included.
 */
import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

export interface LogRow {
  id: number
  /** See `OPERATE_TYPE`. */
  type: number
  contentText: string
  handlerName: string
  businessTime: number
}

export const queryLog = endpoint<
  PagedList<LogRow>,
  {
    businessTimeBegin: Date | null
    businessTimeEnd: Date | null
    searchKey?: string
    types?: number[]
    handlerIds?: number[]
  },
  Paging
>('log/list')
