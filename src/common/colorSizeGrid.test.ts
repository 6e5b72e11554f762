/*
 * Checks how SKU lines become the rows and columns of a colour and size grid, and how they are
 * grouped by ids. The tests share one set of lines, whose order and values bring out the edge
 * cases.
 */
import { describe, expect, it } from 'vitest'
import {
  COLOR_COLUMN,
  flattenNestedIds,
  groupSkuByColorSize,
  handleStoreTableData,
  handleTableColumns,
  handleTableData,
  TOTAL_COLUMN,
} from './colorSizeGrid'

/**
 * Size 8 comes before 7 and colour 12 before 3, so line order differs from numeric order; one
 * number is 0 and one line is disabled.
 */
const lines = [
  { id: 1, colorId: 12, colorName: '红', sizeId: 8, sizeName: 'S', number: 5 },
  { id: 2, colorId: 12, colorName: '红', sizeId: 7, sizeName: 'M', number: 0 },
  { id: 3, colorId: 3, colorName: '蓝', sizeId: 8, sizeName: 'S', number: 3, isDisable: 1 },
]

describe('rows', () => {
  it('stand for one colour each', () => {
    expect(handleTableData(lines, { emptyValue: 0 })).toEqual([
      { color: '红', 8: 5, 7: 0 },
      { color: '蓝', 8: 3 },
    ])
    expect(handleTableData(lines, { valueField: 'id', skipDisabled: true })).toEqual([
      { color: '红', 8: 1, 7: 2 },
    ])
  })

  it('stand for one colour of one warehouse each', () => {
    const stock = lines.flatMap(line => [
      { ...line, storehouseName: '主仓' },
      { ...line, storehouseName: '次品仓', number: 1 },
    ])
    // Without an emptyValue, the 0 of the main warehouse becomes an empty text.
    expect(handleStoreTableData(stock)).toEqual([
      { store: '主仓', color: '红', 8: 5, 7: '' },
      { store: '次品仓', color: '红', 8: 1, 7: 1 },
      { store: '主仓', color: '蓝', 8: 3 },
      { store: '次品仓', color: '蓝', 8: 1 },
    ])
  })
})

it('makes a column for each size, in the order of the lines', () => {
  const sizes = [
    { field: '8', key: '8', title: 'S', align: 'center' },
    { field: '7', key: '7', title: 'M', align: 'center' },
  ]
  expect(handleTableColumns(lines, { lastColumn: TOTAL_COLUMN })).toEqual([
    COLOR_COLUMN,
    ...sizes,
    TOTAL_COLUMN,
  ])
  expect(handleTableColumns(lines, { firstColumns: [] })).toEqual(sizes)
  // Without the first line, size S is left only on the disabled one, so M alone gets a column.
  expect(handleTableColumns(lines.slice(1), { firstColumns: [], skipDisabled: true })).toEqual(sizes.slice(1))
})

it('groups lines by colour and size', () => {
  const grouped = groupSkuByColorSize(lines, ['id'], true)
  expect(Object.keys(grouped)).toEqual(['12_colorId', '3_colorId'])
  expect(grouped['3_colorId']).toEqual({
    8: { id: 3, colorId: 3, colorName: '蓝', sizeId: 8, sizeName: 'S' },
  })
  // Size ids are number-like keys and come out ascending: 7 (id 2) before 8 (id 1).
  expect(flattenNestedIds(grouped, 'id')).toEqual([2, 1, 3])
  // Without the suffix the colour ids sort as numbers too, 3 before 12.
  expect(Object.keys(groupSkuByColorSize(lines, []))).toEqual(['3', '12'])
})
