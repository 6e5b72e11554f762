/*
 * Sets the company's decimals to 3 and checks that the helpers fall back on them when no places
 * are given.
 */
import { expect, it } from 'vitest'
import {
  formatterAmountDecimal,
  getPriceRange,
  limitDecimalInput,
  numberToCurrencyDecimal,
  roundDecimal,
  truncateDecimal,
} from './materialNumbers'
import { useUserStore } from './user'

it('counts materials in the decimals of the company', () => {
  useUserStore().sysConfigList = [{ configKey: 'materialDecimal', configValue: '3' }]

  expect(truncateDecimal(1.23456)).toBe(1.234)
  expect(truncateDecimal(1.23456, 2)).toBe(1.23)
  // 0 is falsy and therefore counts as not given: the value is rounded to 3 places, up to 1.235
  // where cutting gives 1.234.
  expect(roundDecimal(1.23456, 0)).toBe(1.235)
  expect(limitDecimalInput('1.23456')).toBe('1.234')
  expect(numberToCurrencyDecimal(1234)).toBe('￥1,234.000')
  expect(formatterAmountDecimal(1.23456)).toBe('￥1.234')
  expect(getPriceRange({ price: 1.23456 })).toBe('￥1.234')
})
