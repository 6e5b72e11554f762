import type { PermissionKey } from '@/common/permissions'
import { includeAuthoritySync } from '@/store/authority'

const holds = (right: PermissionKey) => () => includeAuthoritySync(right).check

/** Not everybody may know who the suppliers are: their names, phone numbers and addresses. */
export const mayKnowSuppliers = holds('supplierInfoDataPermission')
/** Nor what is owed to them. */
export const maySeeDebts = holds('supplierDebtDataPermission')
