import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { UploadItem } from '@/common/attachments'
import type { AuditStep } from '@/kit/audit/audit'
import type { QuotationRecord } from './quotations.api'

interface ByQuotation {
  quotationOrderId: number
}

/** What a factory has answered, and what can be changed of it here. */
export type QuotationOffer = Pick<
  QuotationRecord,
  'quotationDts' | 'factoryLeaderName' | 'remark' | 'attachments' | 'validTimeBegin' | 'validTimeEnd'
>
export const editQuotation = command<ByQuotation & QuotationOffer>('order/quotation/editAfterSubmit')

type Opinion = ByQuotation & { remark: string; attachments: UploadItem[] }
export const submitQuotation = command<ByQuotation>('order/quotation/audit/submit')
export const consentToQuotation = command<Opinion>('order/quotation/audit/consent')
export const rejectQuotation = command<Opinion>('order/quotation/audit/reject')
/** Takes back what waits for its audit. */
export const withdrawQuotation = command<ByQuotation>('order/quotation/audit/submit/destroy')
/** Takes back what was agreed. */
export const revokeQuotation = command<ByQuotation>('order/quotation/audit/consent/destroy')

export interface QuotationStep extends AuditStep {
  id: number
  /** 3: the factory itself. */
  identity?: number
  remark?: string
  attachments?: UploadItem[]
  /** The quotation as it stood then. */
  contentObj?: Partial<QuotationOffer>
}
export const queryQuotationSteps = endpoint<PagedList<QuotationStep>, { businessId: number }, Paging>(
  'order/quotation/audit/record/page',
)
