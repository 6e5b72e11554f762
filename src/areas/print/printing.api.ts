import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { BarcodePrintItem, CareLabels, PrintType } from '@/common/printTypes'

export interface CloudPrinter {
  id: number
  name: string
  /** On its nameplate, like the check code. */
  deviceId: string
  checkCode: string
  brand: string
  /** 1 ready, 2 in need of something, 3 out of reach. */
  statusCode?: number
  statusMsg?: string
}

export const queryPrinterList = listEndpoint<CloudPrinter>('cloudPrint/queryPrinterList')
/** Without an id it adds one. */
export const savePrinter = command<
  Pick<CloudPrinter, 'name' | 'deviceId' | 'checkCode'> & Partial<CloudPrinter>
>('cloudPrint/savePrinter')
export const deletePrinter = command<void, { id: number }>('cloudPrint/deletePrinter')

/** What is to be printed; the type decides which of the fields there are. */
export interface PrintRequest {
  orderType: number
  /** 0 for wages, which have no number. */
  orderSn?: string | 0
  id?: number
  bundleSnList?: (string | number)[]
  goodsList?: BarcodePrintItem[]
  dtIds?: number[]

  /** Of tickets: paper, layout, parts by name, copies. */
  workTicketTemplateType?: number
  workTicketPrintType?: number
  workTicketPartList?: string[]
  times?: number

  /** Of care labels. */
  customBundleSnList?: (Omit<CareLabels, 'number'> & { number: number | string })[]
  templateId?: number
  /** Instructions for the printer, in place of a page to look at. */
  preview?: false

  /** Of wages, beside other conditions. */
  userId?: number | ''
  month?: number | ''
  type?: number | ''
}

export interface PrinterData {
  /** Base64: a page to look at, or what the printer runs. */
  object?: { cmdContent: string }
}

const fetcher = (path: string) => endpoint<PrinterData, PrintRequest>(path)

export const FETCHERS = {
  outward: fetcher('order/outward/getPrinterCommand'),
  produce: fetcher('order/produce/getPrinterCommand'),
  label: fetcher('cloudPrint/getBarCodePrinterCommand'),
  document: fetcher('cloudPrint/getPrinterCommand'),
}

export interface PrintJobRequest extends PrintRequest {
  printers: Pick<CloudPrinter, 'brand' | 'deviceId'>[]
}

export interface JobOutcome {
  /** 1 when the printers have taken it. */
  statusCode: number
  /** Why not. */
  content?: string
}

const sender = (path: string) => endpoint<JobOutcome, PrintJobRequest>(path, { changes: true })

export const SENDERS = {
  outward: sender('order/outward/sendOutWardToPrinter'),
  produce: sender('order/produce/sendProduceToPrinter'),
  label: sender('cloudPrint/sendBarCodeToPrinter'),
  document: sender('cloudPrint/sendToPrinter'),
}

/** Who makes and sends the printer's data. */
export function serviceOf(type: PrintType): keyof typeof SENDERS {
  if (type === 'OUTWARD') return 'outward'
  if (type === 'PRODUCE') return 'produce'
  return /TICKET|BAR_CODE|LABEL/.test(type) ? 'label' : 'document'
}

export interface PrintTask {
  orderType: number
  /** 1 waiting, 2 printing, 3 printed, 4 failed, 5 cancelled. */
  status: number
  orderSn?: string | 0
  brand: string
  deviceId: string
  createTime: number
  goodsList?: BarcodePrintItem[]
  /** Of what was printed, such as the cutting record; tasks have none of their own. */
  id?: number
  /** JSON: the figures of what was printed. */
  queryParam: string
}

export const getCloudPrintLogList = endpoint<
  { page: number; /** Pages. */ total: number; rows: PrintTask[] },
  { page: number; pageSize: number; orderType?: number; status?: number; printerName?: string }
>('cloudPrint/getCloudPrintLogList')
export const deleteCloudPrintLog = command('cloudPrint/deleteCloudPrintLog')

/** A label that was designed elsewhere. */
export interface LabelTemplate {
  id: number
  name: string
  templateType: number | string
  /** The design. */
  jsonContent: string
}

export const getTscTemplates = listEndpoint<LabelTemplate, void, { orderType: number }>(
  'cloudPrint/getTscTemplates',
)
