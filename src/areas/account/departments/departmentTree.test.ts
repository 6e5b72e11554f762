import { expect, it } from 'vitest'
import { departmentsUnder, type DepartmentNode } from './departmentTree'

const departments = [
  { id: 1, pid: 0, name: '生产部' },
  { id: 2, pid: 1, name: '缝制车间' },
  { id: 3, pid: 2, name: '缝制一组' },
  { id: 4, pid: 0, name: '仓储部' },
]
const names = ({ name, childrens = [] }: DepartmentNode): string => `${name}(${childrens.map(names).join()})`

it.each([
  [undefined, '锦程制衣(生产部(缝制车间(缝制一组())),仓储部())'],
  [2, '锦程制衣(生产部(),仓储部())'],
  [1, '锦程制衣(仓储部())'],
])('puts the departments under the company, without %s and what lies below it', (without, tree) => {
  expect(names(departmentsUnder('锦程制衣', departments, without))).toBe(tree)
})

it('shows a company without departments', () => {
  expect(departmentsUnder('锦程制衣', [])).toEqual({ id: 0, name: '锦程制衣' })
})
