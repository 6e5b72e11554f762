import { recordNow } from '@/api/stillOffered'
import type { ChosenSupplier } from './chosenSupplier'
import { querySupplierList } from './suppliers.api'

/** A supplier of an earlier document, to begin another one with; nobody when he was disabled since. */
export const supplierNow = (supplier?: ChosenSupplier) =>
  recordNow(supplier, querySupplierList, { body: { id: supplier?.id, status: 1, page: 1, limit: 1 } })
