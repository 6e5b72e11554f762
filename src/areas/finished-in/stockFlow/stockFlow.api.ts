import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** What went into a warehouse or out of it, of one SKU. */
export interface GoodsStoredRecord {
  id: number
  colorName: string
  sizeName: string
  /** The document that moved it. */
  businessSn: string
  businessItemName: string
  number: number
  /** Left behind. */
  numberStored: number
  createTime: number
}

export const queryGoodsStoredRecords = endpoint<
  PagedList<GoodsStoredRecord>,
  {
    storehouseId: number
    goodsId: number
    /** Empty for all. */
    skuIds: number[]
    businessTimeBegin: Date | string
    businessTimeEnd: Date | string
  },
  Paging
>('goods/stored/queryGoodsStoredRecords')
