import { createUniqueId } from '@/common/lists'
import { PIECE_WAGE, type SalaryItem } from '../record/wages'

/** A salary item as it is edited. */
export interface SalaryRow extends Omit<SalaryItem, 'amount'> {
  key: string
  amount: number | ''
}

export const OWN = 1
const MOST = 10
/** Shown above the items, so that no item may be called that. */
const SHOWN = ['员工姓名', '总工资', PIECE_WAGE]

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

/** Whose wages of a month are saved; nobody's own where several people get the same. */
interface Owner {
  month: string
  userId?: number
}

/** What is sent of a row. */
const sentFor =
  ({ month, userId }: Owner) =>
  ({ id, name, amount, type, showOrder }: SalaryRow) => ({
    ...(userId !== undefined && { id, userId }),
    name,
    amount: amount || 0,
    month,
    type,
    showOrder,
  })

/** What has to be saved; for several people every basic item is, changed or not. */
export function changesOf(rows: readonly SalaryRow[], loaded: readonly SalaryRow[], owner: Owner) {
  const before = new Map(loaded.map(row => [row.key, row.amount]))
  const isSeveral = owner.userId === undefined
  const touched = rows.filter(row => (isSeveral ? row.type !== OWN : before.get(row.key) !== row.amount))
  // A basic item that nobody has entered yet has no id either.
  const isNew = ({ id, type }: SalaryRow) => (isSeveral ? type === OWN : id === undefined)
  const added = rows.filter(row => isNew(row) && (row.type === OWN || touched.includes(row)))
  const changed = touched.filter(row => !isNew(row))
  const deleted = loaded.filter(({ id, key }) => id !== undefined && !rows.some(row => row.key === key))
  const hasGap = [...added, ...changed].some(({ amount }) => amount === '')
  const sent = sentFor(owner)
  return { added: added.map(sent), changed: changed.map(sent), deleted: deleted.map(sent), hasGap }
}
