import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'

export interface PickingQuery {
  /** See `PICK_ORDER_TYPE`. */
  orderType: number
  searchKey?: string
  ordersSn?: string
  state?: number
  stateList?: number[]
  storehouseId?: number
  handlerId?: number
  remark?: string
  businessTimeBegin?: Date | number | null
  businessTimeEnd?: Date | number | null
}

/** Material taken for production, or given back, as lists show it. */
export interface PickingRow {
  ordersSn: string
  /** 1 draft, 3 nothing moved yet, 4 part, 2 all, 9 revoked. */
  state: number
  /** The production order it was picked for; of a return, the picking. */
  businessSn?: string
  produceBatchSn?: string
  goodsSn?: string
  storehouseName: string
  sumPickNumber: number
  /** Still to leave or to enter the warehouse. */
  sumStoreWaitNumber: number
  businessTime: number
}

/** What lines of material documents tell of their SKU. */
export interface MaterialSkuFacts {
  materialId: number
  materialSkuId: number
  materialSn: string
  materialName: string
  materialTypeName?: string
  imgUrl?: string
  materialImgUrl?: string
  colorName?: string
  materialColor?: string
  materialSkuPropertyList?: { propertyValue?: string }[]
  /** Of a base unit. */
  price?: number
  storedNumber?: number
}

/** What a production order needs of a material SKU. */
export interface NeededMaterial extends MaterialSkuFacts {
  /** By the quantity that was ordered. */
  number: number
  pickNumber?: number
  /** In percent of the need, when it is picked. */
  multiplyingPower?: number
  /** 1 up to tens, 2 to hundreds, 3 to thousands. */
  roundWay?: number
  pickedPreCutNumber?: number
  issuedPreCutNumber?: number
  composition?: string
  materialComposition?: string
  supplierColor?: string
  materialSkuSupplierColor?: string
  unitName?: string
  materialUnit?: string
  /** 1 while it is being issued. */
  issueState?: number
}

/** What a picking took of a SKU. */
export interface TakenMaterial extends MaterialSkuFacts {
  number: number
  /** What production has left of it. */
  surplusPickNumber?: number
}

export interface PickingLineSave {
  materialId: number
  materialSkuId: number
  number: number
  price?: number
}

export interface PickingSave {
  pickOrder: {
    /** Of a draft. */
    ordersSn?: string
    businessSn?: string
    storehouseId: number
    businessTime: Date
    remark: string
    orderType: number
  }
  pickOrderDtList: PickingLineSave[]
  attachmentList: AttachmentRecord[]
  /** 1 to move it out of the warehouse, or into it, at once. */
  isDirectOutOrIn: number
}

export interface PickingLine extends MaterialSkuFacts {
  number: number
  /** Of a picking: what its production order needs. */
  needNumber?: number
  pickedPreCutNumber?: number
  /** Of a return: what the picking took, and what production has left of it. */
  pickNumber?: number
  surplusPickNumber?: number
  /** Still to leave, or to enter, the warehouse. */
  woutNumber?: number
  winNumber?: number
}

export interface PickingHead {
  ordersSn: string
  businessSn?: string
  storehouseId: number
  storehouseName: string
  businessTime: number
  remark?: string
  orderType: number
  state: number
  /** The production order it belongs to, of a return through its picking. */
  produceOrdersSn?: string
  produceBatchSn?: string
  goodsSn?: string
  handler?: string
  createTime: number
  lastHandler?: string
  updateTime: number
}

export interface PickingDetail {
  order: PickingHead
  orderMaterialList: PickingLine[]
  attachmentList?: AttachmentRecord[]
}

interface BySn {
  ordersSn: string
}

export const queryPickOrderList = endpoint<PagedList<PickingRow>, PickingQuery, Paging>(
  'order/pick/queryPickOrderList',
)
export const queryProduceOrderMaterial = listEndpoint<NeededMaterial, void, { produceOrdersSn: string }>(
  'order/pick/queryProduceOrderMaterial',
)
export const queryPickOrderMaterial = listEndpoint<TakenMaterial, void, BySn>(
  'order/pick/queryPickOrderMaterial',
)
export const getPickOrder = endpoint<PickingDetail, void, BySn>('order/pick/getPickOrder')
/** Both answer with the number of a new document. */
const saving = (path: string) =>
  endpoint<{ businessSn?: string }, PickingSave>(path, { changes: true, optional: true })
export const saveDraftPickOrder = saving('order/pick/saveDraftPickOrder')
export const submitPickOrder = saving('order/pick/approvalConfirmPickOrder')
export const deleteDraftPickOrder = command<void, BySn>('order/pick/deleteDraftPickOrder')
export const revokePickOrder = command<void, BySn>('order/pick/destroyPickOrder')
/** Everything that waits, at once: of a picking, and of a return. */
export const storeOutPickOrder = command<void, BySn>('order/pick/storeOutByOneTime')
export const storeInPickOrder = command<void, BySn>('order/pick/storeInByOneTime')
