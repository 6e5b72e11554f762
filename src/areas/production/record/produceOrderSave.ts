import type { GoodsMaterialLink } from '@/areas/goods'
import type { ProduceOrderHeader } from './produceOrder'

/** So many pieces of one SKU. */
export interface OrderQuantity {
  skuId: number
  goodsId: number
  number: number
}

/** All that an order needs of one material SKU. */
export interface OrderMaterialLine {
  supplierId: number
  materialId: number
  materialSkuId: number
  number: number
  /** Of a base unit and of a purchase unit; absent for who may not see them. */
  price?: number
  purchasePrice?: number
  convertRate?: number
  amount?: number
  remark?: string
}

/** What a processing factory is paid for. */
export interface ProcessFeeItem {
  name: string
  price: number
  number: number
  amount?: number
  ordersSn?: string
  /** The same, where fees are changed on their own. */
  produceOrdersSn?: string
}

/** What the factory wrote to its fees. */
export interface ProcessFeeInfo {
  /** The quotation that the fees were taken from. */
  quotationOrderId?: number
  remark?: string
  factoryLeaderName?: string
}

export interface OrderAttachment {
  url: string
  fileName?: string
  fileId?: number
  /** 1 picture, 2 video, 3 other. */
  type?: number
  ordersSn?: string
}

/** What is done in the linked trade system when an order for one of its warehouses is submitted. */
export interface TradeSystemFlags {
  isCreateJstPurchaseOrder?: 1
  isJstPurchaseOrderConfirm?: 0 | 1
  isSyncJstStorehouse?: 0 | 1
  isCreateKmPurchaseOrder?: 1
  isKmPurchaseOrderConfirm?: 0 | 1
}

/** An order as it is saved, as a draft or for good. */
export interface ProduceOrderSave extends TradeSystemFlags {
  order: ProduceOrderHeader
  orderGoodsList: OrderQuantity[]
  attachmentList: OrderAttachment[]
  materialList: OrderMaterialLine[]
  produceOrderGoodsMaterialList: GoodsMaterialLink[]
  /** Of an order that is outsourced as a whole. */
  processList?: ProcessFeeItem[]
  processFeeInfo?: ProcessFeeInfo
  processFeeAttachments?: OrderAttachment[]
  /** Factories that help with an order of our own. */
  produceOrderFactories?: { factoryId: number }[]
}

/** One of the orders that plans or requests are turned into. */
export interface ConvertedOrder extends Omit<
  ProduceOrderSave,
  'materialList' | 'produceOrderGoodsMaterialList'
> {
  /** Without them the style's own bill of material holds. */
  materialList?: OrderMaterialLine[]
  produceOrderGoodsMaterialList?: GoodsMaterialLink[]
  requestOrdersSn?: string
  producePlanOrdersSnList?: string[]
}

export interface BatchSaveContext {
  /** 17 from requests, 19 from plans. */
  context: { businessSource: 17 | 19; needSupMaterial: boolean }
  produceOrderSaveList: ConvertedOrder[]
}

/** How one order of a batch fared. */
export interface BatchSaveMessage {
  /** 1 once it is saved. */
  state: number
  message?: string
  ordersSn?: string
  ordersBatchSn?: string
}
