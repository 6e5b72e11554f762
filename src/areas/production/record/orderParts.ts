import type { MaterialUnitConvert } from '@/areas/material'
import type { ProduceOrder } from './produceOrder'
import type { OrderMaterialLine, OrderQuantity } from './produceOrderSave'

/** The head of an order, with who made it and what its lines add up to. */
export interface ProduceOrderHead extends ProduceOrder {
  handler?: string
  lastHandler?: string
  purchaseDescription?: string
  produceDescription?: string
  /** The same supplier in the linked inventory system. */
  isSupplierId?: number
  /** The purchase order in the linked inventory system. */
  isPurchaseOrderSn?: string
  /** Set once the order has purchases in the linked online system. */
  jstPurchaseRelationRequest?: unknown
  /** 1 as long as nothing is stored in. */
  storeInState: number
  sumNumber: number
  sumCutBedNumber: number
  sumStoreInNumber: number
  sumNoFinishNumber: number
  sumNoOutNumber: number
}

/** Pieces of one SKU, by what has become of them. */
export interface SkuFigures {
  /** What the fabric that was issued, or picked, is enough for. */
  issuedPreCutNumberForFabric?: number
  pickedPreCutNumberForFabric?: number
  /** The server may write "-" where nobody has counted cut pieces by SKU. */
  cutBedNumber?: number
  sumProduceStoreInNumber?: number
  sumProduceWaitStoreInNumber?: number
  storeInNumber?: number
  /** Given up on the way into the warehouse. */
  produceStoreInTerminateNumber?: number
  noFinishNumber?: number
  noOutNumber?: number
  noStoreInNumber?: number
  outNumber?: number
  reworkNumber?: number
  reworkStoreInNumber?: number
}

/** One SKU of an order. */
export interface OrderSku extends OrderQuantity, SkuFigures {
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
  /** Dates of its order, where several orders are loaded at once. */
  produceOrderContractTime?: number
  produceOrderCreateTime?: number
}

/** How much there is of a material SKU for the order, by where it is. */
export type MaterialFigures = Partial<
  Record<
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
    | 'totalLackPickNumber'
    | 'surplusPickNumber'
    | 'pickRefundNumber'
    | 'pickRefundInNumber'
    | 'pickRefundWinNumber'
    | 'practicalNumber'
    | 'purchaseNumber'
    | 'purchaseWinNumber',
    number
  >
>

/** What an order needs of one material SKU, with what has come of it. */
export interface OrderMaterial extends OrderMaterialLine, MaterialFigures {
  materialName?: string
  materialSn?: string
  materialImgUrl?: string
  materialTypeId?: number
  materialTypeName?: string
  materialColor?: string
  materialUnit?: string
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
  /** Metres in a kilo. */
  materialMeterOutput?: number
  /** In percent of the need, when it is picked. */
  multiplyingPower?: number
  /** How picked quantities are rounded up: 1 to tens, 2 to hundreds, 3 to thousands. */
  roundWay?: number
  /** In kilos and in bolts. */
  predictWeight?: number
  predictPower?: number
  supplierName?: string
  /** 1 when all of it is there, 0 when not; absent until somebody has said so. */
  isComplete?: number
  /** 1 being issued, 2 need not be, 3 has been. */
  issueState?: number
}

/** A single process that was sent to a factory. */
export interface OrderOutward {
  id: number
  ordersSn: string
  supplierName?: string
  /** 2 once nothing more is expected back. */
  recoverState: number
  sumNumber: number
  sumRecoverNumber?: number
  sumRecoverWaitAuditNumber?: number
  price?: number
  deliveryTime?: number | ''
  businessTime: number
  workProcessNumber?: number
  deliveryType?: number
  handler?: string
}
