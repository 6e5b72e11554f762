import { endpoint } from '@/api/endpoint'
import type { PagedList } from '@/api/reply'

/** Which purchases a report is about; what is not there does not matter. */
export interface PurchaseReportQuery {
  businessTimeBegin?: number
  businessTimeEnd?: number
  createTimeBegin?: number
  createTimeEnd?: number
  purchaseOrdersSn?: string
  inStorehouseId?: number
  businessUid?: number

  supplierId?: number
  /** 0 sellers of material, 1 factories. */
  supplierType?: number
  /** Empty means all. */
  supplierLevelIds?: number[]
  /** 1 enabled, 0 disabled. */
  supplierState?: number

  materialSearchKey?: string
  materialCategoryId?: number
  /** From whom the material usually comes. */
  materialSupplierId?: number
  materialRemark?: string
  /** 1 enabled, 2 disabled. */
  materialState?: number
}

export interface PurchaseReportPaging {
  page: number
  limit: number
  sidx?: string
  sord?: 'ASC' | 'DESC'
}

/** What was bought, has been sent and has come in. Both prices are amounts; the third is that of one unit. */
export interface PurchaseFigures {
  purchaseNumber: number
  purchasePrice: number
  avgPurchasePrice: number
  deliveryNumber: number
  storeInNumber: number
  storeInPrice: number
}

interface ReportedMaterial {
  materialId: number
  materialImageUrl?: string
  materialName?: string
  materialSn?: string
  materialTypeName?: string
}

/** What purchases have in common, whether listed whole or line by line. */
export interface ReportedPurchase {
  purchaseOrdersSn: string
  supplierName?: string
  businessTime?: number
  produceOrdersSns?: string[]
  businessUname?: string
  inStorehouseName?: string
  payment?: number
  accountName?: string
  attachmentCountNumber?: number
  handlerName?: string
  createTime?: number
}

export type PurchaseLineRow = PurchaseFigures &
  ReportedMaterial &
  ReportedPurchase & { purchaseRemark?: string }
export type PurchaseOrderRow = PurchaseFigures & ReportedPurchase & { remark?: string }
export type MaterialRow = PurchaseFigures & ReportedMaterial
export type SupplierRow = PurchaseFigures & {
  supplierId: number
  supplierName?: string
  supplierLevelName?: string
}
export type SalesmanRow = PurchaseFigures & { businessUid: number; businessUname?: string }

export interface PurchaseSums {
  sumPurchaseNumber: number
  sumPurchasePrice: number
  sumDeliveryNumber: number
  sumStoreInNumber: number
  sumStoreInPrice: number
}

const report = <Row>(path: string) =>
  endpoint<PagedList<Row>, PurchaseReportQuery, PurchaseReportPaging>(path)

export const listForPurchaseDt = report<PurchaseLineRow>('statistics/material/purchase/listForPurchaseDt')
export const listForMaterial = report<MaterialRow>('statistics/material/purchase/listForMaterial')
export const listForSupplier = report<SupplierRow>('statistics/material/purchase/listForSupplier')
export const listForBusinessUser = report<SalesmanRow>('statistics/material/purchase/listForBusinessUser')
export const listForPurchaseOrder = report<PurchaseOrderRow>(
  'statistics/material/purchase/listForPurchaseOrder',
)
export const sumPurchases = endpoint<PurchaseSums, PurchaseReportQuery>('statistics/material/purchase/sum')
