import { expect, it } from 'vitest'
import { factoryLine } from '../factory/factoryLine'
import { issueQuantity, withOrder, type IssueLine } from './issueLine'

const facts = { materialId: 1, materialSkuId: 101, materialSn: 'M1', materialName: '拉链' }
const line = (fields: Partial<IssueLine> = {}): IssueLine => ({ ...factoryLine(facts, 5), ...fields })

it.each([
  // wanted, issued before, quantity
  [10, 4, 6],
  [10, 12, 0],
  [10, -2, 10],
  [10, undefined, 10],
  [undefined, 4, 0],
  [0.3, 0.1, 0.2],
])('issues of %s, of which there are %s: %s', (orderNumber, issued, quantity) => {
  expect(issueQuantity(line({ orderNumber }), 'orderNumber', issued)).toBe(quantity)
})

it('goes by what was cut only for trims', () => {
  const cut = { predictNumber: 8 }
  expect(issueQuantity(line(cut), 'cutBedNumber', 3)).toBe(5)
  expect(issueQuantity(line({ ...cut, materialTypeName: '面料' }), 'cutBedNumber', 3)).toBe(0)
})

it('begins with what can be issued, and leaves what was saved before', () => {
  const need = {
    materialId: 1,
    materialSkuId: 101,
    supplierId: 1,
    number: 90,
    predictNumber: 70,
    ableIssueNumber: 20,
  }
  const order = { materialList: [need] }
  const other = line({ materialSkuId: 102 })
  const numbers = (isNew: boolean) => withOrder([line(), other], order, isNew).map(({ number }) => number)
  expect([numbers(true), numbers(false)]).toEqual([
    [20, 5],
    [5, 5],
  ])
})
