/*
 * Calls orderFields with a bare order of a given type and state, and checks just the labels and
 * whether a field got an edit handler, so the `open` callback can do nothing.
 */
import { expect, it } from 'vitest'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import type { ProduceOrderRecord } from '../../record/produceOrderRecord'
import { orderFields } from './orderFields'

useEmptyScreens()

const of = (type: number, state: number) => {
  const order = { type, state, orderType: 0, orderTypeName: '大货' }
  return orderFields({ order } as ProduceOrderRecord, () => {})
}

it.each([
  [1, '配合加工厂 生产部门 生产负责人'],
  [2, ''],
  [4, '供应商 采购单价'],
])('tells who makes an order of type %i', (type, labels) => {
  logIn(['supplierInfoDataPermission'])
  const own = of(type, 4).filter(({ label }) => /加工厂|供应商|单价|生产(部门|负责人)/.test(label))
  expect(own.map(({ label }) => label).join(' ')).toBe(labels)
})

it('is edited until its end, and its department only while it is made', () => {
  logIn([])
  const editable = (state: number) =>
    of(1, state)
      .filter(({ edit }) => edit)
      .map(({ label }) => label)
  // State 4 allows the department to be changed, 11 leaves other fields open but not that one, and
  // 3 counts as finished, so no handler remains.
  expect(editable(4)).toContain('生产部门')
  expect(editable(11)).toContain('备注')
  expect(editable(11)).not.toContain('生产部门')
  expect(editable(3)).toEqual([])
})
