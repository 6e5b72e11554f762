/*
 * Checks the stock table both per warehouse and merged, with one colour and size held in two
 * warehouses. The column sums must be the same in both views.
 */
import { expect, it } from 'vitest'
import type { MaterialStoreGroup } from '../../records/materialStock.api'
import { stockTable } from './stockTable'

/**
 * The size serves as its own value id, which decides the column; the SKU ids play no part and are
 * all 1.
 */
const stored = (colorName: string, propertyValue: string, number: number) => ({
  storehouseId: 1,
  materialSkuId: 1,
  number,
  availableNumber: 0,
  materialSkuDTO: {
    id: 1,
    materialId: 1,
    colorId: 1,
    colorName,
    state: 1,
    materialSkuRelationPropertyDTOList: [
      { propertyNameId: 1, propertyValueId: Number(propertyValue), propertyValue },
    ],
  },
})
const groups: MaterialStoreGroup[] = [
  { storehouseName: '面辅料仓', materialStoredDTOList: [stored('黑色', '20', 1.1), stored('本白', '60', 5)] },
  { storehouseName: '成品仓', materialStoredDTOList: [stored('黑色', '20', 2.2)] },
]

it.each([
  [false, ['面辅料仓 黑色 1.1', '面辅料仓 本白 5', '成品仓 黑色 2.2']],
  [true, [' 黑色 3.3', ' 本白 5']],
])('sums what the warehouses hold, all together %s', (isMerged, expected) => {
  // Plain addition of 1.1 and 2.2 would give 3.3000000000000004, which the exact comparison below
  // would refuse.
  const { rows, specs, sums } = stockTable(groups, 'number', isMerged)
  expect(rows.map(row => `${row.storehouseName} ${row.colorName} ${row.colorTotal}`)).toEqual(expected)
  expect(specs.map(({ field, title }) => [title, sums[field]])).toEqual([
    ['20', 3.3],
    ['60', 5],
  ])
})
