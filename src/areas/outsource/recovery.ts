import type { ExcessRefusal } from '@/areas/nodes'
import type { InspectionOrderDt } from '@/areas/quality'
import type { AttachmentRecord, UploadItem } from '@/common/attachments'
import type { MaterialPieces, OutwardDetail, OutwardMaterial, OutwardSku } from './outward'

/** Work that came back from a factory. */
export interface OutwardRecover {
  id: number
  /** The outward order. */
  ordersSn: string
  produceOrdersSn: string
  produceBatchSn?: string
  goodsName: string
  goodsSn: string
  goodsImgUrl?: string
  /** See `RECOVER_AUDIT_STATE`. */
  auditState: number
  /** See `RECOVER_STATE`. */
  recoverState: number
  /** Pieces without a fault. */
  recoverNumber: number
  /** Absent when nobody has counted colours and sizes. */
  recoverGoodsList?: OutwardSku[]
  materials?: (Omit<OutwardMaterial, 'sumNumber' | 'recoverNumber' | 'canRecoverNumber'> & {
    number: number
  })[]
  inspectionOrderCount?: number
  inspectionOrdersSnsStr?: string
  qualifiedNumber?: number
  defectiveNumber?: number
  scrapNumber?: number
  recoverRepairOrderCount?: number
  recoverRepairNumber?: number
  /** See `OUTWARD_REPAIR_STATE`. */
  recoverRepairState?: number
  handlerId: number
  handler?: string
  lastHandlerName?: string
  businessTime: number
  createTime: number
  updateTime: number
  remark?: string
  attachmentList?: AttachmentRecord[] | null
}

export interface RecoverFilter {
  id?: number
  searchKey?: string
  auditState?: number
  handlerId?: number
  businessTimeBegin?: number
  businessTimeEnd?: number
}

/** Pieces of one SKU that came back. */
export interface RecoveredPieces {
  goodsId?: number
  skuId: number
  number: number
}

/** What was found of the pieces that came back. */
export interface RecoverInspection {
  isCreateInspectionOrder?: boolean
  inspectionOrderDts?: InspectionOrderDt[]
}

export interface RecoverSave extends RecoverInspection {
  /** True once the user has seen that it is too much. */
  continueReport: boolean
  recoverState: number
  recover: {
    ordersSn: string
    businessTime: Date
    remark: string
    recoverState?: number
    /** Only of a whole quantity. */
    recoverNumber?: number
    materialInStorehouseId?: number | ''
  }
  /** Without a fault, if they were inspected. */
  recoverGoodsList?: RecoveredPieces[]
  materials?: MaterialPieces[]
  attachmentList: (UploadItem | AttachmentRecord)[]
}

export interface RecoverAudit extends RecoverInspection {
  continueReport: boolean
  recoverId: number
  /** `RECOVER_AUDIT_STATE.PASS` or `REJECT`. */
  auditResult: number
  recoverState: number
  remark: string
  attachments: AttachmentRecord[]
}

export interface LastRecoverAudit {
  auditResult: number
  remark?: string
  attachments?: AttachmentRecord[] | null
  approverName?: string
  approvalTime: number
}

/** One order of several that come back together. */
export interface OutwardOrderInfo {
  ordersSn: string
  outWardOrder: OutwardDetail
}

export interface BatchRecoverError {
  outWardOrdersSn: string
  produceOrdersSn: string
  produceBatchSn?: string
  message: string
  /** Only where a node limits it. */
  checkExcessWorkProcessReportDTO?: ExcessRefusal
}

/** Some orders may be refused while the others are booked. */
export interface BatchRecoverResult {
  errorCount: number
  errorInfoList: BatchRecoverError[]
}
