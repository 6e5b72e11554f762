/*
 * Follows a user's column choices through the store: stored text is read into an ordered list with
 * check marks, and a changed list is written back as a configuration entry. The cases share one
 * key and put their entries straight into the user store.
 */
import { expect, it } from 'vitest'
import { useUserStore } from '@/store/user'
import { getCheckedCustomColumns, getCustomColumns, userConfigEntry } from './customColumns'

const KEY = 'APPCustomColByCKAdd'
const columns = [
  { field: 'name', title: '商品', disabled: true },
  { field: 'number', title: '数量' },
  { field: 'price', title: '单价', defaultChecked: false },
  { field: 'remark', title: '备注' },
]

function store(configValue: string) {
  useUserStore().userConfigList = [{ configKey: KEY, configValue }]
}

// In the second case price and number lead, as stored, and the columns not mentioned follow with
// their defaults. A leading minus marks an unchecked column.
it.each([
  ['nothing', undefined, 'name number -price remark'],
  ['an order with choices', { customCols: [{ price: 1 }, { number: 0 }] }, 'price -number name remark'],
  ['a hidden column that is always shown', { customCols: [{ name: 0 }] }, 'name number -price remark'],
  ['a column that is gone', { customCols: [{ size: 1 }, { remark: 1 }] }, 'remark name number -price'],
  ['another kind of record', { name: '出库单' }, 'name number -price remark'],
])('with %s stored', (_, stored, result) => {
  if (stored) store(JSON.stringify(stored))
  const shown = getCustomColumns(columns, KEY).map(({ field, isChecked }) =>
    isChecked ? field : `-${field}`,
  )
  expect(shown.join(' ')).toBe(result)
})

it('takes a text that cannot be read for no choice', () => {
  store('{"customCols":')
  // The defaults apply, and of four columns only price is unchecked by default.
  expect(getCheckedCustomColumns(columns, KEY)).toHaveLength(3)
})

it('saves the order and the choices beside what the entry held', () => {
  store('{"name":"出库单列","width":80,"customCols":[{"size":1}]}')
  const working = [
    { field: 'remark', title: '备注', isChecked: true },
    { field: 'name', title: '商品', isChecked: false, hideItem: true },
  ]
  // The stored name and width survive, while customCols is replaced whole, so size goes. A column
  // with hideItem is still written.
  const { name, configValue } = userConfigEntry(working, KEY)
  expect([name, JSON.parse(configValue)]).toEqual([
    '出库单列',
    { name: '出库单列', width: 80, customCols: [{ remark: 1 }, { name: 0 }] },
  ])
})

it('keeps a choice for the next document, where the column has another field', () => {
  const columnsOf = (node: number) => [
    { field: `车缝${node}`, keptAs: '车间数', title: '车间数' },
    { field: 'outNumber', title: '出库数' },
  ]
  const chosen = getCustomColumns(columnsOf(49), KEY).map(column => ({
    ...column,
    isChecked: !column.keptAs,
  }))
  // Reversed, this stores outNumber with 1, then 车间数 with 0. That kept key finds the column again
  // under node 57, though its field differs.
  useUserStore().userConfigList = [userConfigEntry(chosen.toReversed(), KEY)]
  expect(getCustomColumns(columnsOf(57), KEY)).toMatchObject([
    { field: 'outNumber', isChecked: true },
    { field: '车缝57', isChecked: false },
  ])
})
