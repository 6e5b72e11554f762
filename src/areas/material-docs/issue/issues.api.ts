import { command, listEndpoint } from '@/api/endpoint'
import {
  factoryOrderEndpoints,
  type BySn,
  type FactoryOrderHead,
  type FactoryOrderLine,
  type FactoryOrderSave,
} from '../factory/factoryOrders.api'

/** What an issue is compared with, by material SKU. */
export interface IssueStock {
  materialSkuId: number
  /** Issued for the production order so far. */
  issueNumber?: number
  outStorehouseNumber?: number
  inStorehouseNumber?: number
}

export interface IssueStockQuery {
  materialSkuIds: number[]
  businessSn?: string
  outStorehouseId?: number
  inStorehouseId?: number
}

/** An issue as it stood after somebody had asked for it, agreed to it, refused it or withdrawn it. */
export interface IssueAudit {
  id: number
  order: Pick<FactoryOrderHead, 'state' | 'handler' | 'updateTime' | 'rejectCause'>
  orderMaterialList?: FactoryOrderLine[]
}

export const issueOrders = factoryOrderEndpoints('order/material/issue')
export const getIssueStocks = listEndpoint<IssueStock, IssueStockQuery>(
  'order/material/issue/getMaterialIssueStore',
)

export const consentIssue = command<FactoryOrderSave>('order/material/issue/audit/consent')
export const rejectIssue = command<BySn & { rejectCause: string }>('order/material/issue/audit/reject')
export const cancelIssueAudit = command<void, BySn>('order/material/issue/audit/cancel')
export const getIssueAudits = listEndpoint<IssueAudit, void, BySn>('order/material/issue/queryAuditLogList')
