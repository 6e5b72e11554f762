import { endpoint } from '@/api/endpoint'
import type { OrderOutward } from '@/areas/production'
import type { ProduceReport, ReportLine } from '../report/progressReport'

/** Work of a node that a factory has got. */
export interface NodeOutward extends OrderOutward {
  /** 9 once it is revoked. */
  state: number
  /** 2 partly settled with the factory, 3 wholly. */
  receiptState?: number
}

/** A bundle that was scanned on a node which counts whole quantities. */
export type ScannedBundle = Omit<ProduceReport, 'businessTime'> & ReportLine

/** All that was recorded on a node. */
export interface NodeRecords {
  produceOrder: { ordersSn: string }
  outWardOrderList?: NodeOutward[]
  reportRecordList?: ProduceReport[]
  reportByTotalTicketReportList?: ScannedBundle[]
  /** Who may audit its reports. */
  auditorIds?: number[]
}

export const getWorkProcessInfo = endpoint<NodeRecords, void, { workProcessId: number }>(
  'order/produce/getWorkProcessInfo',
)
