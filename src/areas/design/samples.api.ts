import { command, endpoint } from '@/api/endpoint'
import type { GoodsRecord, StoredProduceInfo } from '@/areas/goods'

/** A sample of the first generation: a style that lies in a sample warehouse. */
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
