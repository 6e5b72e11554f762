import { toFileRecords } from '@/common/attachments'
import { uniqueArray } from '@/common/lists'
import { counter, firstOfPairs, hasPair, isSamePair } from '../results/counts'
import {
  skuOf,
  type LineProcess,
  type QualityLine,
  type SkuFields,
  type WorkedProcess,
} from '../results/qualityLine'
import { ORDER_TYPE, type RepairDetail, type RepairSave, type RepairTicket } from './repair'
import type { RepairSource, SourceDocument } from './repairs.api'

interface Worker {
  id: number
  name: string
}

/** Processes in the order in which they were ticked, and who was chosen for each, ticked or not. */
export interface ProcessChoice {
  chosen: LineProcess[]
  workers: Record<number, Worker>
}

/** What becomes one repair ticket. */
export interface RepairLine extends QualityLine {
  inspectionDtId?: number
  ticketSn?: string
  /** The processes that these pieces went through, with those who did them. */
  options: WorkedProcess[]
  repair: ProcessChoice
  deducts: boolean
  deduct: ProcessChoice
}

/** A colour and size with what there is to repair of it. */
export interface RepairSku extends SkuFields {
  /** The faults that an inspection has found; a new line stands for the first, unless it splits another. */
  found?: Pick<RepairLine, 'inspectionDtId' | 'problemId' | 'problemName'>[]
  defectiveNumber?: number
  repairNoFinishNumber?: number
  options: WorkedProcess[]
}

const noChoice = (): ProcessChoice => ({ chosen: [], workers: {} })

export const newRepairLine = (options: WorkedProcess[], fields: Partial<RepairLine> = {}): RepairLine => ({
  number: 0,
  problemId: 0,
  problemName: '',
  remark: '',
  attachmentList: [],
  repair: noChoice(),
  deducts: false,
  deduct: noChoice(),
  options,
  ...fields,
})

/** What can be repaired of a document: its colours and sizes, or the lines of an inspection that have defects. */
export function repairSource(document: SourceDocument, businessItem: number) {
  const isInspection = businessItem === ORDER_TYPE.GOODS_INSPECT
  const sources = (isInspection && document.inspectionOrderDtDTOList) || document.orderGoodsList
  const optionsOf = (source: RepairSource) => {
    const sku = isInspection
      ? document.orderGoodsList.find(({ skuId }) => skuId && skuId === source.skuId)
      : source
    return sku?.workProcessList ?? []
  }
  const sum = (field: 'defectiveNumber' | 'repairNoFinishNumber') =>
    counter(sources.map(source => ({ ...skuOf(source), number: source[field] ?? 0 })))
  const defects = sum('defectiveNumber')
  const open = sum('repairNoFinishNumber')
  const skus: RepairSku[] = firstOfPairs(sources).map(source => ({
    ...skuOf(source),
    ...(isInspection && {
      found: sources
        .filter(one => isSamePair(one, source))
        .map(({ id, problemId = 0, problemName = '' }) => ({ inspectionDtId: id, problemId, problemName })),
    }),
    defectiveNumber: defects(skuOf(source)),
    repairNoFinishNumber: open(skuOf(source)),
    options: optionsOf(source),
  }))
  const lines = sources.map(source =>
    newRepairLine(optionsOf(source), {
      ...skuOf(source),
      number: (isInspection ? source.repairNoFinishNumber : source.skuNumber) ?? 0,
      problemId: source.problemId ?? 0,
      problemName: source.problemName ?? '',
      remark: source.remark ?? '',
      ticketSn: source.ticketSn,
      inspectionDtId: isInspection ? source.id : undefined,
    }),
  )
  return { skus, lines }
}

const choiceOf = (processes: readonly (LineProcess & { worker: Partial<Worker> })[]): ProcessChoice => ({
  chosen: processes.map(({ workProcessId, workProcessName, workProcessItem }) => ({
    workProcessId,
    workProcessName,
    workProcessItem,
  })),
  workers: Object.fromEntries(
    processes.flatMap(({ workProcessId, worker: { id, name = '' } }) =>
      id ? [[workProcessId, { id, name }]] : [],
    ),
  ),
})

