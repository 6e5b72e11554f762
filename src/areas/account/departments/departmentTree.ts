import { buildTree } from '@/kit/tree/tree'
import type { Department } from '../organisation.api'

/** A department as records of other kinds hold it. */
export interface ChosenDepartment {
  id: number
  name: string
  departmentName?: string
  deepLength?: number
}

export interface DepartmentNode extends ChosenDepartment {
  /** Staff, where they are counted. */
  personalNumber?: number
  childrens?: DepartmentNode[]
}

/** The departments under the company, which is the top with the id 0; one of them can be left out with all below it. */
export function departmentsUnder(
  company: string,
  departments: readonly Department[],
  without?: number,
): DepartmentNode {
  const root = Math.min(...departments.map(({ pid }) => pid))
  const childrens = buildTree(
    departments.filter(({ id }) => id !== without),
    root,
  )
  return { id: 0, name: company, ...(childrens.length > 0 && { childrens }) }
}
