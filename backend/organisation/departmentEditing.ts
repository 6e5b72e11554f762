/*
 * Serves the department list and tree, the staff of a department, and the editing of departments.
 * Departments lie flat and point to their parent by pid, with 0 at the top, from which nodesBelow
 * builds the tree for each request. Staff are counted and listed here only with status 1.
 */
import {
  deleteDepartment,
  getDepartment,
  getOrganization,
  insertDepartment,
  queryDepartmentList,
  queryOrganization,
  updateDepartment,
  type OrganizationNode,
} from '@/areas/account/organisation.api'
import { inShownOrder } from '../collection'
import { company } from '../company'
import { refuse, serve } from '../serve'
import { branchOf } from '../dictionaries/Dictionary'
import { departments } from './departments'
import { staff } from './staff'
import { staffOf, staffRecord } from './staffEditing'

const atWork = ({ status }: { status: number }) => status === 1
const right = 'departmentEdit'

/**
 * Calls itself for each child with a floor one higher: departments with pid 0 get floor 1, their
 * children floor 2. A department without children ends the descent with an empty childList.
 */
function nodesBelow(parent: number, floor = 1): OrganizationNode[] {
  const below = departments.all().filter(({ pid }) => pid === parent)
  return inShownOrder(below).map(({ id, name }) => ({
    departmentId: id,
    departmentName: name,
    personalNumber: staffOf(id).filter(atWork).length,
    floor,
    childList: nodesBelow(id, floor + 1),
  }))
}

/** What is stored of a request. */
function fields(pid: number, name: string, remark?: string, showOrder?: number) {
  // A pid of 0 means the top level and names no department, so it isn't looked up.
  if (pid) departments.get(pid)
  return { pid, name, remark, showOrder }
}

// Whoever fills in a form chooses among the departments.
serve(queryDepartmentList, () => ({ list: inShownOrder(departments.all()) }))
serve(getDepartment, ({ body }) => {
  const department = departments.get(body.id)
  return { ...department, pname: departments.find(department.pid)?.name }
})

serve(
  insertDepartment,
  ({ body: { pid, name, remark, showOrder } }) => {
    departments.insert(fields(pid, name, remark, showOrder))
    return null
  },
  { right },
)
serve(
  updateDepartment,
  ({ body: { id, pid, name, remark, showOrder } }) => {
    // Putting 3 below its child 4 would leave both pointing at each other, and the tree built from
    // 0 would reach neither.
    if (branchOf(departments, id).includes(pid)) refuse('上级部门不能是本部门或其下级部门')
    departments.update(id, fields(pid, name, remark, showOrder))
    return null
  },
  { right },
)
serve(
  deleteDepartment,
  ({ body }) => {
    departments.delete(body.id)
    return null
  },
  { right },
)

// personalSum is counted over the staff themselves and not added up from the tree.
serve(queryOrganization, () => ({
  companyName: company().name ?? '',
  personalSum: staff.all().filter(atWork).length,
  organizationDTOList: nodesBelow(0),
}))
serve(getOrganization, ({ body }) => ({ list: staffOf(body.departmentId).filter(atWork).map(staffRecord) }))
