/*
 * Declares the server calls for samples of styles: list, search by barcode, stock and status. The
 * type parameters are answer, body and query in this order, with `void` where no body is sent.
 * `STYLE_SAMPLES` builds on the list, the barcode search and the stock per SKU.
 */
import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { Goods, GoodsRecord, GoodsSkuLine, StoredProduceInfo } from '@/areas/goods'
import type { SampleQuery } from './designs.api'

/** Samples of the first generation: styles that lie in a sample warehouse. */
export const querySampleList = endpoint<PagedList<Goods>, SampleQuery, Paging>('goods/sample/list')

/**
 * A flat row of SKU and style in one. `findSku` takes the four goods fields out and passes the
 * rest on as the SKU, so a goods field added here has to be taken out there too.
 */
export interface ScannedSampleSku extends Pick<GoodsSkuLine, 'id' | 'colorId' | 'sizeId'> {
  goodsId: number
  goodsSn: string
  goodsName: string
  goodsImgUrl?: string
  colorName: string
  sizeName: string
}
export const querySampleSkus = endpoint<PagedList<ScannedSampleSku>, { skuBarcode: string }>(
  'goods/sample/listSku',
)

/** The SKUs with their stock in one warehouse, or in all with the id 0. */
export const getSampleForChoose = endpoint<
  { skus: (GoodsSkuLine & { storedNumber?: number })[] },
  { goodsId: number; affectNumberStorehouseId: number }
>('goods/sample/getForChoose')

export const getSample = endpoint<GoodsRecord, void, { goodsId: number }>('goods/sample/getSample')
export const listSampleStored = endpoint<
  {
    storehouses?: StoredProduceInfo['storehouseList']
    skus?: StoredProduceInfo['goodsSkuList']
    storeds?: StoredProduceInfo['goodsStoredList']
  },
  void,
  { id: number }
>('goods/sample/listStorehouseStored')
export const changeSampleStatus = command<{ id: number; isOnSale: 0 | 1 }>('goods/sample/changesStatus')
