import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type {
  Inspected,
  InspectionDetail,
  InspectionFilter,
  InspectionOrder,
  InspectionSave,
  InspectionSource,
  ScannedOrder,
  ScannedSku,
} from './inspection'

interface BySn {
  ordersSn: string
}

export const queryInspectionList = endpoint<PagedList<InspectionOrder>, InspectionFilter, Paging>(
  'order/inspection/queryList',
)
/** The document that an inspection is made of. */
export const getInspectionSource = endpoint<InspectionSource, void, Inspected>(
  'order/inspection/getBusinessSnSkuNumberAndWorkProcess',
)

const saving = (path: string) =>
  endpoint<{ order: { ordersSn: string } }, InspectionSave>(path, { changes: true })
export const submitInspection = saving('order/inspection/approvalConfirm')
export const saveInspectionDraft = saving('order/inspection/saveDraft')
export const getInspection = endpoint<InspectionDetail, void, BySn>('order/inspection/getOrder')
export const deleteInspectionDraft = command<void, BySn>('order/inspection/deleteDraft')
/** Succeeds without revoking while wages that hang on it are settled. */
export const revokeInspection = endpoint<{ hasSalaryReport?: boolean }, void, BySn>(
  'order/inspection/destroy',
  { changes: true, optional: true },
)

/** Whether a ticket belongs to the document; if not, the message says why. */
export const scanTicket = endpoint<ScannedSku, void, Inspected & { ticketSn: string }>(
  'order/inspection/scanTicket',
  { optional: true, always: { hideLoading: true } },
)
/** The order of a ticket that is scanned before a document was chosen. */
export const scanTicketInfo = endpoint<ScannedOrder, void, { ticketSn: string }>(
  'order/inspection/scanTicketInfo',
  { optional: true, always: { hideLoading: true } },
)
