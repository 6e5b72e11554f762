import { command, endpoint } from '@/api/endpoint'
import type { AttachmentRecord } from '@/common/attachments'
import type { ProduceBatch } from '../statement/statement.api'

/** Who pays: 3 is left on account, 2 an employee has paid for the company. */
export const PAY_WAY = { ON_ACCOUNT: 3, BY_EMPLOYEE: 2 } as const

/** Money that goes to a supplier, or comes back from one. */
export interface NewSupplierPayment {
  supplierId: number
  accountId: number
  businessItem: number
  /** Below 0 for a receipt. */
  realAmount: number
  /** Without a sign, whichever way the money goes; empty as long as nobody has typed any. */
  discountAmount: number | ''
  businessTime: number
  remark: string
  accountRecordSupplierAttachmentList: AttachmentRecord[]
}

interface Answered {
  id: number
  businessSn: string
  supplierName: string
  businessItemName: string
  handlerName: string
  createTime: number
  payWay?: number
  /** The employee who has paid. */
  payerId?: number
  payerName?: string
  produceBatchSnList?: ProduceBatch[]
}

export interface SupplierPayment extends Omit<NewSupplierPayment, 'realAmount'>, Answered {
  /** None where all was a discount. */
  realAmount?: number
  accountName: string
  /** The expense claim that was made of it. */
  feeReimbursementOrderId?: number
  feeReimbursementOrdersSn?: string
  feeReimbursementOrderState?: number
}

/** A debt that no other document carries, such as an extra fee. */
export interface NewSupplierEntry {
  supplierId: number
  /** Below 0 for what the supplier owes us. */
  needAmount: number
  /** 1 payable, 2 receivable. */
  accountType: number
  businessItem: number
  businessTime: Date
  remark: string
  /** Of payables. */
  payWay?: number
  payerId?: number
  /** A production order, which is source type 3. */
  sourceSn?: string
  sourceType?: number
  accountRecordSupplierAttachmentList: AttachmentRecord[]
}

export interface SupplierEntry extends Omit<NewSupplierEntry, 'businessTime'>, Answered {
  businessTime: number
}

interface Numbered {
  businessSn: string
}

export const supplierRecordPay = endpoint<Numbered, NewSupplierPayment>(
  'finance/balance/record/supplierRecordPay',
  { changes: true },
)
export const getAccountRecordSupplier = endpoint<SupplierPayment, Numbered & { supplierId: number }>(
  'finance/balance/record/getAccountRecordSupplier',
)
export const supplierRecordRevoke = command<Numbered>('finance/balance/record/supplierRecordRevoke')

export const supplierAccount = command<NewSupplierEntry>('finance/balance/record/supplierAccount')
export const getSupplierAccount = endpoint<SupplierEntry, Numbered>(
  'finance/balance/record/getSupplierAccount',
)
export const supplierAccountRevoke = command<Numbered>('finance/balance/record/supplierAccountRevoke')
