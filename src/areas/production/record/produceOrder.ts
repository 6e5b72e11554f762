import type { GoodsMaterialLink, GoodsPart, GoodsTechnique } from '@/areas/goods'
import type { AttachmentRecord } from '@/common/attachments'
import type { ProcessFeeAudit, ProcessFeeInfo } from '../fees/processFee'
import type {
  NodeEditAudit,
  OrderMaterial,
  OrderNode,
  OrderOutward,
  OrderSku,
  ProduceOrderHead,
} from './orderParts'

export const PRODUCE_TYPE = { OWN: 1, SINGLE_PROCESS: 2, OUTSOURCED: 3, BOUGHT: 4 } as const

type Reference =
  | 'storehouse'
  | 'materialStorehouse'
  | 'supplier'
  | 'department'
  | 'manager'
  | 'patternDesigner'
  | 'pmcUser'
  | 'purchaseUser'
  | 'client'

/** What an order points to. The names come with the record and are not sent. */
type References = { [Name in Reference as `${Name}Id`]?: number } & {
  [Name in Reference as `${Name}Name`]?: string
}

/** Milliseconds as it is loaded, a picked day as it is sent, empty for none. */
export type OrderTime = number | Date | ''

/** The head of an order, as it is saved. */
export interface ProduceOrderHeader extends References {
  /** Absent on a new order. */
  ordersSn?: string
  produceBatchSn?: string
  /** Who makes it: see `PRODUCE_TYPE`. */
  type: number
  /** One of the company's own kinds of orders. */
  orderType?: number
  /** The merchandiser; his name is `follower`. */
  followerId?: number
  /** The client's number for the style. */
  customDesignSn?: string
  deliveryTime?: OrderTime
  contractTime?: OrderTime
  /** When an online order was paid. */
  payTime?: OrderTime
  businessTime: OrderTime
  /** What was done to the cloth before. */
  lastProcess?: string
  remark?: string
  onlineSn?: string
  /** Of an order that is bought ready-made. */
  purchasePrice?: number | ''
}

/** The same as it is loaded. */
export interface ProduceOrder extends Omit<
  ProduceOrderHeader,
  'deliveryTime' | 'contractTime' | 'payTime' | 'businessTime'
> {
  id: number
  ordersSn: string
  /** See `ORDER_STATUS`. */
  state: number
  goodsId: number
  goodsSn: string
  goodsName: string
  goodsImgUrl?: string
  orderTypeName?: string
  storehouseType?: number
  follower?: string
  deliveryTime?: number | ''
  contractTime?: number | ''
  payTime?: number | ''
  businessTime: number
  createTime: number
  updateTime: number
  handlerId: number
  handlerName?: string
  /** Of the order that it came from in another system. */
  outerOrdersSn?: string
  /** 1 while nobody may change the bill of material. */
  bomState?: number
}

/** How far one node of an order is. */
export interface NodeProgress {
  id: number
  workProcessName: string
  /** In percent. */
  progress?: number
  /** 2 once it is finished. */
  state?: number
  /** See `NODE_PROGRESS_STATE`. */
  progressState?: number
}

/** An order in lists and pickers, with what its documents add up to. */
export interface ProduceOrderRow extends ProduceOrder {
  sumNumber: number
  sumCutBedNumber: number
  sumStoreInNumber: number
  isCutBed?: boolean
  bedNumbers?: { bedNumber: string }[]
  /** Linked purchase orders: how many, and the number of the latest. */
  purchaseOrderNumber?: number
  isPurchaseOrderSn?: string
  /** Faulty pieces that may still go back to the factory. */
  reworkNumber?: number
  /** Of the whole order, in percent. */
  produceProgress?: number
  workProcessList?: NodeProgress[]
}

/** One SKU of an order; saving sends the first three fields. */
export interface OrderGoodsSku {
  skuId: number
  goodsId: number
  number: number
  goodsSn?: string
  goodsName?: string
  colorId?: number
  colorName?: string
  sizeId?: number
  sizeName?: string
  skuBarCode?: string
  /** 1 when the style has switched it off. */
  isDisable?: number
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
}

/** An order as it is saved, as a draft or for good. */
export interface ProduceOrderSave {
  order: ProduceOrderHeader
  orderGoodsList: Pick<OrderGoodsSku, 'skuId' | 'goodsId' | 'number'>[]
  attachmentList: AttachmentRecord[]
  materialList: OrderMaterialLine[]
  produceOrderGoodsMaterialList: GoodsMaterialLink[]
  /** Of an order that is outsourced as a whole. */
  processList?: ProcessFeeItem[]
  /** Factories that help with an order of our own. */
  produceOrderFactories?: { factoryId: number }[]
}

/** The whole order, with everything that hangs on it. */
export interface ProduceOrderRecord {
  order: ProduceOrderHead
  orderGoodsList: OrderSku[]
  /** The first picture of a colour stands for all its SKUs. */
  goodsColorImgList: { colorId: number; url: string }[]
  materialList: OrderMaterial[]
  produceOrderGoodsMaterialList: GoodsMaterialLink[]
  attachmentList: AttachmentRecord[]
  produceOrderFactories?: { factoryId: number; factoryName?: string }[]

  workProcessList: OrderNode[]
  workProcessAttachmentList?: AttachmentRecord[]
  workProcessAuditInfo?: NodeEditAudit
  outWardOrderList?: OrderOutward[]

  processList?: ProcessFeeItem[]
  processFeeInfo?: ProcessFeeInfo
  processFeeAttachments?: AttachmentRecord[]
  /** Absent on orders that are older than the audit of fees. */
  processFeeAuditInfo?: ProcessFeeAudit

  /** Why the factory refused the order. */
  produceOrderAcceptInfo?: { remark?: string; attachments?: AttachmentRecord[] }
  /** What was said of the sample; `ordersSn` is the order of the sample. */
  produceOrderSampleDTO?: {
    produceOrderSampleVO?: { ordersSn?: string; context?: string }
    attachmentList?: AttachmentRecord[]
  }

  goodsParts?: GoodsPart[]
  goodsTechniques?: GoodsTechnique[]
  goodsTechniqueAttachments?: AttachmentRecord[]
}

/** A whole row when it was picked; a document may know no more than the number. */
export type ChosenOrder = Pick<ProduceOrderRow, 'ordersSn'> & Partial<ProduceOrderRow>
