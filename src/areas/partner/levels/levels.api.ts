import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { Entry, EntryFields } from '@/kit/dictionary/dictionary'

/** A grade by which suppliers are ranked. */
export type SupplierLevel = Entry

export const querySupplierLevelList = endpoint<PagedList<SupplierLevel>, Paging & { name?: string }>(
  'supplierLevel/querySupplierLevelList',
)
export const addSupplierLevel = endpoint<number, EntryFields<SupplierLevel>>(
  'supplierLevel/addSupplierLevel',
  { changes: true, optional: true },
)
export const updateSupplierLevel = command<SupplierLevel>('supplierLevel/updateSupplierLevel')
export const deleteSupplierLevel = command<void, SupplierLevel>('supplierLevel/deleteSupplierLevel')
