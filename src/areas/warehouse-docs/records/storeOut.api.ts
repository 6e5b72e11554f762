import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { OrderDeliveryInfo } from '@/areas/delivery'
import type { AttachmentRecord } from '@/common/attachments'
import type {
  SpecValue,
  StoredMaterialFacts,
  StoreRecordOrder,
  StoreRecordQuery,
  StoreRecordRow,
} from './storeRecord'

interface StoreOutOrder extends StoreRecordOrder {
  /** Of goods that move between warehouses. */
  inStorehouseName?: string
  /** The production order that it is for, and its style. */
  produceSn?: string
  produceBatchSn?: string
  goodsSn?: string
}

interface BySn {
  ordersSn: string
}

export interface StoreWoutMaterial extends StoredMaterialFacts {
  propertyList?: SpecValue[]
  /** Waiting, in base units and in those of the return. */
  woutNumber: number
  purchaseRefundStoreWoutNumber?: number
  /** Stored out before, in units of the return. */
  purchaseRefundStoreOutNumber?: number
}

/** A line of the purchase return that takes the material out. */
export interface ReturnedMaterial {
  materialId: number
  materialSkuId: number
  purchaseRefundUnitName?: string
  convertRate?: number
  purchaseRefundNumber?: number
}

/** What still waits to be stored out. */
export interface StoreWoutDetail {
  order: StoreOutOrder & {
    handlerName?: string
    /** As the document has them. */
    businessOrderDeliveryInfo?: OrderDeliveryInfo
    businessOrderAttachments?: AttachmentRecord[]
    businessOrderRemark?: string
  }
  orderMaterialList: StoreWoutMaterial[]
  materialPurchaseRefundDtDTOList?: ReturnedMaterial[]
}

export interface StoredOutMaterial extends Omit<StoredMaterialFacts, 'unitName'> {
  propertyList?: SpecValue[]
  /** Base units. */
  number: number
  baseUnitName?: string
  convertRate?: number
  purchaseRefundUnitName?: string
  purchaseStoreOutNumber?: number
}

export interface StoreOutDetail {
  order: StoreOutOrder & { handler?: string }
  orderMaterialList: StoredOutMaterial[]
  attachmentList?: AttachmentRecord[]
  orderDeliveryInfo?: OrderDeliveryInfo
}

export const getStoreWoutList = endpoint<PagedList<StoreRecordRow>, StoreRecordQuery, Paging>(
  'material/storeWout/queryList',
)
export const getStoreWoutDetail = endpoint<StoreWoutDetail, void, BySn>('material/storeWout/getDetail')
/** By the number of the picking, the transfer and the like. */
export const getStoreWoutForBusiness = endpoint<StoreWoutDetail, void, { businessSn: string }>(
  'material/storeWout/getDetailForBusiness',
)
/** What is left is no longer expected to leave. */
export const giveUpStoreOut = command<void, BySn>('material/storeWout/terminate')

export const getStoreOutList = endpoint<PagedList<StoreRecordRow>, StoreRecordQuery, Paging>(
  'order/material/storeOut/queryList',
)
export const getStoreOutDetail = endpoint<StoreOutDetail, void, BySn>('order/material/storeOut/getDetail')

export interface StoreOutSave {
  order: {
    /** Of the pending record. */
    woutSn: string
    supplierId?: number
    storehouseId: number
    remark?: string
    businessTime?: Date
    /** As it was loaded: whoever comes second is told so, and does not move the stock again. */
    updateTime?: number
  }
  orderMaterialList: {
    materialId: number
    materialSkuId: number
    /** Base units. */
    number: number
    purchaseStoreOutNumber?: number
    convertRate?: number
  }[]
  attachmentList?: AttachmentRecord[]
  orderDeliveryInfo?: OrderDeliveryInfo
}

export const confirmStoreOut = endpoint<{ order: { ordersSn: string } }, StoreOutSave>(
  'order/material/storeOut/approvalConfirm',
  { changes: true },
)
/** 1 when something was stored out for the document already. */
export const checkStoreOutRevoking = endpoint<number, void, { businessSn: string }>(
  'order/material/storeOut/checkDestroy',
  { optional: true },
)
export const revokeStoreOut = command<void, BySn>('order/material/storeOut/destroy')
