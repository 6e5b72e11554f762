import { endpoint } from '@/api/endpoint'

export const SYNC_SOURCE = { goods: 1, order: 2, template: 3 } as const
export const SYNC_TYPE = { ALL: 1, LEADERS: 2 } as const

/** What is copied from where, and to which styles and orders. */
export interface WorkProcessSyncRequest {
  /** See `SYNC_SOURCE`; the one field of the three that belongs to it names the source. */
  syncSource: number
  syncGoodsId?: number
  syncProduceOrdersSn?: string
  syncWorkProcessTemplateId?: number
  syncedGoodsIds: number[]
  syncedProduceOrdersSns: string[]
  /** See `SYNC_TYPE`. */
  syncType: number
  /** The nodes whose leaders are copied. */
  syncWorkProcessIds?: number[]
  /** 1 writes the new wages into what was reported on the orders. */
  isSynReport: 0 | 1
  /** 1 writes them into inspections and repairs. */
  isSynSalaryReport: 0 | 1
}

export interface SyncedOrder {
  produceOrdersSn: string
  produceBatchSn?: string
}

/** Orders that cannot take the nodes over, by the reason. */
export type SyncFaults = Record<
  'noCorrespondOrders' | 'reportTypeDiffOrders' | 'workProcessNameDuplicateOrders',
  SyncedOrder[]
>

export interface FailedGoods {
  goodsName: string
  goodsSn: string
  errMessage: string
}

export interface FailedOrder extends SyncedOrder {
  errMessage: string
}

export const checkNodeSync = endpoint<{ failOrders?: Partial<SyncFaults> }, WorkProcessSyncRequest>(
  'workProcess/getSyncParamCheckResult',
)
export const syncNodes = endpoint<
  { failOrders?: FailedOrder[]; failGoodses?: FailedGoods[] },
  WorkProcessSyncRequest
>('workProcess/sync', { changes: true })
