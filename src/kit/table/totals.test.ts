/*
 * Checks the sums of rows and columns over plain row objects, including texts, gaps, decimals and
 * further figures per size. One rule serves as the base, and a case changes it through `more`.
 * Every case also proves that the rows passed in are left as they were.
 */
import { expect, it } from 'vitest'
import { tableDataCalcFn } from './totals'

const rule = { firstColumnField: 'color', rowTotalField: 'total', totalRowName: '小计' }

// `totals` holds each row's own sum, `last` what the total row must contain. An empty text counts
// as 0, while 请输入 becomes NaN and spreads to its row, its column and the grand total, but not to
// column 2.
it.each([
  {
    what: 'rows and columns',
    rows: [
      { color: '红', 1: 1, 2: 2 },
      { color: '蓝', 1: 3, 2: 4 },
    ],
    totals: [3, 7],
    last: { color: '小计', 1: 4, 2: 6, total: 10 },
  },
  {
    what: 'numeric texts, empty and missing cells, decimals',
    rows: [
      { color: '红', 1: '0.1', 2: 0.2 },
      { color: '蓝', 1: '' },
    ],
    totals: [0.3, 0],
    last: { color: '小计', 1: 0.1, 2: 0.2, total: 0.3 },
  },
  {
    what: 'a text that is no number spoils only its own sums',
    rows: [
      { color: '红', 1: '请输入', 2: 2 },
      { color: '蓝', 1: 3, 2: 4 },
    ],
    totals: [NaN, 7],
    last: { color: '小计', 1: NaN, 2: 6, total: NaN },
  },
  {
    what: 'further figures of a size, apart from its quantity',
    more: { restFieldTotal: ['cut', 'stored'] },
    rows: [{ color: '红', 1: 1, '1cut': 5, 2: 2, '2cut': 6, '2stored': 7 }],
    totals: [3],
    last: {
      color: '小计',
      1: 1,
      2: 2,
      total: 3,
      '1cut': 5,
      '2cut': 6,
      totalcut: 11,
      '2stored': 7,
      totalstored: 7,
    },
  },
  {
    what: 'only columns where rows hold more than figures',
    more: { columnsOnly: true },
    rows: [{ color: '红', 1: 1, colorId: 900 }],
    totals: [1],
    last: { color: '小计', 1: 1, total: 1 },
  },
  {
    what: 'columns alone',
    more: { rowTotalField: '' },
    rows: [{ color: '红', 1: 1 }],
    totals: [undefined],
    last: { color: '小计', 1: 1 },
  },
])('sums up $what', ({ rows, more, totals, last }) => {
  // A deep copy, since comparing `rows` with itself would not reveal a change.
  const before = structuredClone(rows)
  const sums = tableDataCalcFn<object>(rows, ['color', '1', '2', 'total'], { ...rule, ...more })
  expect(sums.rows.map(row => Reflect.get(row, 'total'))).toEqual(totals)
  // Further fields are allowed here: a listed column that no row fills, such as 2 beside a lone 1,
  // still gets a sum of 0.
  expect(sums.totalRow).toMatchObject(last)
  expect(rows).toEqual(before)
})
