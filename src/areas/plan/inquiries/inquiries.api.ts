/*
 * Types the calls for price inquiries and what they send and bring back. Adding and editing come
 * in pairs, with and without submitting at once, and all four send the whole form and answer with
 * the id of the inquiry. Narrower commands send the id with just the factories, the remark or the
 * attachments, and the last ones send the id alone.
 */
import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { UploadItem } from '@/common/attachments'
import type { QuotationRecord } from '../quotations/quotations.api'

/**
 * Some of these numbers also serve as tab values in `inquiry.ts`, beside two of `QUOTATION_STATE`,
 * so changing one changes a tab as well.
 */
export const INQUIRY_STATE = { DRAFT: 2, WAIT_QUOTE: 3, QUOTING: 4, FINISHED: 5, REVOKED: 9 } as const

export interface AskedFactory {
  factoryId: number
  factoryName?: string
}

/** Factories are asked what they want for sewing a style; each answers with a quotation. */
export interface PriceInquiry {
  inquiryOrderId: number
  inquiryOrdersSn: string
  state: number
  goodsId: number
  goodsName: string
  goodsSn?: string
  goodsImgUrl?: string
  brandName?: string
  categoryName?: string
  seasonName?: string
  composition?: string
  rangesName?: string
  designerName?: string
  followerName?: string
  /** The year, plus 0.5 for its second half. */
  goodsYear?: number | string
  /** 1 men, 2 women. */
  goodsSex?: number
  remark?: string
  attachments?: UploadItem[]
  factories: AskedFactory[]
  /**
   * May be missing, unlike `factories`, so whoever reads the quotations has to allow for
   * undefined.
   */
  quotationOrders?: QuotationRecord[]
  handlerName?: string
  createTime: number
}

/**
 * Shared by the list and the counts, so that both can be asked for the same search; the tab is
 * added for the list alone.
 */
export interface InquiryFilter {
  searchKey: string
  states?: number[]
  supplierIds?: number[]
  handlerId?: number
  createTimeBegin?: number
  createTimeEnd?: number
}
export const queryInquiries = endpoint<PagedList<PriceInquiry>, InquiryFilter & { tab: number }, Paging>(
  'order/inquiry/page',
)

/**
 * Each may be missing; `inquiryTabs` shows 0 then.
 */
export interface InquiryCounts {
  waitQuotationCount?: number
  waitAuditCount?: number
  inQuotationCount?: number
}
export const countInquiries = endpoint<InquiryCounts, InquiryFilter>('order/inquiry/statistics')

/**
 * Serves both as what names an inquiry in a call and as the reply to adding or editing one.
 */
export interface ByInquiry {
  inquiryOrderId: number
}
export const getInquiry = endpoint<PriceInquiry, void, ByInquiry>('order/inquiry/get')

/**
 * `goodsId` may be missing, so a form can exist before a style is chosen.
 */
export interface InquiryForm {
  goodsId?: number
  remark: string
  attachments: UploadItem[]
  factories: AskedFactory[]
}
export const addInquiry = endpoint<ByInquiry, InquiryForm>('order/inquiry/add', { changes: true })
export const addAndSubmitInquiry = endpoint<ByInquiry, InquiryForm>('order/inquiry/addAndSubmit', {
  changes: true,
})
/**
 * Takes the whole form besides the id, not just the fields that changed.
 */
export const editInquiry = endpoint<ByInquiry, InquiryForm & ByInquiry>('order/inquiry/edit', {
  changes: true,
})
export const editAndSubmitInquiry = endpoint<ByInquiry, InquiryForm & ByInquiry>(
  'order/inquiry/editAndSubmit',
  { changes: true },
)
export const deleteInquiry = command<ByInquiry>('order/inquiry/delete')

export const editInquiryFactories = command<ByInquiry & Pick<InquiryForm, 'factories'>>(
  'order/inquiry/editFactory',
)
export const editInquiryRemark = command<ByInquiry & Pick<InquiryForm, 'remark'>>('order/inquiry/editRemark')
export const editInquiryAttachments = command<ByInquiry & Pick<InquiryForm, 'attachments'>>(
  'order/inquiry/editAttachment',
)
export const endInquiry = command<ByInquiry>('order/inquiry/over')
export const revokeInquiry = command<ByInquiry>('order/inquiry/destroy')
export const reopenInquiry = command<ByInquiry>('order/inquiry/renew')
