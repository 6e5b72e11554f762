/*
 * Describes requests and the calls that list, read and reject them. RequestOrder is the common
 * base: list rows add sums to it, and the detail nests it under order, beside the lines. The lines
 * build on those of the conversion, so that a request can fill a plan form the same way.
 */
import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { BaseOrder, BaseOrderLine } from '../conversion/baseOrders.api'

export interface RequestOrderQuery {
  searchKey?: string
  ordersSn?: string
  state?: number
  businessKey?: string
  orderType?: number
  storehouseId?: number
  handlerId?: number
  remark?: string
  wishDeliveryTimeBegin?: number
  wishDeliveryTimeEnd?: number
  businessTimeBegin?: number
  businessTimeEnd?: number
}

/** What a linked system asks the factory to produce. */
export interface RequestOrder {
  ordersSn: string
  /** 2 to be answered, 3 planned, 4 ordered, 5 in production, 6 done, 7 refused, 8 revoked. */
  state: number
  /** The system that it comes from. */
  businessItem: number
  /** Its number there. */
  businessKey?: string
  orderType?: number
  orderTypeName?: string
  storehouseId?: number
  storehouseName?: string
  storehouseType?: number
  /** 0 for whoever comes by. */
  clientId: number
  clientName?: string
  wishDeliveryTime?: number
  contractTime?: number
  businessTime: number
  remark?: string
  handlerName?: string
  lastHandlerName?: string
  createTime: number
}

export interface RequestOrderRow extends RequestOrder {
  sumRequestNumber?: number
  sumProduceOrderNumber?: number
  sumCutBedNumber?: number
  goodsList?: { goodsName: string; goodsSn: string }[]
}

export interface RequestLine extends BaseOrderLine {
  /**
   * Required here, whereas usePlanEntry falls back on the id for conversion lines that lack it.
   */
  skuId: number
  produceNumber?: number
  cutBedNumber?: number
  produceStoreInNumber?: number
  produceStoreOutNumber?: number
}

/**
 * The order of BaseOrder is dropped first, so that it can be declared anew with the fields of a
 * request.
 */
export interface RequestOrderDetail extends Omit<BaseOrder, 'order'> {
  order: RequestOrder & {
    /**
     * A list, since one request can lead to several plans, one for each style.
     */
    planOrderList?: { ordersSn: string; state: number }[]
    produceOrderList?: { ordersSn: string; orderBatchSn?: string; state: number }[]
  }
  orderGoodsSkuList: RequestLine[]
  /**
   * Everything in it is optional when read, though rejecting demands a cause and attachments.
   */
  rejectDTO?: { ordersSn?: string; rejectCause?: string; attachments?: AttachmentRecord[] }
}

interface Rejection {
  ordersSn: string
  rejectCause: string
  attachments: AttachmentRecord[]
}

export const listRequestOrders = endpoint<PagedList<RequestOrderRow>, RequestOrderQuery, Paging>(
  'order/request/queryList',
)
/**
 * There is no body; the number travels in the query.
 */
export const getRequestOrder = endpoint<RequestOrderDetail, void, { ordersSn: string }>(
  'order/request/getOrder',
)
export const rejectRequestOrder = command<Rejection>('order/request/rejectOrder')
