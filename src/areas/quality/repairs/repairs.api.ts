import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { GoodsHead } from '../inspections/inspection'
import type { SkuFields, WorkedProcess } from '../results/qualityLine'
import type { RepairDetail, RepairOrder, RepairProcessRow, RepairSave, RepairTicket } from './repair'

interface BySn {
  ordersSn: string
}
/** Of a process or a ticket of the order. */
type ById = BySn & { id: number }

export interface RepairFilter {
  searchKey?: string
  businessItem?: number
  handlerId?: number
  businessTimeBegin?: number
  businessTimeEnd?: number
  deliveryTimeBegin?: number
  deliveryTimeEnd?: number
  states?: number[]
  workProcessTabState?: number
}
export interface RepairCounts {
  waitCompleted?: number
  waitRepair?: number
}

export const queryRepairList = endpoint<PagedList<RepairOrder, RepairCounts>, RepairFilter, Paging>(
  'order/repair/queryList',
)
export const queryRepairProcesses = endpoint<PagedList<RepairProcessRow, RepairCounts>, RepairFilter, Paging>(
  'order/repair/queryWorkProcessList',
)

export const getRepair = endpoint<RepairDetail, void, BySn>('order/repair/getOrder')
/** By the id of the line or by the number on its ticket. */
export const getRepairTicket = endpoint<
  { order: RepairOrder; orderGoodsList: RepairTicket[] },
  void,
  { dtId: number | string; repairTicketSn: string }
>('order/repair/getOrderDt')
/** Succeeds without revoking while wages that hang on it are settled. */
export const revokeRepair = endpoint<{ hasSalaryReport?: boolean }, void, BySn>('order/repair/destroy', {
  changes: true,
  optional: true,
})

export const editRepairWorker = command<ById & { repairUserId: number }>(
  'order/repair/editDtWorkProcessRepairUser',
)
const step = (path: string) => command<ById>(path)
export const finishRepairProcess = step('order/repair/finishDtWorkProcess')
export const reopenRepairProcess = step('order/repair/canalFinishDtWorkProcess')
export const passRetest = step('order/repair/dtPassedRetest')
export const scrapRepair = step('order/repair/dtScrap')
export const repairAgain = step('order/repair/dtRepairAgain')

const saving = (path: string) =>
  endpoint<{ order: { ordersSn: string; state: number } }, RepairSave>(path, {
    changes: true,
  })
export const saveRepairDraft = saving('order/repair/saveDraft')
export const submitRepair = saving('order/repair/approvalConfirm')
export const deleteRepairDraft = command<void, BySn>('order/repair/deleteDraft')

/** A colour and size of the document that a repair or a return to the factory is made of. */
export interface RepairSource extends SkuFields {
  /** Of an inspection line. */
  id?: number
  ticketSn?: string
  skuNumber?: number
  number?: number
  defectiveNumber?: number
  repairNoFinishNumber?: number
  canReworkNumber?: number
  winNumber?: number
  inNumber?: number
  problemId?: number | ''
  problemName?: string
  remark?: string
  workProcessList?: (WorkedProcess & { type?: number })[]
}
export interface SourceDocument {
  order: GoodsHead & {
    supplierId?: number
    supplierName?: string
    storehouseId?: number
    storehouseName?: string
  }
  orderGoodsList: RepairSource[]
  /** The lines with defects, of an inspection. */
  inspectionOrderDtDTOList?: RepairSource[]
  workProcessList?: WorkedProcess[]
}
export const getRepairSource = endpoint<
  SourceDocument,
  {
    businessItem: number
    businessSn: string
    businessId: number | string
    workProcessId?: number
    /** 1 for how much can go back to the factory. */
    isQueryCanReworkCount?: number
  }
>('order/repair/getBusinessSnSkuNumberAndWorkProcess')
