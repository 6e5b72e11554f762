import { watch } from 'vue'
import { useSearchedList } from '@/kit/list/useSearchedList'
import type { ChosenDepartment } from '../departments/departmentTree'
import { queryStaffList } from '../organisation.api'

export interface StaffFilter {
  department?: ChosenDepartment
}

export const STAFF_STATES = [
  { value: 1, title: '启用员工' },
  { value: 0, title: '停用员工' },
]

/** Staff by state, name or phone, and department. */
export function useStaffList() {
  const staff = useSearchedList(
    (): StaffFilter => ({}),
    ({ page, tab, searchKey, id }, { department }) =>
      queryStaffList({
        body: { status: Number(tab), searchKey, departmentId: department?.id, id },
        query: { page, limit: 20 },
        hideLoading: true,
      }),
    { tab: 1 },
  )
  // Each state is searched by itself.
  watch(staff.tab, () => (staff.searchKey.value = ''), { flush: 'sync' })
  return staff
}
