import { copiedFiles, toFileRecords } from '@/common/attachments'
import { copiedRow } from '@/common/copies'
import { uniqueArray } from '@/common/lists'
import { isSamePair, RESULT, type Result } from '../results/counts'
import {
  isBad,
  skuOf,
  type LineProcess,
  type ProcessWorker,
  type QualityLine,
  type WorkedProcess,
} from '../results/qualityLine'
import { CHECK_IN, type InspectionOrderDt, type SourceSku } from './inspection'

/** A line of an inspection while it is entered or shown. */
export interface InspectionLine extends QualityLine {
  ticketSn: string
  type: Result | ''
  createTime?: number
  workProcessList: WorkedProcess[]
  /** 1 when somebody pays for it with his wages. */
  deductSalary: 0 | 1
  /** The processes that are charged, as they were ticked. */
  charged: LineProcess[]
  /** Whoever was chosen in place of the first to register the process. */
  chargedWorkers: Record<number, ProcessWorker>
}

const EMPTY = {
  goodsId: '' as const,
  skuId: '' as const,
  colorId: '' as const,
  colorName: '',
  sizeId: '' as const,
  sizeName: '',
  ticketSn: '',
  type: RESULT.GOOD,
  number: 0,
  remark: '',
  problemId: '' as const,
  problemName: '',
  deductSalary: 0 as const,
}

export const newInspectionLine = (fields: Partial<InspectionLine> = {}): InspectionLine => ({
  ...EMPTY,
  workProcessList: [],
  charged: [],
  chargedWorkers: {},
  attachmentList: [],
  createTime: Date.now(),
  ...fields,
})

/** What a document has, before anybody has looked at it; what else its own lines say is no finding. */
export const presetLines = (skus: readonly SourceSku[], mode: number, ticketSn = ''): InspectionLine[] =>
  skus.map(sku =>
    newInspectionLine({
      ...skuOf(sku),
      number: mode === CHECK_IN.SCANNED ? 0 : (sku.skuNumber ?? 0),
      ticketSn: sku.ticketSn || ticketSn,
      createTime: undefined,
      type: '',
    }),
  )

/** Those who registered pieces on a process; of a ticket, those who had it. */
export function workersOf({ ticketSn }: Pick<InspectionLine, 'ticketSn'>, process: WorkedProcess) {
  const registered = process.workProcessBusinessUserList ?? []
  const own = ticketSn ? registered.filter(worker => String(worker.ticketSn) === ticketSn) : registered
  return own.filter((worker, index) => own.findIndex(one => one.businessUid === worker.businessUid) === index)
}

export const chargeable = (line: InspectionLine, processes: readonly WorkedProcess[]) =>
  processes.filter(process => workersOf(line, process).length)

/** Wages are to pay for it, but nobody has said those of which process. */
export const lacksCharged = (line: InspectionLine, processes: readonly WorkedProcess[]) =>
  isBad(line) && line.deductSalary === 1 && !line.charged.length && chargeable(line, processes).length > 0

export function chargedWorker(
  line: InspectionLine,
  { workProcessId }: LineProcess,
  processes: readonly WorkedProcess[],
) {
  const process = processes.find(one => one.workProcessId === workProcessId)
  return line.chargedWorkers[workProcessId] ?? (process && workersOf(line, process)[0])
}

/** Who did what is bad now. */
export const registrants = (line: InspectionLine) =>
  uniqueArray(line.workProcessList.flatMap(process => workersOf(line, process)[0]?.businessUName || [])).join(
    '、',
  )

export const chargedNames = (line: InspectionLine, processes: readonly WorkedProcess[]) =>
  uniqueArray(
    line.charged.flatMap(process => chargedWorker(line, process, processes)?.businessUName || []),
  ).join('、')

/** A stored line, ready to be shown and changed. */
export function lineOf(stored: InspectionOrderDt, ticketSn = ''): InspectionLine {
  const { workProcessList = [] } = stored
  const charged = workProcessList.filter(({ type }) => type === 1)
  const workers = charged.map(
    ({ workProcessId, deductionUserId: businessUid = 0, deductionUserName: businessUName = '' }) =>
      [workProcessId, { businessUid, businessUName }] as const,
  )
  return {
    ...newInspectionLine({ createTime: undefined }),
    ...stored,
    ticketSn: ticketSn || stored.ticketSn || '',
    attachmentList: stored.attachmentList ?? [],
    workProcessList: workProcessList.filter(({ type }) => type === 0),
    deductSalary: charged.length ? 1 : 0,
    charged,
    chargedWorkers: Object.fromEntries(workers),
  }
}

/** A stored line for another inspection. */
export const copiedLine = (stored: InspectionOrderDt): InspectionOrderDt => ({
  ...copiedRow(stored),
  attachmentList: toFileRecords(copiedFiles(stored.attachmentList)),
})

export const isCounted = ({ type, number }: InspectionLine) => Boolean(type && number)

/** As the server takes a line; its SKU is that of its colour and size, which may have been changed. */
export function storedLine(
  { charged, chargedWorkers, ...line }: InspectionLine,
  skus: readonly SourceSku[],
  processes: readonly WorkedProcess[],
  goodsId: number,
): InspectionOrderDt {
  const idsOf = ({ workProcessId, workProcessName, workProcessItem }: LineProcess) => ({
    workProcessId,
    workProcessName,
    workProcessItem,
  })
  const pays = line.deductSalary && isBad(line)
  const whole = { ...line, charged, chargedWorkers }
  return {
    ...line,
    type: line.type || RESULT.GOOD,
    goodsId: line.goodsId || goodsId,
    skuId: skus.findLast(sku => sku.skuId && isSamePair(sku, line))?.skuId || line.skuId || '',
    workProcessList: [
      ...line.workProcessList.map(process => ({ ...idsOf(process), type: 0 as const })),
      ...(pays
        ? charged.map(process => ({
            ...idsOf(process),
            deductionUserId: chargedWorker(whole, process, processes)?.businessUid,
            type: 1 as const,
          }))
        : []),
    ],
    attachmentList: toFileRecords(line.attachmentList),
  }
}
