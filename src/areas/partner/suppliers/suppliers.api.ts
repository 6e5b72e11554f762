import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { SupplierBalanceQuery } from '@/areas/finance'
import type { AttachmentRecord } from '@/common/attachments'

/** Whom the factory buys material from, or sends work to, or both. */
export interface Supplier {
  id: number
  supplierName: string
  /** "0" sells material, "1" is a processing factory, "0,1" both. */
  supplierType: string
  cellphone?: string
  /** 0 for none. */
  levelId?: number
  levelName?: string
  provinceId?: number | null
  cityId?: number | null
  countyId?: number | null
  address?: string
  /** 1 enabled, 0 disabled. */
  status: number
  showOrder?: number | ''
  remark?: string
  bank?: string
  /** The holder's name, though it is called an id. */
  bankAccountId?: string
  /** The number of the account. */
  bankAccount?: string
  bankRemark?: string
  supplierAttachmentList?: AttachmentRecord[] | null
  /** What we owe; below 0 it is what the supplier owes us. */
  balance?: number | ''
  /** The part of it that stood at the beginning. */
  initDebtAmount?: number
  /** Of an enabled processing factory: the warehouse that the system keeps for it. */
  virtualStorehouse?: string
  /** The same supplier in the linked inventory system; 0 for none. */
  isSupplierId?: number
  isSupplierName?: string
}

export interface SupplierQuery {
  /** The one row that is wanted. */
  id?: number
  supplierType?: number
  /** 2 for processing factories alone. */
  isFactory?: number
  status?: number
  /** Name, phone number or remark. */
  supplierName?: string
  levelIdList?: readonly number[]
  createTimeBegin?: Date | ''
  createTimeEnd?: Date | ''
}

export const querySupplierList = endpoint<PagedList<Supplier>, SupplierQuery & Paging>(
  'supplier/querySupplierList',
)
export const getSupplier = endpoint<Supplier, void, { id: number }>('supplier/getSupplier')
export const addSupplier = endpoint<Pick<Supplier, 'id' | 'supplierName'>, Omit<Supplier, 'id'>>(
  'supplier/addSupplier',
  { changes: true, optional: true },
)
export const updateSupplier = command<Supplier>('supplier/updateSupplier')
export const deleteSupplier = command<void, { id: number }>('supplier/deleteSupplier')

/** A WeChat user who gets the documents of a supplier. */
export interface SupplierAssistant {
  id: number
  supplierId: number
  nickname?: string
}

/** The body is a list of supplier ids; a supplier without a row has nobody bound. */
export const querySupplierAssistantList = listEndpoint<SupplierAssistant, readonly number[]>(
  'supplier/querySupplierAssistantList',
)
export const cancelSupplierAssistant = command<void, { supplierId: number; assistantId: number }>(
  'supplier/cancelSupplierAssistant',
)

/** A supplier of the linked inventory system. */
export interface InventorySystemSupplier {
  id: number
  supplierName: string
  /** Which of ours it is; 0 or nothing as long as it is free. */
  scmSupplierId?: number
}

export const queryIsSupplierList = listEndpoint<InventorySystemSupplier, { supplierName?: string }>(
  'supplier/queryIsSupplierList',
)

export interface SupplierOpeningDebt {
  supplierId: number
  /** What we owed at the beginning, below 0 what the supplier owed us; left out it stays as it is. */
  initDebtAmount?: number
  initDebtTime: Date
  initDebtRemark: string
  attachmentList: AttachmentRecord[]
}

export const updateSupplierBalanceInit = command<SupplierOpeningDebt>(
  'finance/balance/record/updateSupplierBalanceInit',
)

/** What is owed to the suppliers of a search, and what they owe. */
export interface SupplierSituation {
  debtCount: number
  debtAmount: number
  balanceCount: number
  balanceAmount: number
}

export const getSupplierSituation = endpoint<SupplierSituation, SupplierBalanceQuery>(
  'supplier/getSupplierSituation',
)
