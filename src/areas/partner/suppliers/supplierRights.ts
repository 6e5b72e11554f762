import type { PermissionKey } from '@/common/permissions'
import { hasRight } from '@/store/authority'

const holds = (right: PermissionKey) => () => hasRight(right)

/** Not everybody may know who the suppliers are: their names, phone numbers and addresses. */
export const mayKnowSuppliers = holds('supplierInfoDataPermission')
/** Nor what is owed to them. */
export const maySeeDebts = holds('supplierDebtDataPermission')
