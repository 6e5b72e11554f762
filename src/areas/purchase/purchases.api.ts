import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { Recipient } from '@/areas/delivery'
import type { MaterialSku, MaterialUnitConvert } from '@/areas/material'
import type { SpecValue } from '@/areas/warehouse-docs'
import type { AttachmentRecord } from '@/common/attachments'
import type { AuditStep } from '@/kit/audit/audit'

interface BySn {
  ordersSn: string
}

/** What is known of a fabric: rolls, weights in kg, tube and gap of one roll, width in cm. */
export interface PurchasedFabric {
  cloth?: number
  paperBucket?: number
  emptyGap?: number
  weight?: number
  fabricWidth?: number
  gramWeight?: number
  qunce?: number
  meterOutput?: number
}

/** So much of a SKU, as it is saved. */
export interface PurchaseLineSave extends PurchasedFabric {
  materialId: number
  materialSkuId: number
  materialTypeId?: number
  storedNumber?: number | string
  /** In base units. */
  purchaseNumber: number
  originalPrice?: number
  baseUnitId: number
  /** Base units in a purchase unit. */
  convertRate: number
  /** In purchase units. */
  purchaseUnitNumber: number
  purchasePrice: number
  purchaseUnitId: number
  purchaseUnitAmount: number
}

export interface PurchaseLine extends PurchaseLineSave {
  /** What was paid in the end, for a unit of the purchase and for one of ours. */
  purchaseRealPrice?: number
  currentPrice?: number
  materialName: string
  materialSn: string
  imgUrl?: string
  materialTypeName?: string
  materialComposition?: string
  /** 1 knit, 2 woven. */
  fabricType?: number
  colorName?: string
  supplierColor?: string
  materialSkuRelationPropertyDTOList?: SpecValue[]
  materialSkuUnitConvertList?: MaterialUnitConvert[]
  /** What it says of the SKU goes before the line. */
  materialSkuDTO?: Partial<MaterialSku>
  baseUnitName?: string
  purchaseUnitName?: string
  /** Sent by the supplier, and not yet; base units. */
  deliveryNumber: number
  noDeliveryNumber: number
  /** Stored in, and waiting, in both units. */
  storeInNumber: number
  storeWinNumber: number
  purchaseStoreInNumber: number
  purchaseStoreWinNumber: number
}

/** A production order that it was made for. */
export interface ProduceRelation {
  produceOrdersSn: string
  produceBatchSn?: string
  goodsSn?: string
  /** What it is made of. */
  goodsMaterialDTOList?: { materialId: number; materialTypeName?: string }[]
}

/** What follows at once when it takes effect; each step needs the one before. */
export interface PurchaseSteps {
  isDirectStoreIn: 0 | 1
  isDirectPick?: 0 | 1
  isDirectPickStoreOut?: 0 | 1
}

interface PurchaseFields {
  /** Of a draft. */
  ordersSn?: string
  supplierId: number
  storehouseId: number
  accountId: number
  /** Paid with the order. */
  payment: number | ''
  totalWipeZero: number | ''
  remark: string
  orderDeliveryInfo?: Recipient
  attachmentList: AttachmentRecord[]
}

/** One of a group, as it is saved. */
export interface SubPurchaseSave extends PurchaseFields {
  supplierName: string
  /** Milliseconds. */
  expectTime: number | null
  businessTime: Date
  materialPurchaseProduceRelationDTOList: ProduceRelation[]
  materialPurchaseDetailDTOList: PurchaseLineSave[]
}

export interface PurchaseSave extends SubPurchaseSave, PurchaseSteps {
  countRule: number
  state: number
}

export interface PurchaseGroupSave extends PurchaseSteps {
  ordersSn?: string
  countRule: number
  state: number
  materialPurchaseDTOList: SubPurchaseSave[]
}

interface Handled {
  createTime: number
  updateTime: number
  handlerName?: string
  lastHandlerName?: string
}

