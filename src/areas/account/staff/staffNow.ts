import { recordNow } from '@/api/stillOffered'
import { queryStaffList } from '../organisation.api'
import type { ChosenStaff } from './chosenStaff'

/** Somebody of an earlier document, to begin another one with; nobody when he has left since. */
export const staffNow = (staff?: ChosenStaff) =>
  recordNow(staff, queryStaffList, { body: { id: staff?.id, status: 1 }, query: { page: 1, limit: 1 } })
