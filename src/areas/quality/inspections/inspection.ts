import type { AttachmentRecord } from '@/common/attachments'
import type { StateOption } from '@/common/states/documentStates'
import type { Result } from '../results/counts'
import type {
  LineProcess,
  ProcessWorker,
  QualityLine,
  SkuFields,
  WorkedProcess,
} from '../results/qualityLine'

export const INSPECTION_ORDER_STATUS = { DRAFT: 1, FINISHED: 2, REVOKE: 9 } as const

/** What an inspection is about. */
export const INSPECTED = {
  GOODS: 0,
  PRODUCE_ORDER: 1,
  TICKET: 2,
  SHIPMENT_RETURN: 3,
  RECOVERY: 4,
  STORE_IN: 5,
  OUTWARD_REPAIR: 9,
  OUTWARD_ORDER: 10,
} as const

export interface Named {
  value: number
  text: string
}

export const INSPECTION_BUSINESS_ITEMS: Named[] = [
  { value: INSPECTED.GOODS, text: '无' },
  { value: INSPECTED.PRODUCE_ORDER, text: '生产单' },
  { value: INSPECTED.TICKET, text: '菲票号' },
  { value: INSPECTED.RECOVERY, text: '工序外发回收' },
  { value: INSPECTED.STORE_IN, text: '生产入库' },
  { value: INSPECTED.OUTWARD_REPAIR, text: '外发返修单' },
  { value: INSPECTED.OUTWARD_ORDER, text: '工序外发单' },
]
export const inspectionTypeList: Named[] = [
  { value: 1, text: '普通质检' },
  { value: 3, text: '车间质检' },
  { value: 4, text: '入库质检' },
  { value: 7, text: '工序外发回收质检' },
  { value: 8, text: '外发返修质检' },
]
export const inspectionRoundList: Named[] = [
  { value: 1, text: '空' },
  { value: 2, text: '首检' },
  { value: 3, text: '二检' },
  { value: 4, text: '尾检' },
]
/** How results are entered: by hand, or one piece with each scanned ticket. */
export const CHECK_IN = { BY_HAND: 1, SCANNED: 2 } as const
export const CHECK_IN_MODES: Named[] = [
  { value: CHECK_IN.BY_HAND, text: '手工' },
  { value: CHECK_IN.SCANNED, text: '单件扫菲' },
]

export const textOf = (list: readonly Named[], value?: number) =>
  list.find(one => one.value === value)?.text ?? ''

export const inspectionStates: StateOption[] = [
  { val: INSPECTION_ORDER_STATUS.DRAFT, text: '草稿', color: 'blue' },
  { val: INSPECTION_ORDER_STATUS.FINISHED, text: '已质检', color: 'green' },
  { val: INSPECTION_ORDER_STATUS.REVOKE, text: '撤销', color: 'gray' },
]

export interface GoodsHead {
  goodsId: number
  goodsName?: string
  goodsSn?: string
  goodsImgUrl?: string
}

/** What names the document that is inspected; of a style its number and id. */
export interface Inspected {
  businessItem: number
  businessId: number | string
  businessSn: string
}

/** A process of a stored line: blamed (0), or charged to somebody (1). */
export interface LineFault extends LineProcess {
  type: 0 | 1
  deductionUserId?: number
  deductionUserName?: string
  workProcessBusinessUserList?: ProcessWorker[]
}

/** A line as it is sent and stored: `InspectionOrderDt`. */
export interface InspectionOrderDt extends Omit<QualityLine, 'workProcessList' | 'type' | 'attachmentList'> {
  id?: number
  type: Result
  ticketSn?: string
  createTime?: number
  workProcessList: LineFault[]
  attachmentList?: AttachmentRecord[] | null
}

export interface InspectionHead extends Inspected {
  ordersSn?: string
  type: number
  rounds: number
  /** See `CHECK_IN`. */
  reportType: number
  goodsId: number
  businessTime: number | Date
  remark: string
}

export interface InspectionSave {
  order: InspectionHead
  orderGoodsList: InspectionOrderDt[]
  attachmentList: AttachmentRecord[]
}

export interface InspectionOrder extends InspectionHead, GoodsHead {
  id: number
  ordersSn: string
  state: number
  produceBatchSn?: string
  orderTypeName?: string
  businessTime: number
  createTime: number
  updateTime: number
  handlerName?: string
  lastHandlerName?: string
  qualifiedNumber?: number
  defectiveNumber?: number
  scrapNumber?: number
  /** Wages taken off for it; for an outsourced process the bills. */
  salaryReportCount?: number
  outwardDeductionRecordCount?: number
  outwardRepairOrderCount?: number
  /** Pieces that were given to workers to repair, and those that are not done. */
  repairNumber?: number
  repairNoFinishNumber?: number
  /** Pieces that went back to the factory, and those that have not come back. */
  reworkNumber?: number
  reworkNoInStoreNumber?: number
}

export interface InspectionDetail {
  order: InspectionOrder
  orderGoodsList: InspectionOrderDt[]
  attachmentList: AttachmentRecord[] | null
}

/** A colour and size of the inspected document. */
export interface SourceSku extends SkuFields {
  skuNumber?: number
  ticketSn?: string
  ticketBusinessSnNumber?: number
}

export interface InspectionSource {
  order: GoodsHead
  orderGoodsList: SourceSku[]
  /** One line for each ticket. */
  ticketOrderGoodsList?: SourceSku[]
  workProcessList?: WorkedProcess[]
}

export interface ScannedSku extends SkuFields {
  ticketSn: string
  /** Pieces of the bundle. */
  number: number
}

export interface ScannedOrder extends SkuFields {
  ticketSn: string
  produceOrdersSn: string
  produceBatchSn?: string
  produceOrderId: number
}

export interface InspectionFilter {
  searchKey?: string
  ordersSn?: string
  businessTimeBegin?: number
  businessTimeEnd?: number
  type?: number
  reportType?: number
  handlerId?: number
  state?: number
  states?: number[]
}
