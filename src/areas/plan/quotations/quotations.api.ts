import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { UploadItem } from '@/common/attachments'

export const QUOTATION_STATE = { WAIT_QUOTE: 3, AGREED: 5, REVOKED: 9, WAIT_AUDIT: 10, REFUSED: 12 } as const

/** What a factory asks for sewing a style. */
export interface Quotation {
  id: number
  quotationOrderId: number
  quotationOrdersSn: string
  factoryId: number
  factoryName: string
  state: number
  goodsId: number
  goodsName: string
  goodsImgUrl?: string
  /** The inquiry that it answers. */
  inquiryOrdersSn: string
  /** Absent until the factory has named a price. */
  sumPrice?: number
  accepterName?: string
  acceptTime?: number
  handlerName?: string
  createTime: number
}

/** With its fee items. */
export interface QuotationRecord extends Quotation {
  quotationDts: { name: string; price: number }[]
  attachments: UploadItem[]
  remark?: string
  factoryLeaderName?: string
  /** From when to when it holds; empty while nothing is said. */
  validTimeBegin?: number | ''
  validTimeEnd?: number | ''
}

export const queryQuotations = endpoint<
  PagedList<Quotation>,
  { searchKey: string; factoryId: number; goodsId: number; states: number[] },
  Paging
>('order/quotation/page')
export const getQuotation = endpoint<QuotationRecord, void, { quotationOrderId: number }>(
  'order/quotation/get',
)
