/*
 * Runs the needs of production orders through the steps that turn them into rows, quantities and
 * visible lines, on plain objects and without a mounted screen. Rows come from neededRows or
 * needsBySupplier, are given their warehouse stock by hand, and are then counted by a rule. Most
 * figures expected below follow from the defaults of the need fixture, so changing one of those
 * shifts them.
 */
import { expect, it } from 'vitest'
import { newPurchase } from '../order/purchase'
import type { MaterialNeed } from '../purchases.api'
import { applyRule, ruleQuantity, shareStock } from './countRules'
import { needsBySupplier, neededRows, refreshNeeds } from './needs'
import { shownPurchases } from './shownPurchases'

const need = (fields: Partial<MaterialNeed> = {}): MaterialNeed => ({
  produceOrdersSn: 'SC1',
  supplierId: 18,
  supplierName: '恒达辅料',
  id: 19,
  materialId: 19,
  materialSkuId: 1901,
  materialName: '拉链',
  materialSn: 'M0019',
  materialTypeName: '辅料',
  convertRate: 2,
  purchasePrice: 6,
  number: 100,
  lackPickNumber: 60,
  storedNumber: 40,
  ...fields,
})

/**
 * The stock has to be on the rows before the rule runs, because rules 2 and 5 read it from there.
 * The result is in base units.
 */
const bought = (countRule: number, needs: MaterialNeed[], inWarehouse = 30) => {
  const rows = neededRows(needs, false)
  for (const row of rows) row.storehouseAvailableNumber = inWarehouse
  applyRule(rows, countRule, 2)
  return rows.map(row => row.waitIssueStoreIn)
}

it('buys what a rule leaves of the need', () => {
  // Rule 2 takes the 30 of the receiving warehouse off the need, 100 - 30 = 70; rule 6 takes all
  // stock off the shortage, 60 - 40 = 20.
  expect([1, 2, 3, 4, 5, 6].map(rule => bought(rule, [need()])[0])).toEqual([100, 70, 60, 60, 30, 20])
  expect(bought(2, [need()], 120)).toEqual([0])
  // What a cutting lacks says nothing of cloth.
  expect([2, 4].map(rule => bought(rule, [need({ materialTypeName: '面料' })])[0])).toEqual([70, 0])
  // Two orders need the same: their needs add up, and the stock is there once.
  const both = [need(), need({ produceOrdersSn: 'SC2' })]
  // Rule 3 gives 200 - 40 = 160, not 120, since the merged need keeps the stock of the first one.
  expect([1, 3, 4, 6].map(rule => bought(rule, both)[0])).toEqual([200, 160, 120, 80])
  // What was picked for an order that is not cut yet is not there for the other.
  expect(bought(4, [need(), need({ produceOrdersSn: 'SC2', lackPickNumber: -300 })])).toEqual([60])
  // With 80 percent usable, 100 / 0.8 = 125 is needed.
  expect(neededRows([need({ emptyGapRate: 80 })], true)[0]?.number).toBe(125)
})

it('takes the stock once where two suppliers are asked for the same', () => {
  const needs = [need(), need({ produceOrdersSn: 'SC2', supplierId: 19 })]
  const purchases = needsBySupplier(needs, false)
  const rows = purchases.flatMap(purchase => purchase.rows)
  for (const row of rows) row.storehouseAvailableNumber = 130
  const bought = (countRule: number) => {
    // Each call writes takenNumber anew, so the rules can be tried in turn on the same rows. Under
    // rule 2 the first row uses 100 of the 130, which leaves 30 for the second: 100 - 30 = 70.
    shareStock(
      purchases.map(purchase => newPurchase({ rows: purchase.rows })),
      countRule,
    )
    return rows.map(row => ruleQuantity(row, countRule))
  }
  expect([1, 2, 3, 6].map(bought)).toEqual([
    [100, 100],
    [0, 70],
    [60, 100],
    [20, 60],
  ])
  // What is missing from stock is bought once, though the first order lacks nothing.
  for (const row of rows) row.storehouseAvailableNumber = -3200
  // The first row now wants 0 but still buys the missing 3200. Its taken number is 0 rather than
  // undefined, which keeps the second row from buying them again.
  if (rows[0]?.need) rows[0].need.lackPickNumber = 0
  expect(bought(5)).toEqual([3200, 60])
  // Without the supplier's id both rows would get the sum of 200.
  for (const { supplier, rows: own } of purchases) refreshNeeds(own, needs, false, supplier?.id)
  expect(rows.map(row => row.number)).toEqual([100, 100])
})

it('makes a purchase for each supplier', () => {
  const needs = [need(), need({ supplierId: 0, materialSkuId: 1902 }), need({ produceOrdersSn: 'SC2' })]
  expect(needsBySupplier(needs, false)).toMatchObject([
    { supplier: { name: '恒达辅料' }, produceSns: ['SC1', 'SC2'], rows: [{ number: 200 }] },
    { supplier: undefined, produceSns: ['SC1'] },
  ])
})

it('hides what need not be bought, but nothing that was typed', () => {
  // The unwanted row sits in both purchases, so the number typed into it below brings it back in
  // each.
  const [wanted, unwanted] = [need(), need({ materialSkuId: 1902, number: 0 })].map(one =>
    neededRows([one], false),
  )
  const purchases = [
    newPurchase({ rows: unwanted }),
    newPurchase({ rows: [...(wanted ?? []), ...(unwanted ?? [])] }),
  ]
  const view = { isGroup: true, countRule: 1, withZero: false, typeIds: [] }
  const seen = (changes = {}) =>
    shownPurchases(purchases, { ...view, ...changes }).map(({ rows }) => rows.length)
  expect(seen()).toEqual([1])
  expect(seen({ withZero: true })).toEqual([1, 2])
  // Types are applied after unneeded purchases are dropped, so this one stays with no rows.
  expect(seen({ typeIds: [7] })).toEqual([0])
  // Of a group that needs nothing, the first purchase stays whole.
  expect(shownPurchases(purchases.slice(0, 1), view)[0]?.rows).toHaveLength(1)
  expect(shownPurchases(purchases.slice(0, 1), { ...view, isGroup: false })[0]?.rows).toEqual([])
  const [typed] = unwanted ?? []
  if (typed) typed.purchaseNumber = 5
  expect(seen()).toEqual([1, 2])
  // Nor does the rest of it go as soon as one line is typed.
  const idle = neededRows([need({ materialSkuId: 1902 }), need({ materialSkuId: 1903 })], false)
  // 500 in stock covers the need of 100, so rule 2 wants neither line.
  for (const row of idle) row.storehouseAvailableNumber = 500
  if (idle[0]) idle[0].purchaseNumber = 5
  expect(shownPurchases([newPurchase({ rows: idle })], { ...view, countRule: 2 })[0]?.rows).toHaveLength(2)
})

it('tells a draft what its orders need by now, and leaves its quantities', () => {
  const rows = neededRows([need({ number: 10 })], false)
  applyRule(rows, 1, 2)
  // The needs add up to 80 + 20 = 100, while the 10 that was bought stays.
  refreshNeeds(rows, [need({ number: 80 }), need({ number: 20 })], false)
  expect(rows[0]).toMatchObject({ number: 100, waitIssueStoreIn: 10, need: { storedNumber: 40 } })
})
