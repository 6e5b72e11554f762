import { listEndpoint } from '@/api/endpoint'
import { factoryOrderEndpoints } from '../factory/factoryOrders.api'

/** What has become of a material SKU in the warehouse of a factory. */
export interface RecoveryStock {
  materialSkuId: number
  /** Received from us, taken for production, given back by it, and sent back to us. */
  sumIssueInNumber?: number
  sumPickNumber?: number
  sumRefundNumber?: number
  sumRecoveryNumber?: number
  outStorehouseNumber?: number
}

export interface RecoveryStockQuery {
  materialSkuIds: number[]
  businessSn?: string
  outStorehouseId: number
}

export const recoveryOrders = factoryOrderEndpoints('order/material/recovery')
export const getRecoveryStocks = listEndpoint<RecoveryStock, RecoveryStockQuery>(
  'order/material/recovery/getMaterialRecoveryStoreInfo',
)
