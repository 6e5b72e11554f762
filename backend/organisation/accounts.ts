import { companyId, inEachCompany } from '../company'
import { staff, type StoredStaff } from './staff'

export interface Account extends StoredStaff {
  companyId: number
}

/** Whoever can log in under this name or number, in all companies. */
export function accountsNamed(name: string): Account[] {
  return inEachCompany(() =>
    staff
      .all()
      .filter(({ loginName, phone }) => name && [loginName, phone].includes(name))
      .map(user => ({ ...user, companyId: companyId() })),
  ).flat()
}
