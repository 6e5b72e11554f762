import { expect, it } from 'vitest'
import { getCalendarDayDiff } from '@/common/dates'
import { accountFlow, figures, goodsStock, materialStock, wages } from './books/books'
import { foundCompany, inCompany } from './company'
import { skusOf, styles } from './goods/styles'
import './index'
import { materials, materialSkusOf } from './material/materials'
import { suppliers } from './partner/suppliers'
import { debtOf } from './partner/debts'
import { storehouses } from './warehouses/storehouses'

/** What a warehouse holds of these SKUs: one figure, where all have the same. */
const each = (book: typeof goodsStock, skus: { id: number }[], storehouseId: number) => [
  ...new Set(skus.map(({ id: skuId }) => book.sum('number', { skuId, storehouseId }))),
]

it('leaves the figures that the documents of the factory add up to', () => {
  // Three orders are told to their end: the style, its SKUs and pieces, the fabric in metres.
  const orders = [
    [24, 8],
    [10, 13],
    [17, 2],
  ] as const
  expect(
    orders.map(([styleId, fabricId]) => {
      const skus = skusOf(styleId)
      return {
        goodsSn: styles.get(styleId).goodsSn,
        skus: [skus[0]?.id, skus.at(-1)?.id],
        pieces: each(goodsStock, skus, 2),
        fabric: each(materialStock, materialSkusOf(fabricId), 1),
      }
    }),
  ).toEqual([
    { goodsSn: 'YTLCXLQ024', skus: [755, 762], pieces: [3], fabric: [52] },
    { goodsSn: 'JCXNK010', skus: [585, 608], pieces: [5], fabric: [48] },
    { goodsSn: 'JCQDCT017', skus: [685, 696], pieces: [5], fabric: [48] },
  ])

  expect(each(materialStock, [1, 3, 18].flatMap(materialSkusOf), 1)).toEqual([1_000])
  expect(each(materialStock, [19, 48].flatMap(materialSkusOf), 1)).toEqual([20_000])
  expect(each(goodsStock, skusOf(10), 24)).toEqual([30])
  // What the factory has earned, less what it got.
  expect(debtOf(2)).toBe(4_600)
  // 500,000 less what the suppliers of these orders got, and what their client has paid.
  expect(accountFlow.sum('amount', { accountId: 2 })).toBe(495_571.2)
  expect([19, 20, 17].map(debtOf)).toEqual([500, 11_600, 6_400])
  const earned = (produceOrdersSn: string) =>
    [3, 11, 12, 14, 15, 16, 22, 23].map(businessUid => wages.sum('amount', { produceOrdersSn, businessUid }))
  expect([earned('SC260303'), earned('SC260310')]).toEqual([
    [384, 120, 120, 400, 400, 400, 283.2, 141.6],
    [384, 300, 300, 600, 600, 0, 216, 108],
  ])
  // Of an order that a factory sews, the cut alone is ours, and nobody is paid for it by the piece.
  const ordersSn = 'SC260305'
  expect(figures.sum('number', { ordersSn, field: 'cutBedNumber' })).toBe(960)
  expect(wages.rows({ produceOrdersSn: ordersSn })).toEqual([])
  expect(storehouses.get(9)).toMatchObject({ name: '恒发制衣厂加工厂仓库', supplierId: 2 })
})

it('is told by whoever was there, on that day and under the number that others know', () => {
  const [counted] = materialStock.rows({ sn: 'WLPD260301' })
  expect(counted).toMatchObject({ handlerId: 2, storehouseId: 1, businessItemName: '物料盘点' })
  expect(getCalendarDayDiff(Date.now(), counted?.businessTime ?? 0)).toBe(90)
})

it('belongs to one company; others begin empty', () => {
  inCompany(foundCompany(), () => {
    for (const records of [goodsStock, materials, materialStock, styles, suppliers])
      expect(records.all()).toEqual([])
  })
})
