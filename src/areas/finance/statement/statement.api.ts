import { endpoint, pdfEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** A production order, by the number of its batch where the company uses those. */
export interface ProduceBatch {
  ordersSn: string
  produceBatchSn?: string
  goodsSn?: string
}

/** How a supplier stands. */
export interface SupplierBalance {
  id: number
  supplierName: string
  /** "0" sells material, "1" is a processing factory, "0,1" both. */
  supplierType: string
  /** 1 enabled, 0 disabled. */
  status: number
  cellphone?: string
  /** What we owe; below 0 what we have in credit. */
  balance: number
}

export interface SupplierBalanceQuery extends Paging {
  supplierType?: string
  levelIdList?: readonly number[]
  balanceFrom?: number | ''
  balanceTo?: number | ''
  supplierName?: string
}

/** What a bill is about, as far as its document says so. */
export interface BillFacts {
  goodsSn?: string
  goodsName?: string
  processNameList?: string[]
  storeInNumber?: number
  storeOutNumber?: number
  recoverNumber?: number
  purchasePrice?: number
  processCost?: number
  produceBatchSnList?: ProduceBatch[]
  businessSnRemark?: string
}

/** A document that changed what we owe a supplier. */
export interface SupplierBillRecord extends BillFacts {
  businessSn: string
  /** The kind of document within its prefix. */
  businessItem: number
  businessItemName: string
  supplierId: number
  supplierName: string
  /** Below 0 for what the supplier owes us. */
  needAmount: number
  /** Below 0 for a receipt. */
  realAmount: number
  /** What is left of the document's own debt. */
  balanceDueAmount?: number
  businessTime: number
  isRevoke: number
  recordType: number
}

interface SupplierBillQuery {
  supplierId?: number
  /** One document, whoever its supplier is. */
  businessSn?: string
  businessItem?: number
  createTimeBegin?: Date | null
  createTimeEnd?: Date | null
}

export interface SupplierBillSums {
  totalNeedAmount: number
  totalRealAmount: number
  totalDueAmount: number
}

/** Pages are asked for in the body. */
export const querySupplierBalanceList = endpoint<PagedList<SupplierBalance>, SupplierBalanceQuery>(
  'finance/balance/record/querySupplierList',
)
export const querySupplierRecordList = endpoint<
  PagedList<SupplierBillRecord, SupplierBillSums>,
  SupplierBillQuery,
  Paging
>('finance/balance/record/querySupplierRecordList')

interface StatementQuery {
  supplierId: number
  /** Milliseconds: the first and the last second of the period, where the phone is. */
  createTimeBegin: number
  createTimeEnd: number
}

export const exportSupplierRecordSharePdf = pdfEndpoint<StatementQuery>(
  'finance/balance/record/exportSupplierRecordSharePdf',
)
