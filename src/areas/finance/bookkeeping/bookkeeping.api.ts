import { command, endpoint } from '@/api/endpoint'
import type { AttachmentRecord } from '@/common/attachments'

/** Income or expense as it is booked: one of the two amounts, above 0. */
export interface NewBookkeeping {
  accountId: number
  businessItem: number
  inAmount?: number
  outAmount?: number
  businessTime: Date
  remark: string
  accountRecordCompanyAttachmentList: AttachmentRecord[]
  /** The production order that it is spent on. */
  ordersSn?: string
  /** The expense claim that it pays. */
  feeReimbursementOrderId?: number | string
}

export interface Bookkeeping {
  businessSn: string
  accountId: number
  accountName: string
  businessItem: number
  businessItemName: string
  inAmount?: number
  /** Comes back below 0. */
  outAmount?: number
  businessTime: number
  remark: string
  accountRecordCompanyAttachmentList: AttachmentRecord[]
  handlerName: string
  createTime: number
}

interface Numbered {
  businessSn: string
}

/** Done is done, also without a number: nobody should book it again. */
export const companyRecordCharge = endpoint<Numbered, NewBookkeeping>(
  'finance/balance/record/companyRecordCharge',
  { changes: true, optional: true },
)
export const getAccountRecordCompany = endpoint<Bookkeeping, void, Numbered>(
  'finance/balance/record/getAccountRecordCompany',
)
export const companyRecordRevoke = command<Numbered>('finance/balance/record/companyRecordRevoke')
export const accountTransferRevoke = command<Numbered>('finance/balance/record/accountTransferRevoke')
