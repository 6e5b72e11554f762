import { RequestError } from '@/api/client'
import type { OrderDeliveryInfo } from '@/areas/delivery'
import type { OrderNode } from '@/areas/nodes'
import type { OrderOutward } from '@/areas/production'
import type { AttachmentRecord, UploadItem } from '@/common/attachments'

/** How pieces are counted: as a whole, or by colour and size. */
export const OUTWARD_TYPE = { WHOLE: 1, BY_SKU: 2 } as const
/** Whether something is still expected back. */
export const RECOVER_STATE = { OPEN: 1, ENDED: 2 } as const
export const OUTWARD_REVOKED = 9
/** Of the bill: wholly settled with the factory. */
export const WRITTEN_OFF = 3

/** Processes of a production order that a factory does. */
export interface OutwardOrder extends OrderOutward {
  /** `OUTWARD_REVOKED`, else it stands. */
  state: number
  produceOrdersSn: string
  produceBatchSn?: string
  goodsId: number
  goodsName: string
  goodsSn: string
  goodsImgUrl?: string
  supplierId: number
  accountId: number
  accountName?: string
  /** See `OUTWARD_TYPE`. */
  outwardType: number
  receiptState?: number
  /** Of the production order. */
  status?: number
  workProcessNames: string[]
  workProcessNameStr: string
  /** Share of the pieces that is back, in percent; may be absent while none is. */
  outWardProgress?: number
  /** Fees of what has passed, and of what waits for its audit. */
  recoverPrice?: number
  waitAuditRecoverPrice?: number
  createTime: number
  updateTime: number
  lastHandler?: string
  remark?: string
}

/** Flags are 1 or absent. */
export interface OutwardFilter {
  searchKey?: string
  state?: number
  recoverState?: number
  isWaitRecover?: number
  hasWaitAuditRecover?: number
  hasConsentRecover?: number
  goodsId?: number
  supplierId?: number
  /** See `RECOVER_STATE_OPTIONS`. */
  recoverStateFilter?: number
  handlerId?: number
  remark?: string
  deliveryTimeBegin?: number
  deliveryTimeEnd?: number
  businessTimeBegin?: number
  businessTimeEnd?: number
}

/** Pieces of one colour and size, sent or ordered. */
export interface OutwardSku {
  goodsId: number
  skuId: number
  colorId: number
  colorName?: string
  colorShowOrder?: number
  sizeId: number
  sizeName?: string
  sizeShowOrder?: number
  skuBarCode?: string
  number: number
}

/** A line of an order that went out. */
export interface SentSku extends OutwardSku {
  /** Back and passed, and back and waiting. */
  recoverNumberConsent?: number
  recoverNumberWaitAudit?: number
  /** Went back to the factory with a defect, or was spoilt. */
  repairDeductNumber?: number
}

/** A process that was sent out. */
export interface OutwardProcess {
  id: number
  workProcessId: number
  workProcessName: string
  price?: number
  isOutwardMaterial?: number
  isOutwardGoods?: number
  isRecoverMaterial?: number
  materialUnitName?: string
}

export interface OutwardMaterial {
  materialId: number
  materialSkuId: number
  materialName: string
  materialSn: string
  colorName?: string
  skuProperties?: { propertyValue: string }[]
  /** Sent, back, and still out. */
  sumNumber: number
  recoverNumber: number
  canRecoverNumber: number
}

/** A line of some recovery of the order, with the state of that. */
export interface RecoveredLine {
  skuId: number
  number: number
  /** See `RECOVER_AUDIT_STATE`. */
  auditState: number
}

export interface OutwardDetail {
  order: OutwardOrder
  workProcessList: OutwardProcess[]
  /** Empty where no garments went out, or nobody counted colours and sizes. */
  orderGoodsList: SentSku[]
  /** The lines of the production order, each with the pieces that went out of it. */
  produceOrderGoodSkus: (OutwardSku & { outNumber?: number })[]
  materials: OutwardMaterial[]
  recoverGoodsList: RecoveredLine[]
  attachmentList?: AttachmentRecord[] | null
  orderDelivery?: OrderDeliveryInfo | null
}

const NO_LISTS = {
  workProcessList: [],
  orderGoodsList: [],
  produceOrderGoodSkus: [],
  materials: [],
  recoverGoodsList: [],
}
/** Servers may leave out a list that would be empty; without the order itself there is nothing to show or receive. */
export function withLists(detail: OutwardDetail): OutwardDetail {
  if (!('order' in detail)) throw new RequestError('接口请求失败')
  return { ...NO_LISTS, ...detail }
}

export interface MaterialPieces {
  materialId: number
  materialSkuId: number
  number: number
}

export interface OutwardSave {
  order: {
    produceOrdersSn: string
    supplierId: number
    accountId: number
    outwardType: number
    /** Only of a whole quantity. */
    outwardNumber?: number
    materialOutStorehouseId: number | ''
    /** Local midnight in milliseconds. */
    deliveryTime: number
    businessTime: Date
    remark: string
  }
  orderDelivery: OrderDeliveryInfo
  workProcessList: (OrderNode & { workProcessId: number })[]
  attachmentList: UploadItem[]
  orderGoodsList?: (Pick<OutwardSku, 'sizeId' | 'colorId' | 'skuId' | 'number' | 'goodsId'> & {
    ordersSn: string
  })[]
  materials?: MaterialPieces[]
}
