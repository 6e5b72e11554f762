/*
 * Keeps what people are paid in a month beside their piece wage, and a remark on it. The piece
 * wage is not stored here: it is summed from the wages at each query and put in front of the
 * items. Basic items nobody has entered are made up with 0. Entries for one person or several go
 * through set, which leaves paid items as they are, and deletion refuses them as well.
 */
import dayjs from 'dayjs'
import {
  deleteRemunerationItem,
  insertForSeveral,
  PIECE_WAGE,
  queryBasicRemunerationItemList,
  queryRemunerationItemList,
  saveRemunerationItem,
  saveSalaryRemark,
  saveSalaryRemarks,
  updateForSeveral,
  updateRemunerationItem,
  type SalaryItem,
} from '@/areas/wage'
import { accSum } from '@/common/decimals'
import { Collection } from '../collection'
import { departments } from '../organisation/departments'
import { staff } from '../organisation/staff'
import { refuse, serve } from '../serve'
import { amountOf, seenBy, wagesFor } from './registrations'
import { salaryItems } from './salaryItems'

/**
 * One for each person and month, which setRemark sees to by updating the old one.
 */
const remarks = new Collection<{ id: number; userId: number; month: string; remark: string }>('备注')

const BASIC = ['基本工资', '全勤奖', '社保公积金']
const basicItems = (month: string): SalaryItem[] =>
  BASIC.map((name, index) => ({ name, amount: 0, month, type: 0, showOrder: index + 1 }))

/** Of somebody in a month; what nobody has entered is 0. */
export function itemsOf(userId: number, month: string): SalaryItem[] {
  const own = salaryItems.where({ userId, month })
  // Matched by name: once 全勤奖 is entered, the stored item replaces the made-up one and the other
  // two still come with 0.
  const missing = basicItems(month).filter(({ name }) => !own.some(item => item.name === name))
  return [...missing.map(item => ({ ...item, userId })), ...own].toSorted((a, b) => a.showOrder - b.showOrder)
}

export const workerOf = (userId: number) => {
  const { name: userName, departmentId } = staff.get(userId)
  return { userId, userName, departmentName: departments.find(departmentId)?.name }
}

function set(userId: number, month: string, items: readonly Partial<SalaryItem>[]) {
  for (const { id, name = '', amount = 0, type = 0, showOrder = 100 } of items) {
    // The name counts as well as the id, so entering an item again without its id changes it and
    // adds no second one.
    const same = salaryItems.where({ userId, month }).find(item => item.id === id || item.name === name)
    // An entry with an id is aimed at this very item and is refused; one without is passed over,
    // and the rest are still set.
    if (same?.payState) {
      // Several people are set at once, and some have been paid.
      if (id) refuse(`${name}已支付，不能修改`)
      continue
    }
    // Type and place in the order stay as first stored.
    if (same) salaryItems.update(same.id, { amount, name })
    else salaryItems.insert({ userId, month, name, amount, type, showOrder, payState: 0 })
  }
}

const right = { right: 'remunerationSettlementSet' } as const
const noMonth = ''
serve(queryBasicRemunerationItemList, () => basicItems(noMonth))
serve(queryRemunerationItemList, ({ body: { userId, month }, session }) => {
  // The month comes without a separator: 202603 becomes 20260301, and the range runs to the last
  // millisecond of March.
  const days = dayjs(`${month}01`)
  const [businessBeginTime, businessEndTime] = [days.valueOf(), days.endOf('month').valueOf()]
  const pieces = wagesFor({ userId, month, businessBeginTime, businessEndTime }).filter(seenBy(session))
  const remunerationItemList = [pieceItem(month, amountOf(pieces)), ...itemsOf(userId, month)]
  return {
    userDepartmentDTO: workerOf(userId),
    totalAmount: accSum(remunerationItemList.map(({ amount }) => amount)),
    remunerationItemList,
    remark: remarks.where({ userId, month })[0]?.remark,
  }
})
for (const save of [saveRemunerationItem, updateRemunerationItem])
  serve(save, ({ body }) => set(body.userId, body.month, body.remunerationItemList), right)
for (const save of [insertForSeveral, updateForSeveral])
  serve(
    save,
    ({ body }) => {
      for (const userId of body.userIdList) set(userId, body.month, body.remunerationItemList)
    },
    right,
  )
serve(
  deleteRemunerationItem,
  ({ body }) => {
    // A basic item that is deleted shows up again with 0, as itemsOf fills it in.
    for (const { id } of body.remunerationItemList) {
      if (salaryItems.get(id).payState) refuse('已支付的工资无法删除')
      salaryItems.delete(id)
    }
  },
  right,
)

function setRemark(userId: number, month: string, remark: string) {
  const old = remarks.where({ userId, month })[0]
  if (old) remarks.update(old.id, { remark })
  else remarks.insert({ userId, month, remark })
}
serve(saveSalaryRemark, ({ body }) => setRemark(body.userId, body.month, body.remark), right)
serve(
  saveSalaryRemarks,
  ({ body }) => body.userIdList.forEach(userId => setRemark(userId, body.month, body.remark)),
  right,
)

/**
 * Has no id, since it is reckoned and not stored. Its showOrder of 0 is below those of the basic
 * items, which start at 1.
 */
export const pieceItem = (month: string, amount: number): SalaryItem => ({
  name: PIECE_WAGE,
  amount,
  month,
  type: 0,
  showOrder: 0,
})
