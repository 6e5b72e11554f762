/*
 * Loads the salary items of one person for a month and saves what was edited. `load` keeps the
 * rows and the remark as they came; `save` compares with them through `changesOf` and sends
 * additions, changes, deletions and the remark as separate requests at once. `load` has to come
 * first, and saving does not renew what is compared with.
 */
import { showToast } from 'vant'
import { numberToCurrency } from '@/common/numberText'
import { PIECE_WAGE } from '../record/wages'
import {
  deleteRemunerationItem,
  queryRemunerationItemList,
  saveRemunerationItem,
  saveSalaryRemark,
  updateRemunerationItem,
} from '../record/wages.api'
import { isLost, OWN, sentItem, toRow, type Salary, type SalaryRow } from './salaryForm'

/** What has to be saved of somebody's items. */
export function changesOf(rows: readonly SalaryRow[], loaded: readonly SalaryRow[]) {
  // Rows are matched by key, so a new one finds nothing here and counts as touched.
  const before = new Map(loaded.map(({ key, amount }) => [key, amount]))
  const isTouched = ({ key, amount }: SalaryRow) => before.get(key) !== amount
  // A row without an id was never stored, so there is nothing to delete.
  const gone = loaded.filter(({ id, key }) => id !== undefined && !rows.some(row => row.key === key))
  // One that was deleted and added anew is changed: the requests go out together, and it could be deleted last.
  const current = rows.map(row => {
    // With id 3 deleted and its name added again at 50, the old row returns with 50. At its former
    // amount it would count as untouched, and nothing would be sent.
    const old = gone.find(({ name }) => name === row.name)
    return old ? { ...old, amount: row.amount } : row
  })
  return {
    // A basic item that nobody has entered yet has no id either.
    added: current.filter(row => row.id === undefined && (row.type === OWN || isTouched(row))),
    changed: current.filter(row => row.id !== undefined && isTouched(row)),
    deleted: gone.filter(({ key }) => !current.some(row => row.key === key)),
  }
}

/** The salary of one person. */
export function ownSalary({ id: userId, name }: { id: number; name: string }, month: string): Salary {
  let loaded: SalaryRow[] = []
  let loadedRemark = ''

  return {
    async load() {
      const { data } = await queryRemunerationItemList({ body: { userId, month } })
      const items = data.remunerationItemList ?? []
      const pieces = items.find(item => item.name === PIECE_WAGE)
      // The piece wage is shown among the facts but is no row, so it is never sent back.
      loaded = items.filter(item => item !== pieces).map(toRow)
      loadedRemark = data.remark || items.at(-1)?.remark || ''
      // The rows go out as copies: editing them must not alter `loaded`, or no change would be
      // found.
      return {
        facts: {
          员工姓名: data.userDepartmentDTO?.userName ?? name,
          总工资: numberToCurrency(data.totalAmount ?? 0),
          ...(pieces && { [PIECE_WAGE]: numberToCurrency(pieces.amount) }),
        },
        rows: loaded.map(row => ({ ...row })),
        remark: loadedRemark,
      }
    },

    async save(rows, remark) {
      const { added, changed, deleted } = changesOf(rows, loaded)
      const body = (items: readonly SalaryRow[]) => ({
        body: {
          userId,
          month,
          remunerationItemList: items.map(item => ({ ...sentItem(item, month), id: item.id, userId })),
        },
      })
      const requests = [
        ...(added.length ? [saveRemunerationItem(body(added))] : []),
        ...(changed.length ? [updateRemunerationItem(body(changed))] : []),
        ...(deleted.length ? [deleteRemunerationItem(body(deleted))] : []),
        ...(remark === loadedRemark ? [] : [saveSalaryRemark({ body: { userId, month, remark } })]),
      ]
      if (!requests.length) {
        showToast('没有需要保存的内容')
        return false
      }
      // Waits for every request, so that one refusal does not hide what the others saved.
      const answers = await Promise.allSettled(requests)
      const failures = answers.flatMap(one => (one.status === 'rejected' ? [one.reason as unknown] : []))
      const lost = failures.find(isLost)
      // A lost answer outweighs the rest, since nobody knows whether that request was carried out.
      if (lost) throw lost
      if (!failures.length) showToast('保存成功')
      // With one of three refused this is true, with all three false.
      return failures.length < requests.length
    },
  }
}