/** A stored repair, to go on with or to take over. */
export function storedLines({ orderGoodsList, workProcessList = [] }: RepairDetail): RepairLine[] {
  const optionsOf = ({ skuId }: RepairTicket) =>
    workProcessList.map(process => ({
      ...process,
      workProcessBusinessUserList: process.workProcessBusinessUserList?.filter(
        worker => !worker.skuId || worker.skuId === skuId,
      ),
    }))
  return orderGoodsList.map(ticket => {
    const deducted = ticket.workProcessList ?? []
    const { number, problemId, problemName, remark, attachmentList, ticketSn, inspectionDtId } = ticket
    return newRepairLine(optionsOf(ticket), {
      ...skuOf(ticket),
      number,
      problemId,
      problemName,
      remark,
      attachmentList: attachmentList ?? [],
      ticketSn,
      inspectionDtId,
      repair: choiceOf(
        (ticket.workProcessRepairList ?? []).map(process => ({
          ...process,
          worker: { id: process.repairUserId, name: process.repairUserName },
        })),
      ),
      deducts: deducted.length > 0,
      deduct: choiceOf(
        deducted.map(process => ({
          ...process,
          worker: { id: process.deductionUserId, name: process.deductionUserName },
        })),
      ),
    })
  })
}

/** Those who answer for the ticked processes: just those who are sent. */
export const workerNames = ({ chosen, workers }: ProcessChoice) =>
  uniqueArray(chosen.flatMap(({ workProcessId }) => workers[workProcessId]?.name || [])).join('、')

/** Each ticket has a number of its own: who made it, and when, to the millisecond. */
export function repairTickets(
  lines: readonly RepairLine[],
  {
    userId,
    goodsId,
    now = Date.now(),
    ticketSn,
  }: { userId: number; goodsId: number; now?: number; ticketSn?: string },
): RepairSave['orderGoodsList'] {
  const sent = ({ workProcessItem, workProcessId, workProcessName }: LineProcess) => ({
    workProcessItem,
    workProcessId,
    workProcessName,
  })
  return lines
    .filter(({ number }) => number)
    .map((line, index) => ({
      repairTicketSn: `${userId}${now + index}`,
      goodsId,
      skuId: line.skuId,
      number: line.number,
      remark: line.remark,
      problemId: line.problemId || 0,
      isDeduction: line.deducts ? 1 : 0,
      workProcessRepairList: line.repair.chosen.map(process => {
        const worker = line.repair.workers[process.workProcessId]
        return { ...sent(process), ...(worker && { repairUserId: worker.id }) }
      }),
      ...(line.deducts && {
        workProcessList: line.deduct.chosen.map(process => {
          const worker = line.deduct.workers[process.workProcessId]
          return { ...sent(process), ...(worker && { deductionUserId: worker.id }), type: 1 as const }
        }),
      }),
      attachmentList: toFileRecords(line.attachmentList),
      ...(line.inspectionDtId && { inspectionDtId: line.inspectionDtId }),
      ...(ticketSn && { ticketSn }),
    }))
}

/**
 * What a line takes over from the colour and size that were chosen for it, as far as the document has them: with other
 * pieces come other workers, and only theirs can be charged.
 */
export function takenFromSku(skus: readonly RepairSku[], line: RepairLine): Partial<RepairLine> {
  const sku = hasPair(line) ? skus.find(one => isSamePair(one, line)) : undefined
  const skuId = sku?.skuId || ''
  if (!sku || skuId === line.skuId) return { skuId }
  const { options, found = [] } = sku
  const didIt = ([processId, { id }]: [string, Worker]) =>
    options
      .find(({ workProcessId }) => workProcessId === Number(processId))
      ?.workProcessBusinessUserList?.some(({ businessUid }) => businessUid === id)
  const workers = Object.fromEntries(Object.entries(line.deduct.workers).filter(didIt))
  return {
    skuId,
    options,
    deduct: { ...line.deduct, workers },
    ...(found.find(({ inspectionDtId }) => inspectionDtId === line.inspectionDtId) ?? found[0]),
  }
}
