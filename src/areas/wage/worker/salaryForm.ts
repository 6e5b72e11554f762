import { createUniqueId } from '@/common/lists'
import { RequestError } from '@/api/client'
import { PIECE_WAGE, type SalaryItem } from '../record/wages'

/** A salary item as it is edited. */
export interface SalaryRow extends Omit<SalaryItem, 'amount'> {
  key: string
  amount?: number | ''
}

export const OWN = 1
const MOST = 10
/** Shown above the items, so that no item may be called that. */
const SHOWN = ['员工姓名', '总工资', '工资月份', PIECE_WAGE]

export const toRow = (item: SalaryItem): SalaryRow => ({ ...item, key: createUniqueId() })

const own = (rows: readonly SalaryRow[]) => rows.filter(({ type }) => type === OWN)

/** Why no item of this name can be added. */
export function nameFault(rows: readonly SalaryRow[], name: string) {
  if (own(rows).length >= MOST) return '自定义工资类别最多新增10项'
  if (!name) return '请输入自定义工资名称'
  return [...SHOWN, ...rows.map(row => row.name)].includes(name) ? '自定义工资名称已经存在' : undefined
}

export const newItem = (rows: readonly SalaryRow[], name: string, month: string): SalaryRow => ({
  key: createUniqueId(),
  name,
  amount: '',
  month,
  type: OWN,
  showOrder: Math.max(100, ...rows.map(({ showOrder }) => showOrder)) + 1,
})

/** What is sent of a row. */
export const sentItem = ({ name, amount, type, showOrder }: SalaryRow, month: string) => ({
  name,
  amount: amount || 0,
  month,
  type,
  showOrder,
})

export const isLost = (failure: unknown) => failure instanceof RequestError && failure.isLost

/** Whose salary items are set, and how. */
export interface Salary {
  load: () => Promise<{ facts: Record<string, string>; rows: SalaryRow[]; remark: string }>
  /**
   * Tells how it went. True once something was saved: it must not be sent again with what was refused. Fails when an
   * answer was lost.
   */
  save: (rows: readonly SalaryRow[], remark: string) => Promise<boolean>
}
