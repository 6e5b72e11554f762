import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { OrderDeliveryInfo, Recipient } from '@/areas/delivery'
import type { TransferRow } from '@/areas/warehouse-docs'
import type { AttachmentRecord } from '@/common/attachments'
import type { MaterialSkuFacts } from '../picking/picking.api'

export interface FactoryOrderQuery {
  searchKey?: string
  ordersSn?: string
  state?: number
  outStorehouseId?: number
  inStorehouseId?: number
  supplierId?: number
  handlerId?: number
  deliveryType?: number
  businessTimeBegin?: Date | number
  businessTimeEnd?: Date | number
}

/** Material for a factory, or what comes back from it: its states are `materialIssueState`, `materialRecoveryState`. */
export type FactoryOrderRow = TransferRow

export interface FactoryLineSave {
  materialId: number
  materialSkuId: number
  number: number
}

/** What happens at once, each step only after the one before: 1 or 0. */
export interface FactorySteps {
  isOut: number
  /** Of what comes back. */
  isIn?: number
  /** Of what is issued: the factory's warehouse has it, and it is picked for production there. */
  isRecycle?: number
  isPick?: number
}

/** An issue travels in some way; of what comes back, only who gets it is known. */
export type FactoryDelivery = OrderDeliveryInfo | (Recipient & { deliveryType: 0 })

export interface FactoryOrderSave {
  order: FactorySteps & {
    /** Of an order that was saved before. */
    ordersSn?: string
    /** The production order. */
    businessSn?: string
    outStorehouseId: number
    inStorehouseId: number
    businessTime: Date
    remark: string
  }
  orderMaterialList: FactoryLineSave[]
  orderDeliveryInfo: FactoryDelivery
  attachmentList: AttachmentRecord[]
}

export interface FactoryOrderLine extends MaterialSkuFacts {
  number: number
  composition?: string
  materialComposition?: string
  supplierColor?: string
  materialSkuSupplierColor?: string
  unitName?: string
  materialUnit?: string
  /** Still to store out and in, and what nobody waits for any more. */
  woutNumber?: number
  winNumber?: number
  terminateOutNumber?: number
  terminateInNumber?: number
  /** Pieces that an issued quantity is enough for. */
  issuedPreCutNumber?: number
}

export interface FactoryOrderHead extends Omit<FactoryOrderRow, 'sumNumber'> {
  businessSn?: string
  produceBatchSn?: string
  goodsSn?: string
  outStorehouseId: number
  inStorehouseId: number
  /** Of an issue: with 2, who audits it can change neither the factory nor the production order. */
  orderType?: number
  /** Why an issue was refused. */
  rejectCause?: string
  createTime: number
  lastHandler?: string
  updateTime: number
}

export interface FactoryOrderDetail {
  order: FactoryOrderHead & Partial<FactorySteps>
  orderMaterialList: FactoryOrderLine[]
  orderDeliveryInfo?: FactoryDelivery
  attachmentList?: AttachmentRecord[]
}

export interface BySn {
  ordersSn: string
}

const SAVING = { changes: true, optional: true } as const

/** Both directions are asked for in the same way. */
export const factoryOrderEndpoints = (path: 'order/material/issue' | 'order/material/recovery') => ({
  getList: endpoint<PagedList<FactoryOrderRow>, FactoryOrderQuery, Paging>(`${path}/queryList`),
  getOrder: endpoint<FactoryOrderDetail, void, BySn>(`${path}/getOrder`),
  /** Both answer with the number of a new order. */
  saveDraft: endpoint<Partial<BySn>, FactoryOrderSave>(`${path}/saveDraft`, SAVING),
  submit: endpoint<Partial<BySn>, FactoryOrderSave>(`${path}/approvalConfirm`, SAVING),
  deleteDraft: command<void, BySn>(`${path}/deleteDraft`),
  revoke: command<void, BySn>(`${path}/destory`),
  /** Everything that waits, at once. */
  storeOut: command<void, BySn>(`${path}/storeOutByOneTime`),
  storeIn: command<void, BySn>(`${path}/storeInByOneTime`),
})
