import { showToast } from 'vant'
import { RequestError } from '@/api/client'
import type { ApiResponse } from '@/api/reply'
import {
  insertForSeveral,
  queryBasicRemunerationItemList,
  saveSalaryRemarks,
  updateForSeveral,
} from '../record/wages.api'
import { OWN, sentItem, toRow, type Salary, type SalaryRow } from './salaryForm'

/** The words for each request: who was not done says why. */
async function told(request: Promise<ApiResponse>, done: string) {
  try {
    const { status, message } = await request
    return status === 200 ? '' : message || `${done}失败`
  } catch (error) {
    if (error instanceof RequestError && !error.isLost) return error.message
    throw error
  }
}

/** The same salary for several people: every basic item is sent, changed or not. */
export function sharedSalary(staff: readonly { id: number }[], month: string): Salary {
  const whose = { userIdList: staff.map(({ id }) => id), month }

  return {
    async load() {
      const { data } = await queryBasicRemunerationItemList()
      // An item without an amount has to be filled in: sent as 0, it would take away what people get.
      const rows = data.map((item): SalaryRow => ({ ...toRow(item), amount: item.amount ?? '' }))
      return { facts: { 员工: `${staff.length}人` }, rows, remark: '' }
    },

    async save(rows, remark) {
      const items = (isOwn: boolean) =>
        rows.filter(({ type }) => (type === OWN) === isOwn).map(row => sentItem(row, month))
      const [added, basic] = [items(true), items(false)]
      const requests = [
        ...(added.length
          ? [told(insertForSeveral({ body: { ...whose, remunerationItemList: added } }), '新增自定义工资')]
          : []),
        ...(basic.length
          ? [told(updateForSeveral({ body: { ...whose, remunerationItemList: basic } }), '编辑')]
          : []),
        ...(remark ? [told(saveSalaryRemarks({ body: { ...whose, remark } }), '备注保存')] : []),
      ]
      const faults = (await Promise.all(requests)).filter(Boolean)
      if (requests.length) showToast(faults.join('，') || '保存成功')
      return faults.length < requests.length
    },
  }
}
