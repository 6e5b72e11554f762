import { expect, it } from 'vitest'
import { handOut, newOutLine, orderedLines, savedLines } from './storeOutLines'

const facts = (skuId: number) => ({ skuId, goodsId: 1, colorName: '红', sizeName: 'M' })
const ordered = (ordersSn: string, skuId: number, number: number) => ({
  ...facts(skuId),
  ordersSn,
  number,
  outNumber: 1,
})

it('adds up what several orders have of a SKU, and forgets none of them', () => {
  const lines = orderedLines([ordered('SC1', 1, 10), ordered('SC2', 1, 5), ordered('SC2', 2, 3)])
  expect(lines).toMatchObject([
    { skuId: 1, num: 15, number: 15, outNumber: 2, sources: ['SC1', 'SC2'] },
    { skuId: 2, num: 3, sources: ['SC2'] },
  ])
  expect(savedLines([{ ...facts(1), number: 4, price: 9 }], lines)).toMatchObject([
    { num: 4, number: 15, costPrice: 9, sources: ['SC1', 'SC2'] },
  ])
  expect(savedLines([{ ...facts(1), number: 4, goodsCostPrice: 8 }], [])).toMatchObject([
    { num: 4, number: 0, costPrice: 8 },
  ])
})

it.each([
  [10, [7, 0, 3, 0]],
  [5, [4, 0, 1, 0]],
])('hands out %i pieces by their stock', (total, numbers) => {
  const lines = [1, 2, 3, 4].map(skuId => newOutLine({ ...facts(skuId), num: 0 }))
  const stock = new Map([
    [1, 4],
    [3, 3],
    [4, 0],
  ])
  expect(handOut(total, lines, stock)).toEqual(numbers)
})
