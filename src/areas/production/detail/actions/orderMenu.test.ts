/*
 * Compares the whole menu as one string, so the order of entries matters as much as their
 * presence. Both switches are on in each case.
 */
import { expect, it } from 'vitest'
import { menuOf } from './orderMenu'

it.each([
  ['a sample at a factory', [2, 3, '产前样'], '发料 回料 质检单 生产出库 扫菲计件 打印审版 结束生产 撤销'],
  ['our own', [4, 1], '生产出库 扫菲计件 质检单 结束生产 撤销'],
  ['finished', [3, 3], '生产出库 恢复生产 质检单 撤销'],
  ['refused by the factory', [12, 3, '产前样'], '打印审版 撤销'],
  ['revoked', [9, 3, '产前样'], '打印审版 质检单'],
] as const)('offers what can follow: %s', (_, [state, type, orderTypeName], entries) => {
  expect(menuOf({ state, type, orderTypeName }, { issues: true, inspects: true }).join(' ')).toBe(entries)
})
