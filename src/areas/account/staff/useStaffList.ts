import { watch } from 'vue'
import { useSearchedList } from '@/kit/list/useSearchedList'
import type { ChosenDepartment } from '../departments/departmentTree'
import { queryStaffList } from '../organisation.api'

export interface StaffFilter {
  department?: ChosenDepartment
  /** 1 enabled, 0 disabled, '' both; only where both can be found. */
  status?: number | ''
}

export const STAFF_STATES = [
  { value: 1, title: '启用员工' },
  { value: 0, title: '停用员工' },
]

/** Staff by state, name or phone, and department; with `anyState` the state is a matter of the filter. */
export function useStaffList(anyState?: boolean, department?: ChosenDepartment) {
  const staff = useSearchedList(
    (): StaffFilter => (anyState ? { status: '' } : {}),
    ({ page, tab, searchKey, id }, { department, status = Number(tab) }) =>
      queryStaffList({
        body: {
          status: status === '' ? undefined : status,
          searchKey,
          departmentId: department?.id,
          id,
        },
        query: { page, limit: 20 },
        hideLoading: true,
      }),
    { tab: 1 },
  )
  if (department?.id) staff.filter.value = { ...staff.filter.value, department }
  // Each state is searched by itself.
  watch(staff.tab, () => (staff.searchKey.value = ''), { flush: 'sync' })
  return staff
}
