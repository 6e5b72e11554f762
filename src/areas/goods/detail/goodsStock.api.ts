import { endpoint } from '@/api/endpoint'
import type { Storehouse } from '@/api/defaults.api'
import type { GoodsSkuLine } from '../record/goodsRecord'

interface SkuNumbers {
  skuId: number
  number?: number
  availableNumber?: number
  produceInNumber?: number
}

/** What a style has in stock and in production. */
export interface StoredProduceInfo {
  /** Production orders: all, and those in production with their pieces. */
  produceOrderNumber: number
  produceInOrderNumber: number
  produceInNumber: number
  /** Pieces whose cutting is not reported by SKU. */
  totalProduceInNumber: number
  /** In the order in which they are shown. */
  storehouseList: Storehouse[]
  goodsSkuList: GoodsSkuLine[]
  goodsStoredList: (SkuNumbers & { storehouseId: number })[]
  goodsProduceList: (SkuNumbers & { storehouseId: number })[]
  /** In the stalls. */
  goodsSkuIsStoredList: SkuNumbers[]
}

export const getStoredProduceInfo = endpoint<Partial<StoredProduceInfo>, void, { goodsId: number }>(
  'goods/getStoredProduceInfo',
)
