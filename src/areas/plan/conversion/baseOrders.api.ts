import { endpoint } from '@/api/endpoint'
import type { AttachmentRecord } from '@/common/attachments'

/** One SKU that a plan or a request asks for. */
export interface BaseOrderLine {
  /** The plan or request. */
  ordersSn: string
  goodsId: number
  goodsSn?: string
  goodsName?: string
  goodsImgUrl?: string
  skuId?: number
  /** The SKU, where it is not called `skuId`. */
  id?: number
  colorId?: number
  colorName?: string
  sizeId?: number
  sizeName?: string
  skuBarCode?: string
  isDisable?: number
  number?: number
  requestNumber?: number
  /** What still has to be ordered. */
  suggestOrderNumber?: number
}

/** Several plans or requests as one, to make other orders of them. */
export interface BaseOrder {
  order: {
    orderType?: number
    orderTypeName?: string
    storehouseId?: number
    storehouseName?: string
    storehouseType?: number
    /** Of a request it is `wishDeliveryTime`. */
    deliveryTime?: number
    wishDeliveryTime?: number
    contractTime?: number
    businessTime?: number
    clientId?: number
    clientName?: string
    remark?: string
    /** The order in another system, under either name. */
    outerOrdersSn?: string
    businessKey?: string
  }
  orderAttachmentList?: AttachmentRecord[]
  goodsColorImgList?: { colorId: number; url: string }[]
  /** Under either name. */
  orderGoodsSkuList?: BaseOrderLine[]
  orderGoodsList?: BaseOrderLine[]
}

export const listBasePlanOrder = endpoint<BaseOrder, { ordersSnList: readonly string[] }>(
  'order/producePlan/listBaseOrder',
)
export const listBaseRequestOrder = endpoint<BaseOrder, { ordersSns: readonly string[] }>(
  'order/request/listBaseOrder',
)
