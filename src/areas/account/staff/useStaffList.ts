import { shallowRef, watch } from 'vue'
import { usePagedList } from '@/kit/list/usePagedList'
import type { ChosenDepartment } from '../departments/departmentTree'
import { queryStaffList } from '../organisation.api'

export interface StaffSearch {
  /** 1 enabled, 0 disabled. */
  status: number
  searchKey: string
  department?: ChosenDepartment
}

/** Staff by state, name or phone, and department; a new search loads them anew. */
export function useStaffList() {
  const search = shallowRef<StaffSearch>({ status: 1, searchKey: '' })

  function filter() {
    const { status, searchKey, department } = search.value
    return { status, searchKey: searchKey || undefined, departmentId: department?.id }
  }
  const list = usePagedList(page =>
    queryStaffList({ body: filter(), query: { page, limit: 20 }, hideLoading: true }),
  )
  watch(search, () => void list.reload())

  return {
    search,
    list,
    /** One row as it is now; nothing when it does not belong to the list. */
    async loadRow(id: number) {
      const body = { ...filter(), searchKey: undefined, id }
      const { data } = await queryStaffList({ body, query: { page: 1, limit: 20 }, hideLoading: true })
      return data.list[0]
    },
  }
}
