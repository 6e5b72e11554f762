import { showFailToast } from 'vant'
import { RequestError } from '@/api/client'
import { PRINT_TYPES, type PrintHubOrder, type PrintType } from '@/common/printTypes'
import { alert } from '@/platform/dialogs'
import {
  FETCHERS,
  SENDERS,
  serviceOf,
  type CloudPrinter,
  type PrinterData,
  type PrintJobRequest,
  type PrintRequest,
} from './printing.api'
import type { WorkTicketPart } from './parts/ticketParts.api'
import type { TicketTemplate } from './templates/ticketTemplates'

export type CareLabelOrder = Extract<PrintHubOrder, { orderType: 'CARE_LABEL' }>
export type CloudPrintOrder = Exclude<PrintHubOrder, CareLabelOrder>

/** How bundle tickets are to be printed. */
export interface TicketOptions {
  template: TicketTemplate
  parts: WorkTicketPart[]
  /** Copies. */
  times: number
}

export const templateFields = ({
  workTicketTemplateType,
  workTicketPrintType,
}: Partial<TicketTemplate> = {}) => ({
  workTicketTemplateType: workTicketTemplateType || 1,
  workTicketPrintType: workTicketPrintType || 1,
})

/** What a preview shows, and what a job sends to the printers. */
export function printRequest(
  order: CloudPrintOrder,
  { template, parts, times }: TicketOptions,
): PrintRequest {
  const orderType = PRINT_TYPES[order.orderType]
  if (order.orderType === 'ED_TICKET') {
    const workTicketPartList = parts.map(({ name }) => name)
    return { ...order, orderType, ...templateFields(template), workTicketPartList, times }
  }
  if (order.orderType === 'SALARY') {
    const { params, ...wages } = order
    return { ...wages, ...params, orderType, month: Number(params.month) }
  }
  return { ...order, orderType }
}

export const careLabelRequest = ({ id, bundleSnList }: CareLabelOrder, templateId: number): PrintRequest => ({
  orderType: PRINT_TYPES.CARE_LABEL,
  id,
  customBundleSnList: bundleSnList,
  templateId,
})

/** What the server has made for a printer, or to look at. */
export async function fetchPrinterData(type: PrintType, body: PrintRequest) {
  const { data, message = '没有可打印的内容' } = await FETCHERS[serviceOf(type)]({ body })
  if (data.object) return data as Required<PrinterData>
  showFailToast(message)
  throw new RequestError(message)
}

/** Sends a job to a cloud printer and tells the user what has become of it; true when the printer has taken it. */
export async function sendJob(
  type: PrintType,
  { brand, deviceId }: Pick<CloudPrinter, 'brand' | 'deviceId'>,
  request: PrintRequest,
) {
  const body: PrintJobRequest = { ...request, printers: [{ brand, deviceId }] }
  const { data } = await SENDERS[serviceOf(type)]({ body })
  const isTaken = data.statusCode === 1
  await alert(isTaken ? '打印成功,请等待打印机打印！' : `打印失败,请检查后重试！${data.content ?? ''}`)
  return isTaken
}
