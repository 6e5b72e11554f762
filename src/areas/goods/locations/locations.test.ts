/*
 * Checks how stored locations become table rows and how they change when a SKU, a location or a
 * warehouse leaves. The data runs from the form with bare SKU ids through locationsOfSkus or
 * locationsOfStyle to the rows. Removals work on the stored list, never on the rows, so what the
 * table hides is kept.
 */
import { expect, it } from 'vitest'
import type { StoredLocations } from '../goodsLists.api'
import { rowsOfSkus, rowsOfStyle, withoutLocation, withoutSku } from './locationRows'
import {
  fromPicked,
  groupByStorehouse,
  locationsOfSkus,
  locationsOfStyle,
  placedLocations,
} from './storedLocations'

const skus = [
  { id: 1, colorId: 201, colorName: '黑色', sizeId: 4, sizeName: 'M' },
  { id: 2, colorId: 103, colorName: '米白', sizeId: 4, sizeName: 'M' },
]
const location = (id: number, ...skuIds: number[]) => ({
  storageLocationId: id,
  storageLocationName: `C-${id}`,
  storeLocationSkus: skuIds.map(skuId => ({ skuId })),
})
/**
 * Warehouse 2 holds SKU 1 in two locations, which must merge into one row.
 */
const stored: StoredLocations[] = [
  { storehouseId: 2, storehouseName: '成品仓', storeLocations: [location(1, 1, 2), location(2, 1)] },
  // The SKU 9 has left the style.
  { storehouseId: 6, storehouseName: '电商发货仓', storeLocations: [location(3, 1, 9)] },
]
/**
 * The second colour is out of use, so SKU 2 in location 1 gives no row.
 */
const colors = [
  { id: 201, name: '黑色', able: true },
  { id: 103, name: '米白', able: false },
]
const sizes = [{ id: 4, name: 'M', able: true }]
/**
 * SKU 9 finds no match among the SKUs and keeps its bare id; without a colour it counts as not in
 * use.
 */
const bySku = locationsOfSkus(stored, skus)
const shown = (list: StoredLocations[]) =>
  rowsOfSkus(list, colors, sizes).map(row => [
    row.storehouseName,
    row.skuName,
    ...row.storeLocationsList.map(({ name }) => name),
  ])

it('shows one row for each warehouse and SKU in use', () => {
  expect(shown(bySku)).toEqual([
    ['成品仓', '黑色-M', 'C-1', 'C-2'],
    ['电商发货仓', '黑色-M', 'C-3'],
  ])
})

it('takes a SKU out of a location, and keeps the location and all that does not show', () => {
  const [, row] = rowsOfSkus(bySku, colors, sizes)
  // The row is matched by colour and size, not by SKU id. SKU 9 has neither, so it differs from
  // the row and stays in location 3.
  const left = row ? withoutSku(bySku, row, 3) : []
  expect(shown(left)).toEqual([['成品仓', '黑色-M', 'C-1', 'C-2']])
  expect(left[1]?.storeLocations[0]?.storeLocationSkus).toEqual([{ skuId: 9 }])
})

it('takes a location off the style, with the warehouse when it was the last one', () => {
  const list = locationsOfStyle(stored)
  const [first, second] = rowsOfStyle(list)
  // Location 3 was the only one of warehouse 6, which goes with it; warehouse 2 loses location 1
  // and keeps location 2.
  const left = first && second ? withoutLocation(withoutLocation(list, second, 3), first, 1) : []
  expect(rowsOfStyle(left).map(({ storeLocationsList }) => storeLocationsList)).toEqual([
    [{ id: 2, name: 'C-2' }],
  ])
})

it('groups picked locations by warehouse; those from before keep what lies in them', () => {
  const picked = [
    { id: 9, name: 'A-9', storehouseId: 1, storehouseName: '面辅料仓' },
    { id: 3, name: 'C-3', storehouseId: 6, storehouseName: '电商发货仓' },
    { id: 8, name: 'A-8', storehouseId: 1, storehouseName: '面辅料仓' },
  ]
  // Location 3 is found by its id and keeps its SKUs; 9 and 8 are new and come without any.
  const grouped = groupByStorehouse(fromPicked(picked, placedLocations(bySku)))
  expect(
    grouped.map(({ storehouseName, storeLocations }) => [storehouseName, storeLocations.length]),
  ).toEqual([
    ['面辅料仓', 2],
    ['电商发货仓', 1],
  ])
  // A location without SKUs counts as an empty list, so warehouse 1 has two locations but no row.
  expect(shown(grouped)).toEqual([['电商发货仓', '黑色-M', 'C-3']])
})
