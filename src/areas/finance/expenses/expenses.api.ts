/*
 * Describes expense claims and the calls that read, save and audit them. A claim is sent as
 * `ExpenseFields` and read back as a `FeeReimbursementOrder`; saving answers with its id, by which
 * the later steps name it.
 */
import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'

/**
 * The numbers stand in the `state` of a claim and in the `operate` of an audit step. `as const`
 * keeps them as literal types.
 */
export const EXPENSE_STATUS = {
  DRAFT: 2,
  WAIT_AUDIT: 3,
  WAIT_PAY: 4,
  PAY: 5,
  REVOKE: 9,
  /** A step of the audit, never the state of a claim. */
  AGREE: 11,
  REJECT: 12,
  REVOKE_AUDIT: 15,
} as const

/** What somebody has spent for the company and wants back. */
export interface ExpenseFields {
  /** Empty for a claim that was never saved. */
  feeReimbursementOrderId?: number | ''
  /** The category; 0 for none. */
  accountItemId: number
  accountItemName?: string
  price: number
  /** Who gets the money; 0 for nobody. */
  payeeId: number
  payeeName?: string
  bankCard?: string
  /** The payment to a supplier that it was made of, and its number and supplier. */
  supplierAccountRecordId?: number | string
  supplierAccountRecordBusinessSn?: string
  supplierAccountRecordSupplierId?: number | string
  produceOrdersSn?: string
  produceBatchSn?: string
  businessTime: Date | number
  remark?: string
  attachments: AttachmentRecord[]
}

/**
 * As it is read back: the id is there and can no longer be '', and the time is a number where the
 * form may hold a Date.
 */
export interface FeeReimbursementOrder extends ExpenseFields {
  feeReimbursementOrderId: number
  feeReimbursementOrdersSn: string
  state: number
  businessTime: number
  handlerId: number
  handlerName: string
  createTime: number
  destroyerName?: string
  destroyTime?: number
  /** The bookkeeping entry that has paid it. */
  companyAccountRecordInfo?: {
    businessSn: string
    handlerId: number
    handlerName: string
    businessTime: number
    remark: string
    accountRecordCompanyAttachmentList: AttachmentRecord[]
  }
}

export interface ExpenseFilter {
  /** The one claim that is wanted. */
  feeReimbursementOrderId?: number
  searchKey?: string
  accountItemId?: number
  payeeId?: number
  handlerId?: number
  businessTimeBegin?: number
  businessTimeEnd?: number
  createTimeBegin?: number
  createTimeEnd?: number
}

/**
 * These names are repeated as strings in `sumCountField` of `EXPENSE_STATUS_LIST`, so change both
 * together.
 */
export interface ExpenseCounts {
  waitAuditCount: number
  waitPayCount: number
  rejectCount: number
}

export interface ExpenseAudit {
  feeReimbursementOrderId: number
  remark: string
  attachments: AttachmentRecord[]
}

export interface ExpenseAuditRecord {
  /**
   * A number of `EXPENSE_STATUS`, but 3 means here that the claim was submitted; `stepColor`
   * paints that step black.
   */
  operate: number
  operateStr: string
  handlerName: string
  businessTime: number
  remark?: string
  attachments?: AttachmentRecord[]
}

interface ById {
  feeReimbursementOrderId: number
}

/**
 * A new claim gets its id only by being saved, hence an endpoint with a typed reply and not a
 * command.
 */
const saving = (path: string) => endpoint<ById, ExpenseFields>(path, { changes: true })
/**
 * The id alone is the body unless another type is named, as for the two audit decisions, which
 * carry a remark and files.
 */
const changing = <Body = ById>(path: string) => command<Body>(path)

export const addExpense = saving('order/feeReimbursement/add')
export const addExpenseForAudit = saving('order/feeReimbursement/add/submitAudit')
export const editExpense = saving('order/feeReimbursement/edit')
export const editExpenseForAudit = saving('order/feeReimbursement/edit/submitAudit')
/**
 * No body: the id goes in the query.
 */
export const getExpense = endpoint<FeeReimbursementOrder, void, ById>('order/feeReimbursement/get')
export const deleteExpense = changing('order/feeReimbursement/delete')
export const destroyExpense = changing('order/feeReimbursement/destroy')
export const withdrawExpense = changing('order/feeReimbursement/audit/submit/destroy')
export const consentToExpense = changing<ExpenseAudit>('order/feeReimbursement/audit/consent')
export const rejectExpense = changing<ExpenseAudit>('order/feeReimbursement/audit/reject')
export const getExpenseAuditRecords = endpoint<PagedList<ExpenseAuditRecord>, { businessId: number }>(
  'order/feeReimbursement/audit/record/page',
)
/**
 * Filter and tab go in the body, the page in the query.
 */
export const getExpensePage = endpoint<
  PagedList<FeeReimbursementOrder>,
  ExpenseFilter & { tab?: number },
  Paging
>('order/feeReimbursement/page')
export const getExpenseCounts = endpoint<ExpenseCounts, ExpenseFilter>('order/feeReimbursement/statistics')
