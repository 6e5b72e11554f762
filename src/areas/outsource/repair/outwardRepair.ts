import type { InspectionOrderDt, LineProcess, QualityLine } from '@/areas/quality'
import type { AttachmentRecord, UploadItem } from '@/common/attachments'
import type { RecoveredPieces } from '../recovery'

export const OUTWARD_REPAIR_STATE = { WAITING: 3, FINISHED: 4, REVOKED: 9 } as const

/** Faulty pieces that the factory mends. */
export interface OutwardRepairOrder {
  ordersSn: string
  /** See `OUTWARD_REPAIR_STATE`. */
  state: number
  goodsId: number
  goodsName: string
  goodsSn: string
  goodsImgUrl?: string
  factoryName?: string
  repairNumber: number
  businessTime: number
  createTime: number
  handlerName?: string
  destroyTime?: number
  destroyerName?: string
  /** The inspection that found them. */
  businessKey: string
  outwardOrdersSn: string
  /** False once the recovery that brought them is deleted. */
  recoverIsExists?: boolean
  /** What the result has made. */
  repairInspectionResult?: {
    ordersSn: string
    qualifiedNumber?: number
    defectiveNumber?: number
    scrapNumber?: number
  }
  repairRecoverResult?: { recoverId: number; recoverNumber?: number }
}

/** Pieces that have the same fault. */
export type RepairedLine = Omit<QualityLine, 'attachmentList' | 'skuId'> & {
  skuId: number
  attachmentList?: AttachmentRecord[] | null
}

export interface OutwardRepairDetail extends OutwardRepairOrder {
  inspectionOrderDtRepairSkus: { colorName?: string; sizeName?: string; repairNumber: number }[]
  inspectionOrderDtRepairs: RepairedLine[]
  workProcessList: LineProcess[]
}

export interface OutwardRepairQuery {
  searchKey?: string
  businessTimeBegin?: number
  businessTimeEnd?: number
  factoryId?: number
  recoverId?: number
  /** See `OUTWARD_REPAIR_STATE`. */
  tab?: number
}

export interface OutwardRepairResultRequest {
  continueReport: boolean
  outwardRepairOrdersSn: string
  recover: { ordersSn: string; remark: string }
  inspectionOrderDts: (Omit<InspectionOrderDt, 'attachmentList'> & { attachmentList?: UploadItem[] })[]
  /** The good pieces. */
  recoverGoodsList: RecoveredPieces[]
  attachmentList: UploadItem[]
}
