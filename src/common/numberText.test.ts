/*
 * Checks how amounts are turned into display text and read back. Most cases are tables of input
 * and expected text, and they pin down the edges: signs, rounding against cutting, and empty or
 * unreadable input.
 */
import { describe, expect, it, test } from 'vitest'
import {
  formatNumber,
  formatterAmount,
  getListPriceRange,
  goodsPriceText,
  handleCurrencySymbol,
  numberToCurrency,
} from './numberText'

// Decimals that were written count: 1.5 with 4 places gets two, while 5 has none written and gets
// all four. Unlike the field below, this rounds, so 0.995 reads 1.00.
test.each([
  [1234.5, 2, '￥1,234.50'],
  [1000000, 2, '￥1,000,000.00'],
  [-123456.7, 2, '￥-123,456.70'],
  [-0.5, 2, '￥-0.50'],
  [-0.999, 2, '￥-1.00'],
  [0.995, 2, '￥1.00'],
  [999.999, 2, '￥1,000.00'],
  [1.5, 4, '￥1.50'],
  [5, 4, '￥5.0000'],
  ['12.30', 4, '￥12.30'],
  ['+12.5', 2, '￥+12.50'],
  ['￥1,234.5', 2, '￥1,234.50'],
  [0, 4, '￥0.00'],
  ['', 2, '￥0.00'],
  [undefined, 2, '￥0.00'],
  [0.0000001, 2, '￥0.00'],
  ['abc', 2, '￥0.00'],
])('%s with %i places reads %s', (value, places, text) => {
  expect(numberToCurrency(value, false, places)).toBe(text)
})

// Typing must survive: 12. keeps its point so that decimals can follow, and 12.345 is cut, not
// rounded.
test.each([
  [12.345, '￥12.34'],
  [12.5, '￥12.5'],
  ['￥8', '￥8'],
  ['￥1,234.50', '￥1234.50'],
  ['12.', '￥12.'],
  ['.5', '￥0.5'],
  ['007', '￥7'],
  [-0.01, ''],
  ['', ''],
  [undefined, ''],
  ['1.2.3', '￥0'],
])('a field that holds %s shows %s', (value, text) => {
  expect(formatterAmount(value)).toBe(text)
})

describe('the currency sign', () => {
  test.each([
    [12.5, '￥12.5'],
    ['￥12.5', '￥12.5'],
    ['', ''],
  ])('put before %s gives %s', (value, text) => {
    expect(handleCurrencySymbol(value)).toBe(text)
  })

  test.each([
    ['￥12.5', 12.5],
    ['￥1,234.50', 1234.5],
    ['12abc', 12],
    ['￥', 0],
    ['', ''],
  ])('taken from %s gives %s', (text, value) => {
    expect(handleCurrencySymbol(text, false)).toBe(value)
  })
})

// The unit is chosen before rounding: 99995 / 10000 is 9.9995, shown as 10.00万.
test.each([
  [9999, '9999'],
  [-9999, '-9999'],
  [10000, '1.00万'],
  [12345, '1.23万'],
  [99995, '10.00万'],
  [-15000, '-1.50万'],
  [1500000000, '150.00千万'],
  [undefined, '0'],
])('%s in short is %s', (value, text) => {
  expect(formatNumber(value)).toBe(text)
})

it('gives the range of the prices that are numbers', () => {
  // The text '4' is no number and drops out, and the second 30 counts once.
  expect(getListPriceRange([30, '4', 12.5, 30])).toEqual({
    priceRange: '￥12.5 ~ ￥30',
    priceList: [12.5, 30],
    minPrice: 12.5,
    maxPrice: 30,
  })
  expect(getListPriceRange([3]).priceRange).toBe('￥3')
  expect(getListPriceRange([])).toEqual({ priceRange: '', priceList: [], minPrice: 0, maxPrice: 0 })
})

// A missing SKU price counts as 0, so a maximum of 5.5 alone still gives a range.
test.each([
  [undefined, '￥0'],
  [{ price: 0 }, '￥0'],
  [{ price: -3 }, '￥0'],
  [{ price: 12.349, minSkuPrice: 1, maxSkuPrice: 2 }, '￥12.34'],
  [{ enableSkuPrice: 1, price: 9, minSkuPrice: 5, maxSkuPrice: 5 }, '￥5'],
  [{ enableSkuPrice: 1, price: 9, maxSkuPrice: 5.5 }, '￥0 ~ ￥5.5'],
])('the price line of %o is %s', (goods, text) => {
  expect(goodsPriceText(goods)).toBe(text)
})
