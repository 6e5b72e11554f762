import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type {
  ArrivedFabric,
  SpecValue,
  StoredMaterialFacts,
  StoreRecordOrder,
  StoreRecordQuery,
  StoreRecordRow,
} from './storeRecord'

interface StoreInOrder extends StoreRecordOrder {
  /** Of goods that move between warehouses. */
  outStorehouseName?: string
  handler?: string
}

interface BySn {
  ordersSn: string
}

/** What one production order gets of a purchased SKU. */
export interface ProduceShare {
  materialId: number
  materialSkuId: number
  produceOrdersSn: string
  produceBatchSn?: string
  goodsImgUrl?: string
  goodsName?: string
  goodsSn?: string
  produceOrderCreateTime?: number
  /** 0 without one. */
  produceOrderContractTime?: number
  /** Its part of the purchase, in purchase units. */
  producePurchaseUnitNumber?: number
  /** What it needs, in base units. */
  number?: number
  /** Waiting, in base and in purchase units. */
  winNumber?: number
  winPurchaseNumber?: number
  /** Stored in, in base and in purchase units. */
  storeInNumber?: number
  purchaseStoreInNumber?: number
}

export interface StoreInMaterial extends StoredMaterialFacts {
  properties?: SpecValue[]
  produceMaterialStoreInDtList?: ProduceShare[]
}

export interface StoreWinMaterial extends StoreInMaterial {
  /** Waiting, in base and in purchase units. */
  winNumber: number
  purchaseUnitWinNumber?: number
  /** Stored in before, in purchase and in base units. */
  purchaseUnitInNumber?: number
  inNumber?: number
}

/** A line of the purchase that the material comes from. */
export interface PurchasedMaterial extends ArrivedFabric {
  materialId: number
  materialSkuId: number
  purchaseUnitNumber?: number
  purchaseUnitName?: string
  purchasePrice?: number
  purchaseUnitAmount?: number
  convertRate?: number
}

/** What still waits to be stored in. */
export interface StoreWinDetail {
  order: StoreInOrder
  orderMaterialList: StoreWinMaterial[]
  purchaseMaterialList?: PurchasedMaterial[]
  purchaseProduceOrders?: { produceOrdersSn: string }[]
  orderAttachmentVOList?: AttachmentRecord[]
}

export interface StoredInMaterial extends StoreInMaterial, ArrivedFabric {
  /** Base units. */
  number: number
  purchaseStoreInNumber?: number
  convertRate?: number
  purchaseUnitNumber?: number
  purchaseUnitName?: string
}

export interface StoreInDetail {
  order: StoreInOrder
  orderMaterialList: StoredInMaterial[]
  orderAttachmentList?: AttachmentRecord[]
}

export const getStoreWinList = endpoint<PagedList<StoreRecordRow>, StoreRecordQuery, Paging>(
  'material/storeWin/queryList',
)
export const getStoreWinDetail = endpoint<StoreWinDetail, void, BySn>('material/storeWin/getOrder')
/** By the number of the purchase, the transfer and the like. */
export const getStoreWinForBusiness = endpoint<StoreWinDetail, void, { businessSn: string }>(
  'material/storeWin/getOrderForBusiness',
)
export const getStoreWinDetails = listEndpoint<StoreWinDetail, string[]>('material/storeWin/bathGetOrder')
/** What is left is no longer expected. */
export const giveUpStoreIn = command<void, BySn>('material/storeWin/terminate')

export const getStoreInList = endpoint<PagedList<StoreRecordRow>, StoreRecordQuery, Paging>(
  'material/storeIn/queryList',
)
export const getStoreInDetail = endpoint<StoreInDetail, void, BySn>('material/storeIn/getOrder')
export const getStoreInDetails = listEndpoint<StoreInDetail, string[]>('material/storeIn/bathGetOrder')

export interface StoreInLineSave extends ArrivedFabric {
  materialId: number
  materialSkuId: number
  /** Base units. */
  number: number
  purchaseStoreInNumber?: number
  convertRate?: number
}

export interface ProduceShareSave {
  materialId: number
  materialSkuId: number
  produceOrdersSn: string
  /** In base and in purchase units. */
  storeInNumber: number
  purchaseStoreInNumber: number
  /** 1 for the order that is served first. */
  isFirstStoreIn: 0 | 1
}

export interface StoreInSave {
  order: {
    /** Of the pending record. */
    winSn: string
    supplierId?: number
    storehouseId: number
    remark?: string
    businessTime?: Date
    /** As it was loaded: whoever comes second is told so, and does not move the stock again. */
    updateTime?: number
  }
  /** Picks the material for its production orders at once, and stores it out to them. */
  isDirectPick: 0 | 1
  isDirectPickStoreOut?: 0 | 1
  orderMaterialList: StoreInLineSave[]
  produceMaterialStoreInDtList?: ProduceShareSave[]
  orderAttachmentList?: AttachmentRecord[]
}

export const confirmStoreIn = endpoint<{ ordersSn: string }, StoreInSave>(
  'material/storeIn/approvalConfirm',
  { changes: true },
)
/** One posted record for each pending one. */
export const confirmStoreIns = command<StoreInSave[]>('material/storeIn/bathApprovalConfirm')
/** 1 when something was stored in for the document already. */
export const checkStoreInRevoking = endpoint<number, void, { businessSn: string }>(
  'material/storeIn/checkDestroy',
  { optional: true },
)
export const revokeStoreIn = command<void, BySn>('material/storeIn/destroy')
