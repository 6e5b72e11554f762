import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** What a brand brings out in one half of a year: 企划. */
export interface GoodsPlanRecord {
  id: number
  name: string
  brandName?: string
  /** The year, followed by .5 for its second half. */
  year?: string
  seasonName?: string
  rangesName?: string
}

export const queryGoodsPlanList = endpoint<PagedList<GoodsPlanRecord>, { searchKey?: string }, Paging>(
  'goods/plan/list',
)
