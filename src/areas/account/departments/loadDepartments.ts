import { useUserStore } from '@/store/user'
import { queryDepartmentList } from '../organisation.api'
import { departmentsUnder } from './departmentTree'

/** The company with its departments; one of them can be left out with all below it. */
export async function loadDepartments(without?: number) {
  const { data } = await queryDepartmentList({ body: {}, hideLoading: true })
  return departmentsUnder(useUserStore().companyInfo.name ?? '', data.list, without)
}
