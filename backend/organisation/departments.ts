/*
 * Sets up the departments with a starting tree, in which pid names the parent and 0 the top level.
 */
import type { Department } from '@/areas/account/organisation.api'
import { Dictionary } from '../dictionaries/Dictionary'

const seed: [id: number, pid: number, name: string][] = [
  [1, 0, '总经办'],
  [2, 0, '业务部'],
  [3, 0, '技术部'],
  [4, 3, '版房'],
  [5, 3, '工艺组'],
  [6, 0, '采购部'],
  [7, 0, '仓储部'],
  [8, 7, '面辅料仓'],
  [9, 7, '成品仓'],
  [10, 0, '生产部'],
  [11, 10, '裁床车间'],
  [12, 10, '缝制车间'],
  [13, 12, '缝制一组'],
  [14, 12, '缝制二组'],
  [15, 10, '后道车间'],
  [16, 0, '品质部'],
  [17, 0, '财务部'],
]

export const departments = new Dictionary<Department>(
  '部门',
  seed.map(([id, pid, name]) => ({ id, pid, name, showOrder: 100, remark: '' })),
)

// Tells whether a department still has others below it: 3 has 4 and 5, while 5 has none.
departments.usedBy('下级部门', ({ id }) => departments.all().some(({ pid }) => pid === id))