export interface PurchaseOrder extends PurchaseFields, PurchaseSteps, Handled {
  id: number
  ordersSn: string
  groupOrdersSn?: string
  /** Of `PURCHASE_STATE`. */
  state: number
  countRule: number
  supplierName?: string
  storehouseName?: string
  accountName?: string
  expectTime?: number | null
  businessTime: number
  /** Waits to be stored in, once the order has taken effect. */
  winOrdersSn?: string
  purchaseStoreWinNumber: number
  /** The delivery that the supplier has still to make; of `DELIVERY_STATE`. */
  wdeliverySn?: string
  orderDeliveryState?: number
  /** Sent back. */
  refundCount: number
  refundNumber: number
  materialPurchaseProduceRelationDTOList: ProduceRelation[]
  materialPurchaseDetailDTOList: PurchaseLine[]
}

export interface PurchaseGroup extends PurchaseSteps, Handled {
  id: number
  ordersSn: string
  state: number
  countRule: number
  orderDeliveryState?: number
  produceOrderSnSet: string[]
  materialPurchaseProduceRelationDTOList: ProduceRelation[]
  materialPurchaseDTOList: PurchaseOrder[]
}

export const getMaterialPurchase = endpoint<PurchaseOrder, BySn>(
  'material/purchase/order/getMaterialPurchase',
)
export const getMaterialPurchaseGroup = endpoint<PurchaseGroup, BySn>(
  'material/purchase/order/getMaterialPurchaseGroup',
)

export const savePurchaseDraft = endpoint<BySn, PurchaseSave>('material/purchase/order/saveDraft', {
  changes: true,
})
export const savePurchaseGroupDraft = endpoint<BySn, PurchaseGroupSave>(
  'material/purchase/order/saveDraftGroup',
  { changes: true },
)
/** They answer with the number alone. */
export const submitPurchase = endpoint<string, PurchaseSave>('material/purchase/order/approvalConfirm', {
  changes: true,
})
export const submitPurchaseGroup = endpoint<string, PurchaseGroupSave>(
  'material/purchase/order/approvalConfirmGroup',
  { changes: true },
)

export const deletePurchaseDraft = command<void, BySn>('material/purchase/order/deleteDraft')
export const deletePurchaseGroupDraft = command<void, BySn>('material/purchase/order/deleteDraftGroup')
export const revokePurchase = command<void, BySn>('material/purchase/order/destroyMaterialPurchase')
export const revokePurchaseGroup = command<void, BySn>('material/purchase/order/destroyMaterialPurchaseGroup')
/** All that is left of it. */
export const storeInPurchase = command<void, BySn>('material/purchase/order/storeInByOneTime')

/** From which the last purchase was paid. */
export const getLastAccount = endpoint<{ id: number; name: string }>(
  'material/purchase/order/getLastAccount',
  { optional: true },
)

/** What a production order needs of a SKU; quantities in base units. */
export interface MaterialNeed {
  produceOrdersSn: string
  /** 0 without one. */
  supplierId: number
  supplierName?: string
  id: number
  materialId: number
  materialSkuId: number
  materialName: string
  materialSn: string
  materialImgUrl?: string
  materialColor?: string
  materialSkuPropertyList?: SpecValue[]
  materialSkuSupplierColor?: string
  materialComposition?: string
  materialTypeId?: number
  materialTypeName?: string
  fabricType?: number
  unitId?: number
  materialUnit?: string
  price?: number
  purchasePrice?: number
  convertRate?: number
  materialSkuUnitConvertList?: MaterialUnitConvert[]
  number: number
  lackPickNumber?: number
  /** In all warehouses. */
  storedNumber?: number
  /** In percent, what can be used of it. */
  emptyGapRate?: number
  paperBucket?: number
  emptyGap?: number
  materialNetWeight?: number
  fabricWidth?: number
  gramWeight?: number
  qunce?: number
  materialMeterOutput?: number
}

export const getMaterialNeeds = listEndpoint<MaterialNeed, readonly string[]>(
  'material/purchase/order/getMaterialSkuByProduceOrdersSnList',
)

/** What somebody has decided: `operate` is of `PURCHASE_STATE`. */
export interface PurchaseAudit extends AuditStep {
  id: number
  remark?: string
  attachments?: AttachmentRecord[]
}

export const getPurchaseAudits = endpoint<PagedList<PurchaseAudit>, BySn, Paging>(
  'material/purchase/order/listAuditLog',
)
