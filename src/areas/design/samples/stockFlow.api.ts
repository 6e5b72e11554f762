import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** What went into a warehouse or out of it, of one SKU of a design. */
export interface DesignStoredRecord {
  id: number
  colorName: string
  sizeName: string
  businessItemName: string
  /** The document that moved it. */
  businessSn: string
  number: number
  /** Left behind. */
  numberStored: number
  createTime: number
}

export const queryDesignStoredRecords = endpoint<
  PagedList<DesignStoredRecord>,
  {
    storehouseId: number
    designId: number
    /** Empty for all. */
    skuIds: number[]
    businessTimeBegin: Date | string
    businessTimeEnd: Date | string
  },
  Paging
>('design/stored/listStoredRecord')
