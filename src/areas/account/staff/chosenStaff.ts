import type { StaffInfo } from '../organisation.api'

/** A whole row when it was picked; a document may know no more than id and name. */
export type ChosenStaff = Pick<StaffInfo, 'id' | 'name'> & Partial<StaffInfo>

/** Tasks go to staff who can log in here, not to accounts of other kinds. */
export function canDoTasks({ accountType, status }: StaffInfo) {
  return (accountType === 0 || accountType === 1) && status === 1
}
