import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { OrderDeliveryInfo } from '@/areas/delivery'
import type { SpecValue } from '@/areas/warehouse-docs'
import type { AttachmentRecord } from '@/common/attachments'

interface BySn {
  ordersSn: string
}

/** Attached when it was sent, or when it was received. */
export const ATTACHED = { SENT: 1, TAKEN: 2 } as const

/** A SKU of a delivery, or of what is still to be sent; quantities in base units. */
export interface DeliveryLine {
  materialId: number
  materialSkuId: number
  materialName: string
  materialSn?: string
  materialImgUrl?: string
  colorName?: string
  /** The base unit. */
  unitName?: string
  propertyList?: SpecValue[]
  /** Ordered. */
  number: number
  purchaseNumber: number
  deliveryNumber: number
  noDeliveryNumber: number
  /** In this delivery. */
  sendNumber?: number
  takeNumber?: number
  storeInNumber: number
  storeWinNumber: number
  sendRemark?: string
  takeRemark?: string
}

/** A delivery, or what is still to be sent of a purchase: that has a number of its own, too. */
export interface DeliveryOrder {
  ordersSn: string
  /** Of a delivery: of what was still to be sent. */
  wdeliverySn?: string
  /** The purchase. */
  businessSn: string
  supplierId: number
  supplierName?: string
  /** 2 sent, 4 received. */
  state?: number
  /** Whoever fetches it has to name it. */
  fetchCode?: string
  sendRemark?: string
  takeRemark?: string
  /** What is still to be sent may come without. */
  businessTime?: number
  createTime?: number
  updateTime?: number
  handlerName?: string
  lastHandlerName?: string
  /** The record with which it was stored in. */
  inSn?: string
  inStorehouseName?: string
}

export interface DeliveryDetail {
  order: DeliveryOrder
  orderDeliveryInfo?: OrderDeliveryInfo
  orderMaterialList: DeliveryLine[]
  attachmentList?: (AttachmentRecord & { deliveryAttachmentType?: number })[]
  /** Of the purchase, what waits to be stored in; 3 when nothing does. */
  storeWinState?: number
  /** Of the purchase: 2 nothing is sent, 3 part, 4 all. */
  orderDeliveryState?: number
  /** How many deliveries the purchase has. */
  deliveryTimes?: number
}

export interface DeliverySave {
  order: {
    /** Of a delivery that is sent already, and changed. */
    ordersSn?: string
    wdeliverySn: string
    supplierId?: number
    sendRemark: string
    fetchCode: string
    businessTime: Date
  }
  orderMaterialList: { materialId: number; materialSkuId: number; sendNumber: number; sendRemark: string }[]
  orderDeliveryInfo: OrderDeliveryInfo
  attachmentList: AttachmentRecord[]
}

export interface DeliveryTake {
  order: { ordersSn: string; wdeliverySn?: string; takeRemark: string }
  orderMaterialList: { materialId: number; materialSkuId: number; takeNumber: number; takeRemark: string }[]
  attachmentList: AttachmentRecord[]
}

/** Unset conditions are left out. */
export interface DeliveryQuery {
  businessTimeBegin?: Date | number | null
  businessTimeEnd?: Date | number | null
  state?: number
  searchKey?: string
  supplierId?: number
  inStorehouseId?: number
  handlerId?: number
  sendRemark?: string
  deliveryType?: number
}

export interface DeliveryRow {
  ordersSn: string
  state: number
  businessSn: string
  deliveryType: number
  fetchCode?: string
  supplierName?: string
  sendRemark?: string
  orderMaterialList: { materialName: string; materialSn: string; sendNumber: number; unitName?: string }[]
}

export const queryDeliveries = endpoint<PagedList<DeliveryRow>, DeliveryQuery, Paging>(
  'material/delivery/queryList',
)

/** What is still to be sent of a purchase, and of each purchase of a group. */
export const getPendingDelivery = endpoint<DeliveryDetail, void, BySn>('material/wdelivery/getDetail')
export const getPendingDeliveries = listEndpoint<DeliveryDetail, void, BySn>(
  'material/wdelivery/batchGetDetail',
)

/** By the number of their purchase. */
export const getDeliveries = listEndpoint<DeliveryDetail, void, { businessSn: string }>(
  'material/delivery/getDetailList',
)
/** One delivery, with what was received of it; and as it is before that. */
export const getDelivery = endpoint<DeliveryDetail, void, BySn>('material/delivery/getTakeDetail')
export const getSentDelivery = endpoint<DeliveryDetail, void, BySn>('material/delivery/getSendDetail')

export const sendDelivery = command<DeliverySave>('material/delivery/sendDelivery')
export const sendDeliveries = command<DeliverySave[]>('material/delivery/batchSendDelivery')
export const takeDelivery = command<DeliveryTake>('material/delivery/takeDelivery')
export const deleteDelivery = command<void, BySn>('material/delivery/deleteSendDelivery')
