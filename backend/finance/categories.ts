/*
 * Keeps the categories that money is booked under and guards the system's own. A cid of 0 marks a
 * system category; the company's carry its id. Deletion is guarded through usedBy, changes in the
 * update handler, and booking through mustBeBookable, which bookkeeping.ts and debts.ts call
 * before they write anything.
 */
import {
  addAccountItem,
  deleteAccountItem,
  queryAccountItemList,
  updateAccountItem,
  type AccountItem,
} from '@/areas/finance/categories/accountItems.api'
import { ACCOUNT_ITEM } from '@/common/accountItem'
import { accountFlow, supplierBills } from '../books/books'
import { inShownOrder, page, search } from '../collection'
import { companyId } from '../company'
import { Dictionary } from '../dictionaries/Dictionary'
import { refuse, serve } from '../serve'

const { OPENING_BALANCE, GOODS, TRANSFER } = ACCOUNT_ITEM

/**
 * These ids are fixed because code refers to them through ACCOUNT_ITEM; the company's own start at
 * 11.
 */
const builtIn: [id: number, name: string][] = [
  [OPENING_BALANCE, '期初余额调整'],
  [GOODS, '货款'],
  [3, '加工费'],
  [4, '工资'],
  [TRANSFER, '账户互转'],
]
const own: [name: string, remark: string, status?: number][] = [
  ['面辅料货款', ''],
  ['外发加工费', '绣花、印花、洗水'],
  ['客户回款', ''],
  ['厂房租金', '每季度首月 5 日前支付'],
  ['水电费', ''],
  ['运费', '含快递'],
  ['差旅费', ''],
  ['设备维修', ''],
  ['外聘车工工资', '2026 年起并入计件工资', 0],
]

export const accountItems = new Dictionary<AccountItem>(
  '账目类型',
  [
    ...builtIn.map(([id, name]) => ({ id, name, remark: '', showOrder: 10, status: 1, cid: 0 })),
    ...own.map(([name, remark, status = 1], index) => ({
      id: 11 + index,
      name,
      remark,
      showOrder: 100,
      status,
      cid: companyId(),
    })),
  ],
  ({ cid }) => cid === 0,
)
// Registered before the bills, and the first match gives the message: a system category is refused
// as the system's even if bills use it.
accountItems.usedBy('系统', ({ cid }) => cid === 0)
// A category counts as used once either book has a row under it.
accountItems.usedBy('账单', ({ id: businessItem }) =>
  [accountFlow, supplierBills].some(book => book.where({ businessItem }).length > 0),
)

export const itemName = (id: number) => accountItems.find(id)?.name ?? ''

/** Users book under any category but those of the system's own entries. */
export function mustBeBookable(businessItem: number) {
  // Goods, processing and wages are system categories too, yet users may book under them.
  const item = accountItems.get(businessItem)
  if (item.id === OPENING_BALANCE || item.id === TRANSFER)
    refuse(`「${item.name}」由系统记账，请选择其他账目类型`)
}

const right = 'accountItemEdit'

serve(queryAccountItemList, ({ body, query }) =>
  page(inShownOrder(search(accountItems.all(), body.name, 'name', 'remark')), query),
)
// The cid stands after the spread, so it replaces any that the body brings.
serve(addAccountItem, ({ body }) => void accountItems.insert({ ...body, cid: companyId() }), { right })
serve(
  updateAccountItem,
  ({ body }) => {
    if (!accountItems.get(body.id).cid) refuse('系统账目类型不可修改')
    accountItems.update(body.id, body)
  },
  { right },
)
serve(deleteAccountItem, ({ query }) => void accountItems.delete(query.id), { right })
