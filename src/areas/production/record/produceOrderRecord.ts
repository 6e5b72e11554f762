import type { GoodsMaterialLink, GoodsPart, GoodsTechnique } from '@/areas/goods'
import type { NodeAudit, OrderNode } from '@/areas/nodes'
import type { AttachmentRecord } from '@/common/attachments'
import type { OrderMaterial, OrderOutward, OrderSku, ProduceOrderHead } from './orderParts'
import type { OrderAttachment, ProcessFeeInfo, ProcessFeeItem } from './produceOrderSave'

/** A stored file; its address tells its kind. */
export type OrderFile = Omit<OrderAttachment, 'type'>

export interface ProcessFeeAudit {
  id: number
  /** See `PROCESS_FEE_AUDIT_STATE`. */
  state: number
  /** The auditor's. */
  remark?: string
  attachments?: OrderFile[]
}

/** The whole order, with everything that hangs on it. */
export interface ProduceOrderRecord {
  order: ProduceOrderHead
  orderGoodsList: OrderSku[]
  /** The first picture of a colour stands for all its SKUs. */
  goodsColorImgList: { colorId: number; url: string }[]
  materialList: OrderMaterial[]
  produceOrderGoodsMaterialList: GoodsMaterialLink[]
  attachmentList: OrderFile[]
  produceOrderFactories?: { factoryId: number; factoryName?: string }[]

  workProcessList: OrderNode[]
  workProcessAttachmentList?: AttachmentRecord[]
  workProcessAuditInfo?: NodeAudit
  outWardOrderList?: OrderOutward[]

  processList?: ProcessFeeItem[]
  processFeeInfo?: ProcessFeeInfo
  processFeeAttachments?: OrderFile[]
  /** Absent on orders that are older than the audit of fees. */
  processFeeAuditInfo?: ProcessFeeAudit

  /** Why the factory refused the order. */
  produceOrderAcceptInfo?: { remark?: string; attachments?: OrderFile[] }
  /** What was said of the sample; `ordersSn` is the order of the sample. */
  produceOrderSampleDTO?: {
    produceOrderSampleVO?: { ordersSn?: string; context?: string }
    attachmentList?: OrderFile[]
  }

  goodsParts?: GoodsPart[]
  goodsTechniques?: GoodsTechnique[]
  goodsTechniqueAttachments?: AttachmentRecord[]
}
