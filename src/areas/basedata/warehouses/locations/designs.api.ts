import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** A design, of which samples are kept. */
export interface Design {
  id: number
  name: string
  designSn: string
  imgUrl?: string
  designCategoryName?: string
  designBrandName?: string
}

export const queryDesignPage = endpoint<
  PagedList<Design>,
  { /** 1 enabled, 0 disabled. */ isOnSale: number; searchKey?: string },
  Paging
>('design/page')
