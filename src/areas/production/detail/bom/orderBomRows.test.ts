/*
 * Checks how `orderBom` merges lines into rows, what it sums, and how it judges completeness. The
 * helpers give a trim that needs 10, or 8 by the cut pieces, so each case states just what
 * differs.
 */
import { expect, it } from 'vitest'
import type { OrderMaterial } from '../../record/orderParts'
import { orderBom } from './orderBomRows'

const line = (materialSkuId: number, more: Partial<OrderMaterial> = {}): OrderMaterial => ({
  supplierId: 1,
  materialId: 7,
  materialSkuId,
  number: 10,
  predictNumber: 8,
  materialTypeName: '辅料',
  ...more,
})
const link = (goodsSkuId: number, number: number, sizeName: string) => ({
  materialSkuId: 70,
  goodsSkuId,
  number,
  goodsSkuDTO: { colorName: '藏青', sizeName },
})

it('has one row for each material SKU, with what an average piece takes of it', () => {
  const lines = [
    line(70, { amount: 15.1, issueNumber: 4, convertRate: 3 }),
    line(70, { amount: 0.2, issueNumber: 5 }),
    line(71, { number: 0, purchaseNumber: 9 }),
  ]
  // The average is (1.2 + 1.2 + 1.5) / 3 = 1.3; the link with amount 0 adds neither a piece nor
  // the size XL.
  const links = [link(1, 1.2, 'S'), link(2, 1.2, 'M'), link(3, 1.5, 'L'), link(4, 0, 'XL')]
  const { rows, sums } = orderBom(lines, links, false)
  expect(rows).toMatchObject([
    {
      number: 20,
      cost: 15.3,
      issueNumber: 4,
      avgGoodsNumber: 1.3,
      goodsSizeNamesStr: 'S,M,L',
      predictPurchaseNumber: 3.3333,
    },
  ])
  // Sums run over lines, so 4 + 5 issued gives 9 though the row keeps 4. SKU 71 needs 0 and is
  // skipped, along with its 9 purchased.
  expect(sums).toMatchObject({ number: 20, cost: 15.3, issueNumber: 9, purchaseNumber: 0 })
  expect(orderBom(lines, links, true).rows).toHaveLength(2)
})

it('sums only what means something for the material', () => {
  const fabric = { materialTypeName: '面料', lackPickNumber: 5, issueState: 2, waitIssueNumber: 6 }
  const lines = [line(70, { lackPickNumber: 3, issueState: 1, waitIssueNumber: 2 }), line(71, fabric)]
  expect(orderBom(lines, [], false).sums).toMatchObject({
    predictNumber: 8,
    lackPickNumber: 3,
    waitIssueNumber: 2,
  })
})

it.each([
  ['a trim by what was issued', { issueInNumber: 8 }, 1],
  ['a trim before anything is cut', { predictNumber: 0 }, 0],
  ['a fabric by what was bought', { materialTypeName: '面料', issueInNumber: 8, purchaseNumber: 9 }, 0],
  ['what somebody has said', { issueInNumber: 8, isComplete: 0 }, 0],
])('tells whether a material is there: %s', (_, more, isComplete) => {
  // In order: 8 >= 8; 0 against the full 10; 9 bought against 10; a stated 0 wins.
  expect(orderBom([line(70, more)], [], false).rows).toMatchObject([{ isComplete }])
})
