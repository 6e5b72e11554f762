import { isGone } from '@/api/orNothing'
import { queryStaffList } from '../organisation.api'
import type { ChosenStaff } from './chosenStaff'

/** Somebody of an earlier document, to begin another one with; nobody when he has left since. */
export async function staffNow(staff: ChosenStaff | undefined) {
  if (!staff) return undefined
  const call = { body: { id: staff.id, status: 1 }, query: { page: 1, limit: 1 } }
  return (await isGone(queryStaffList, call)) ? undefined : staff
}
