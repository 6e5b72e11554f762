import type { AttachmentRecord } from '@/common/attachments'
import { goodsReworkOrderState } from '@/common/states/documentStates'
import type { GoodsHead } from '../inspections/inspection'
import type { QualityLine, SkuFields, WorkedProcess } from '../results/qualityLine'

export const REWORK_STATUS = { DRAFT: 1, STORED: 2, WAITING: 4, PART: 5, ENDED: 6, REVOKE: 9 } as const

/** Pieces go back to the factory by a production order or by an inspection; each call has its own code for that. */
export const REWORK_SOURCE = {
  PRODUCE_ORDER: { value: 0, text: '生产单', asked: 1, stored: 2 },
  INSPECTION: { value: 1, text: '质检单', asked: 6, stored: 20 },
} as const
export type ReworkSource = (typeof REWORK_SOURCE)[keyof typeof REWORK_SOURCE]
export const REWORK_SOURCES: ReworkSource[] = Object.values(REWORK_SOURCE)

export const reworkState = (state?: number) => goodsReworkOrderState.find(({ val }) => val === state)

export interface ReworkHead extends Partial<GoodsHead> {
  ordersSn?: string
  businessItem: number
  /** Of the order or the inspection. */
  businessId?: number | string
  produceOrdersSn?: string
  produceBatchSn?: string
  inspectionOrdersSn?: string
  storehouseId: number
  supplierId: number
  remark: string
  businessTime: number | Date
}

export interface ReworkOrder extends ReworkHead {
  id: number
  ordersSn: string
  state: number
  storehouseName?: string
  supplierName?: string
  /** The store-in in which the defects were found. */
  goodsStoreInOrdersSn?: string
  produceOrderId?: number
  inspectionOrderId?: number
  sumReworkNumber?: number
  businessTime: number
  createTime: number
  updateTime: number
  /** Who made it, and who revoked it. */
  handler?: string
  lastHandler?: string
}

/** A colour and size of the order or its source. */
export interface ReworkSkuLine extends SkuFields {
  goodsName?: string
  goodsSn?: string
  goodsImgUrl?: string
  defectiveNumber?: number
  canReworkNumber?: number
  /** Pieces that are still out, and those that came back. */
  winNumber?: number
  inNumber?: number
}

/** Pieces with one fault, as they are stored and sent. */
export interface ReworkRepair extends Omit<QualityLine, 'attachmentList' | 'type'> {
  inspectionDtId?: number
  attachmentList?: AttachmentRecord[] | null
  workProcessList?: (WorkedProcess & { type?: number })[]
}

export interface ReworkDetail {
  order: ReworkOrder
  orderGoodsList: ReworkSkuLine[]
  /** Absent where nobody has said what is wrong with the pieces. */
  inspectionDtRepairs?: ReworkRepair[]
  attachmentList: AttachmentRecord[] | null
}

export interface ReworkedPieces {
  goodsId: number
  skuId: number
  number: number
}

export interface ReworkSave {
  order: ReworkHead
  orderGoodsList: ReworkedPieces[]
  inspectionDtRepairs: ReworkRepair[]
  attachmentList: AttachmentRecord[]
}
