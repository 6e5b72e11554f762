import type { GoodsMaterialLink, GoodsPart, GoodsTechnique } from '@/areas/goods'
import type { MaterialUnitConvert } from '@/areas/material'
import type { NodeProgress, ProduceOrder } from './produceOrder'
import type {
  OrderAttachment,
  OrderMaterialLine,
  OrderQuantity,
  ProcessFeeInfo,
  ProcessFeeItem,
} from './produceOrderSave'

/** A stored file; its address tells its kind. */
export type OrderFile = Omit<OrderAttachment, 'type'>

/** Pieces of one SKU, as documents count them. */
type SkuFigure =
  | 'issuedPreCutNumberForFabric'
  | 'pickedPreCutNumberForFabric'
  | 'cutBedNumber'
  | 'sumProduceStoreInNumber'
  | 'sumProduceWaitStoreInNumber'
  | 'storeInNumber'
  | 'noFinishNumber'
  | 'noOutNumber'
  | 'noStoreInNumber'
  | 'outNumber'
  | 'reworkNumber'
  | 'reworkStoreInNumber'

/** One SKU of an order. */
export interface OrderGoodsSku extends OrderQuantity, Partial<Record<SkuFigure, number>> {
  goodsSn?: string
  goodsName?: string
  goodsImgUrl?: string
  colorId?: number
  colorName?: string
  sizeId?: number
  sizeName?: string
  skuBarCode?: string
  /** 1 when the style has switched it off. */
  isDisable?: number
}

/** How much of a material is needed, bought, issued, picked and come back; base units. */
type MaterialFigure =
  | 'predictNumber'
  | 'materialAvailableNumber'
  | 'waitIssueNumber'
  | 'ableIssueNumber'
  | 'issueNumber'
  | 'issuedPreCutNumber'
  | 'issueWinNumber'
  | 'issueWoutNumber'
  | 'issueInNumber'
  | 'recoveryNumber'
  | 'recoveryWinNumber'
  | 'recoveryWoutNumber'
  | 'pickNumber'
  | 'pickedPreCutNumber'
  | 'pickOutNumber'
  | 'pickWoutNumber'
  | 'lackPickNumber'
  | 'pickRefundNumber'
  | 'pickRefundInNumber'
  | 'pickRefundWinNumber'
  | 'practicalNumber'
  | 'surplusPickNumber'
  | 'totalLackPickNumber'
  | 'purchaseNumber'
  | 'purchaseWinNumber'

/** A material of an order, as it is loaded. */
export interface OrderMaterial extends OrderMaterialLine, Partial<Record<MaterialFigure, number>> {
  supplierName?: string
  materialTypeId?: number
  materialTypeName?: string
  materialName?: string
  materialSn?: string
  materialImgUrl?: string
  materialUnit?: string
  materialColor?: string
  materialSkuSupplierColor?: string
  materialSkuPropertyList?: { propertyValue?: string }[]
  materialSkuUnitConvertList?: MaterialUnitConvert[]
  /** 1 knitted, 2 woven. */
  fabricType?: number
  materialFabricWidth?: number
  materialGramWeight?: number
  materialQunce?: number
  materialComposition?: string
  materialParts?: string
  materialPostProcesses?: string
  predictWeight?: number
  predictPower?: number
  materialMeterOutput?: number
  /** 1 complete, 0 not; without either, the figures decide. */
  isComplete?: number
  /** 1 being issued, 2 need not be, 3 done. */
  issueState?: number
}

/** A process of an order that was given out. */
export interface OutwardOrderSummary {
  id: number
  ordersSn: string
  supplierName?: string
  /** 2 once nothing more comes back. */
  recoverState?: number
  sumNumber: number
  sumRecoverNumber: number
  sumRecoverWaitAuditNumber: number
  price?: number
  deliveryTime?: number
  businessTime?: number
  workProcessNumber?: number
  deliveryType?: number
  handler?: string
}

export interface ProcessFeeAudit {
  id: number
  /** See `PROCESS_FEE_AUDIT_STATE`. */
  state: number
  remark?: string
  attachments?: OrderFile[]
}

/** The whole order. */
export interface ProduceOrderRecord {
  order: ProduceOrder
  orderGoodsList: OrderGoodsSku[]
  /** The first picture of a colour stands for all its SKUs. */
  goodsColorImgList: { colorId: number; url: string }[]
  attachmentList: OrderFile[]
  materialList: OrderMaterial[]
  produceOrderGoodsMaterialList: GoodsMaterialLink[]
  processList?: ProcessFeeItem[]
  processFeeInfo?: ProcessFeeInfo
  processFeeAttachments?: OrderFile[]
  /** Absent where fees were never audited. */
  processFeeAuditInfo?: ProcessFeeAudit
  produceOrderFactories?: { factoryId: number; factoryName?: string }[]
  /** Why the factory refused the order. */
  produceOrderAcceptInfo?: { remark?: string; attachments?: OrderFile[] }
  produceOrderSampleDTO?: {
    produceOrderSampleVO?: { ordersSn: string; context: string }
    attachmentList?: OrderFile[]
  }
  workProcessList: NodeProgress[]
  workProcessAttachmentList?: OrderFile[]
  outWardOrderList?: OutwardOrderSummary[]
  goodsParts?: GoodsPart[]
  goodsTechniques?: GoodsTechnique[]
  goodsTechniqueAttachments?: OrderFile[]
}
