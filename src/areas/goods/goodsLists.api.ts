import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { GoodsFilterQuery } from './filter/goodsFilter'

/** Where a style lies: its locations by warehouse, at SKU level with the colours and sizes that each holds. */
export interface StoredLocations {
  storehouseId: number
  storehouseName: string
  storeLocations: StoreLocation[]
}

export interface StoreLocation {
  storageLocationId: number
  storageLocationName: string
  storeLocationSkus?: LocatedSku[]
}

/** From the server with the id of its SKU, from the editor with colour and size. */
export interface LocatedSku {
  skuId?: number
  colorId?: number
  colorName?: string
  sizeId?: number
  sizeName?: string
}

/** One row of a list of styles. Names that end in `Name` belong to the id beside them. */
export interface Goods {
  id: number
  name: string
  /** The style's number. */
  goodsSn: string
  barCode?: string
  designSn?: string
  supplierSn?: string
  goodsImgUrl?: string
  imgUrl?: string
  /** 1 enabled, 0 disabled. */
  isOnSale?: number
  clientId?: number
  clientName?: string
  blandId?: number
  brandName?: string
  categoryId?: number
  categoryName?: string
  /** 0 for everybody, 1 men, 2 women. */
  sex?: number
  /** The year, plus 0.5 for its second half. */
  year?: number
  seasonId?: number
  seasonName?: string
  rangesId?: number
  rangesName?: string
  composition?: string
  designer?: number
  designerName?: string
  followerId?: number
  followerName?: string
  factoryId?: number
  factoryName?: string
  remark?: string
  costPrice?: number
  iePrice?: number
  /** In the company's warehouses, or in the one that was asked for. */
  storedNumber?: number
  availableNumber?: number
  /** In the stalls. */
  isStoredNumber?: number
  isAvailableNumber?: number
  /** Production orders that are open, and the pieces in them. */
  produceOrderNumber?: number
  produceNumber?: number
  storehouseStoreLocations?: StoredLocations[]
}

/** A whole row when it was picked; a document may know no more than this. */
export type ChosenGoods = Pick<Goods, 'id' | 'name'> & Partial<Goods>

/** One colour and size of a style. */
export interface GoodsSku {
  id: number
  goodsId: number
  goodsSn?: string
  goodsName?: string
  goodsImgUrl?: string
  colorId: number
  colorName: string
  sizeId: number
  sizeName: string
  skuBarCode?: string
  /** 1 when its colour or its size is disabled for the style. */
  isDisable?: number
  storedNumber?: number
  costPrice?: number
}

/** What a list of styles is asked for; unset conditions are left out. */
export interface GoodsQuery extends Partial<GoodsFilterQuery> {
  /** In names, numbers and barcodes, unless the scopes say otherwise. */
  searchKey?: string
  searchKeyScopes?: ['goodsSn']
  sortOrderDTO?: { field: string; order: string }
  /** Stock is that of this warehouse. */
  storehouseId?: number
  /** 1 when the stalls' stock is wanted too. */
  isStored?: 0 | 1
  id?: number
  goodsSn?: string
  barCode?: string
}

/** A stock check of finished goods: its number, and the record under which its counts are kept. */
export interface StockCheck {
  storeOrdersSn: string
  affiliationId: number
}

/** What the stock check has counted so far; absent for a style that nobody has counted. */
export interface CountedGoods extends Goods {
  sumStoreOrderSkuNumber?: number | null
  storeOrderSkuList?: { skuId: number; number: number }[] | null
}

export const queryGoodsList = endpoint<PagedList<Goods>, GoodsQuery, Paging>('goods/queryList')
/** For documents: figures are those of the warehouse. */
export const queryGoodsListForOrder = endpoint<PagedList<Goods>, GoodsQuery, Paging>(
  'goods/queryListForOrder',
)
export const queryGoodsListForStoreOrder = endpoint<PagedList<CountedGoods>, GoodsQuery & StockCheck, Paging>(
  'goods/queryListForStoreOrder',
)

/** A style with the stock of each SKU in one warehouse, or in all with the id 0. */
export const getGoodsForOrder = endpoint<
  Pick<Goods, 'storedNumber' | 'produceNumber' | 'costPrice'> & { goodsSkuDTOList: GoodsSku[] },
  { id: number; storehouseId: number }
>('goods/getForOrder')
