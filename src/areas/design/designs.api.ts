import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { DesignRecord, DesignSku } from './designRecord'

/** A design, of which samples are kept. */
export interface Design {
  id: number
  name: string
  designSn: string
  goodsSn?: string
  barCode?: string
  imgUrl?: string
  designCategoryName?: string
  designBrandName?: string
  designDesignerName?: string
  /** In the warehouse that was asked for, else in all. */
  designStoredNumber?: number
  costPrice?: number
}

/** A whole row when it was picked; a document may know no more than this. */
export type ChosenDesign = Pick<Design, 'id' | 'name'> & Partial<Design>

/** What a list of samples is asked for, of either generation; unset conditions are left out. */
export interface SampleQuery {
  /** 1 enabled, 0 disabled, null all. */
  isOnSale?: number | null
  searchKey?: string
  /** A scanned code, which has to match. */
  barCode?: string
  /** Stock is that of this warehouse. */
  affectNumberStorehouseId?: number
  /** 0 hides what is out of stock. */
  showZero?: number
  categoryId?: number
  blandId?: number
  /** The year, plus 0.5 for its second half. */
  year?: number
  sex?: number
  seasonId?: number
  rangesId?: number
  designer?: number
  followerId?: number
  sampleSource?: number | ''
  planId?: number
  silhouette?: string
  remark?: string
  minStoredNumber?: number | ''
  maxStoredNumber?: number | ''
}

export const queryDesignPage = endpoint<PagedList<Design>, SampleQuery, Paging>('design/page')

/** A SKU of a design, with what is told of the design. */
export interface ScannedDesignSku extends Pick<
  DesignSku,
  'colorId' | 'designSkuColorName' | 'sizeId' | 'designSkuSizeName'
> {
  designSkuId: number
  designId: number
  designSn: string
  name: string
  imgUrl?: string
}

export const queryDesignSkuPage = endpoint<PagedList<ScannedDesignSku>, { skuBarCode: string }>(
  'designSku/page',
)

/** The whole design; for those who may not open designs, `getDesign` tells its SKUs. */
export const getWholeDesign = endpoint<DesignRecord, void, { designId: number }>('design/safeGet')
export const getDesign = endpoint<DesignRecord, void, { designId: number }>('design/get')

/** The SKUs with their stock in one warehouse, or in all with the id 0. */
export const getDesignForChoose = endpoint<
  { designSkus: (DesignSku & { designSkuStoredNumber?: number })[] },
  { designId: number; affectNumberStorehouseId: number }
>('design/getForChoose')
