import type { AttachmentRecord } from '@/common/attachments'
import type { StateOption } from '@/common/states/documentStates'
import { useUserStore } from '@/store/user'
import type { GoodsHead, Named } from '../inspections/inspection'
import type { LineProcess, ProcessWorker, SkuFields, WorkedProcess } from '../results/qualityLine'

/** What a repair is made of. */
export const ORDER_TYPE = { GOODS: 0, PRODUCE_ORDER: 1, TICKET: 2, GOODS_INSPECT: 6 } as const

export const REPAIR_BUSINESS_ITEMS: Named[] = [
  { value: ORDER_TYPE.PRODUCE_ORDER, text: '生产单' },
  { value: ORDER_TYPE.TICKET, text: '菲票' },
  { value: ORDER_TYPE.GOODS_INSPECT, text: '质检单' },
]
/** Those that can be chosen; a repair of a ticket begins where it was scanned. */
export const orderTypeOptions: Named[] = [
  { value: ORDER_TYPE.GOODS, text: '无' },
  { value: ORDER_TYPE.PRODUCE_ORDER, text: '生产单' },
  { value: ORDER_TYPE.GOODS_INSPECT, text: '质检单' },
]

export const REPAIR_ORDER_STATUS = { DRAFT: 1, REPAIRING: 2, FINISH: 4, REVOKE: 9 } as const
/** Of a repair ticket. */
export const REPAIR_PROCESS_STATUS = {
  WAITFINISH: 1,
  WAITRECHECK: 2,
  FINISH: 3,
  SCRAP: 4,
  REVOKE: 9,
} as const
export const PROCESS_DONE = 2

export const repairOrderStates: StateOption[] = [
  { val: 1, text: '草稿', color: 'blue' },
  { val: 2, text: '修复中', color: 'orange', sumCountField: 'waitCompleted' },
  { val: 4, text: '已完成', color: 'green' },
  { val: 9, text: '撤销', color: 'gray' },
]
export const repairTicketStates: StateOption[] = [
  { val: 1, text: '待完成', color: 'lightRed', sumCountField: 'waitCompleted' },
  { val: 2, text: '待复检', color: 'orange', sumCountField: 'waitRepair' },
  { val: 3, text: '已完成', color: 'green' },
  { val: 4, text: '报废', color: 'red' },
  { val: 9, text: '撤销', color: 'gray' },
]

/** A process to do once more, by somebody who is responsible for it. */
export interface RepairProcess extends LineProcess {
  id: number
  state: number
  repairUserId?: number
  repairUserName?: string
  /** Who did it the first time. */
  workProcessBusinessUserList?: ProcessWorker[]
}

export interface RepairHead {
  ordersSn?: string
  businessItem: number
  businessSn: string
  businessId: number | string
  inspectionOrdersSn?: string
  goodsId: number
  deliveryTime: number | Date
  businessTime: number | Date
  remark: string
}

export interface RepairOrder extends RepairHead, GoodsHead {
  ordersSn: string
  state: number
  produceBatchSn?: string
  deliveryTime: number
  businessTime: number
  createTime: number
  updateTime: number
  handlerName?: string
  lastHandlerName?: string
  sumNumber?: number
}

/** A process whose fault is paid with wages. */
export interface DeductedProcess extends LineProcess {
  type: 1
  deductionUserId?: number
  deductionUserName?: string
}

/** One line of a repair order, which has a printed ticket of its own. */
export interface RepairTicket extends SkuFields {
  id: number
  repairTicketSn: string
  state: number
  number: number
  problemId?: number | ''
  problemName?: string
  remark?: string
  attachmentList?: AttachmentRecord[] | null
  ticketSn?: string
  inspectionDtId?: number
  isDeduction?: number
  workProcessList?: DeductedProcess[]
  /** Absent where nothing has to be done. */
  workProcessRepairList?: RepairProcess[]
  salaryReportCount?: number
}

export interface RepairSum extends SkuFields {
  repairNumber: number
  waitRepairNumber: number
  waitRetestNumber: number
  completedNumber: number
  scrappedNumber: number
}

export interface RepairDetail {
  order: RepairOrder
  orderGoodsList: RepairTicket[]
  attachmentList: AttachmentRecord[] | null
  orderGoodsSumList: RepairSum[]
  workProcessList?: WorkedProcess[]
}

export interface RepairSave {
  order: RepairHead
  orderGoodsList: (Omit<RepairTicket, 'id' | 'state' | 'workProcessRepairList'> & {
    workProcessRepairList: (LineProcess & { repairUserId?: number })[]
  })[]
  attachmentList: AttachmentRecord[]
}

/** One process of a repair ticket, in the list of what there is to do. */
export interface RepairProcessRow extends GoodsHead, SkuFields {
  id: number
  /** Of the ticket. */
  dtId: number
  goodsId: number
  repairTicketSn: string
  ordersSn: string
  workProcessName: string
  sumNumber: number
  remark?: string
  attachmentList?: AttachmentRecord[] | null
  /** The state of its ticket. */
  workProcessTabState: number
  problemName?: string
  repairUserName?: string
  deliveryTime?: number
  bedNumber?: string
  businessItem: number
  businessSn: string
  produceBatchSn?: string
}

/** How a repair names what it is made of: an order by its batch number where the company has such. */
export function showBusinessSn(record: Pick<RepairOrder, 'businessItem' | 'businessSn' | 'produceBatchSn'>) {
  const hasBatch = record.businessItem === ORDER_TYPE.PRODUCE_ORDER && useUserStore().hasProduceBatch
  return (hasBatch && record.produceBatchSn) || record.businessSn
}

/** What the code on a repair ticket says; nothing for any other code. */
export const readRepairTicketSn = (text: string) => text.split('repairTicketSn=')[1] || undefined

/** Who did a process the first time; of pieces from a ticket, who had that ticket. */
export const originWorkers = (
  { ticketSn }: Pick<RepairTicket, 'ticketSn'>,
  processes: readonly Pick<RepairProcess, 'workProcessBusinessUserList'>[] = [],
) => [
  ...new Set(
    processes
      .flatMap(({ workProcessBusinessUserList = [] }) => workProcessBusinessUserList)
      .filter(worker => !ticketSn || String(worker.ticketSn) === String(ticketSn))
      .map(({ businessUName }) => businessUName),
  ),
]
