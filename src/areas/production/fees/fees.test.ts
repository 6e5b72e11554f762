/*
 * Checks the sums of fee items and the actions that each audit state offers.
 */
import { expect, it } from 'vitest'
import { useUserStore } from '@/store/user'
import { feeActions } from './feeActions'
import { feesFor, feeSums, namedFees } from './fees'

it('prices each item for all pieces, cut and not rounded, and sums what has a name', () => {
  const typed = [
    { name: '车缝', price: 1.335 },
    { name: ' ', price: 5 },
    { name: '后整', price: '' as unknown as number },
  ]
  // The first pass turns the empty price into 0, and the item with a blank name drops out. The
  // second gives 3 × 1.335 = 4.005, cut to 4 where rounding would give 4.01.
  const fees = feesFor(namedFees(feesFor(typed, 1)), 3)
  expect(fees).toEqual([
    { name: '车缝', price: 1.335, number: 3, amount: 4 },
    { name: '后整', price: 0, number: 3, amount: 0 },
  ])
  // The number is that of the last item, not a sum.
  expect(feeSums(fees)).toEqual({ name: '合计', price: 1.335, number: 3, amount: 4 })
  expect(feeSums([]).number).toBe(0)
})

// After the state come the main and further actions with rights, then the same two without.
it.each([
  ['older than audits', undefined, '开启审核', '导入询价单 日志', '开启审核', '导入询价单 日志'],
  ['to be submitted', 0, '提交审核', '导入询价单 修改 日志', '提交审核', '导入询价单 日志'],
  ['in audit', 1, '审核', '导入询价单 取消审核 日志', '', '导入询价单 日志'],
  ['agreed', 5, '', '导入询价单 撤销审核 日志', '', '导入询价单 日志'],
  ['refused', 9, '提交', '导入询价单 修改 日志', '提交', '导入询价单 日志'],
])('offers what can follow fees that are %s, with and without rights', (_, state, ...offers) => {
  const offered = () => Object.values(feeActions(state)).map(actions => actions.join(' '))
  useUserStore().permissions = ['processFeeAudit', 'processFeeAuditDestroy', 'produceOrderDraft']
  expect(offered()).toEqual(offers.slice(0, 2))
  useUserStore().permissions = []
  expect(offered()).toEqual(offers.slice(2))
})
