import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { SpecValue, StoreRecordQuery } from '@/areas/warehouse-docs'
import type { AttachmentRecord } from '@/common/attachments'

interface BySn {
  ordersSn: string
}

/** So much of a SKU goes back, in base units and in those of the supplier. */
export interface PurchaseReturnLineSave {
  materialId: number
  materialSkuId: number
  /** In base units. */
  refundNumber: number
  currentPrice: number
  baseUnitId?: number
  /** Base units in one unit of the supplier. */
  convertRate: number
  purchaseRefundNumber: number
  purchaseRefundUnitId?: number
  purchaseRefundPrice: number
  purchaseRefundAmount: number
}

interface ReturnFields {
  /** The purchase that it belongs to. */
  purchaseOrdersSn?: string
  /** 0 while none is chosen. */
  supplierId: number
  storehouseId: number
  accountId: number
  /** What the supplier has paid back. */
  refundPrice: number | ''
  remark: string
}

export interface PurchaseReturnSave {
  order: ReturnFields & {
    /** Of a draft. */
    ordersSn?: string
    businessTime: Date
  }
  orderMaterialList: PurchaseReturnLineSave[]
  attachmentMaterialList: AttachmentRecord[]
}

export interface PurchaseReturnLine extends PurchaseReturnLineSave {
  materialName: string
  materialSn: string
  materialImgUrl?: string
  colorName?: string
  propertyList?: SpecValue[]
  fabricType?: number
  materialSkuSupplierColor?: string
  materialComposition?: string
  purchaseRefundUnitName?: string
  baseUnitName?: string
  /** Has left the warehouse, in both units. */
  storeOutNumber: number
  purchaseRefundStoreOutNumber: number
  /** Had come in with the purchase, in both units. */
  purchaseStoreInNumber?: number
  purchaseUnitStoreInNumber?: number
}

export interface PurchaseReturn extends ReturnFields {
  ordersSn: string
  state: number
  supplierName?: string
  storehouseName?: string
  accountName?: string
  /** Still waits to leave, in units of the supplier. */
  sumPurchaseRefundStoreWoutNumber?: number
  businessTime: number
  handlerName?: string
  createTime: number
  lastHandlerName?: string
  updateTime: number
}

export interface PurchaseReturnDetail {
  order: PurchaseReturn
  /** A draft may have none yet. */
  orderMaterialList?: PurchaseReturnLine[]
  orderAttachmentVOList?: AttachmentRecord[]
}

export interface PurchaseReturnQuery extends StoreRecordQuery {
  /** 1 nothing has left, 2 part, 3 all. */
  stockOutState?: number
}

export interface PurchaseReturnRow {
  ordersSn: string
  state: number
  supplierName?: string
  storehouseName?: string
  businessTime: number
  /** Asked for and gone, in units of the supplier. */
  sumPurchaseRefundNumber: number
  sumPurchaseRefundStoreOutNumber: number
  sumTotalPrice?: number
}

export const queryPurchaseReturns = endpoint<PagedList<PurchaseReturnRow>, PurchaseReturnQuery, Paging>(
  'material/purchase/refund/queryList',
)
export const getPurchaseReturn = endpoint<PurchaseReturnDetail, void, BySn>(
  'material/purchase/refund/getDetail',
)
export const savePurchaseReturnDraft = endpoint<{ order: BySn }, PurchaseReturnSave>(
  'material/purchase/refund/saveDraft',
  { changes: true },
)
export const submitPurchaseReturn = endpoint<{ order: BySn }, PurchaseReturnSave>(
  'material/purchase/refund/approvalConfirm',
  { changes: true },
)
export const deletePurchaseReturnDraft = command<void, BySn>('material/purchase/refund/deleteDraft')
/** True when part of it has left the warehouse. */
export const checkPurchaseReturnRevoking = endpoint<boolean, void, BySn>(
  'material/purchase/refund/checkoutDestroy',
  { optional: true },
)
export const revokePurchaseReturn = command<void, BySn>('material/purchase/refund/destroy')
/** All that is left of it. */
export const storeOutPurchaseReturn = command<void, BySn>('material/purchase/refund/storeOutByOneTime')
