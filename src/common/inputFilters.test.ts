/*
 * Checks what input fields keep of typed or pasted text, and which phone numbers and passwords
 * pass. The filters run while someone is typing, so unfinished texts such as "-" and "12." have to
 * survive.
 */
import { expect, it, test } from 'vitest'
import {
  cellphoneValidate,
  formatPriceInput,
  limitDecimals,
  onlyPositiveInteger,
  padLeft,
  phoneDigits,
  removeChinese,
  symbolFormatter,
  validateStrongPassword,
} from './inputFilters'

// 1e-7 is first written out as 0.0000001 and then cut to 0.00, whereas the typed text "1e5" is
// read only up to the letter.
test.each([
  ['0.5', '0.5'],
  ['05', '5'],
  ['12.3456', '12.34'],
  ['a1.234', '1.23'],
  [-7.129, '-7.12'],
  ['.5', '0.5'],
  ['-', '-'],
  ['.', '.'],
  ['12.', '12.'],
  [NaN, ''],
  [1e-7, '0.00'],
  ['1e5', '1'],
  ['１２．５', '12.5'],
  ['1000000000', '999999999'],
  ['-1000000000', '-999999999'],
])('a number field keeps of %s: %s', (typed, kept) => {
  expect(limitDecimals(typed, 2)).toBe(kept)
})

test.each([
  ['-3.456', '3.45'],
  ['012', '12'],
  ['0', '0'],
  ['', ''],
  ['1000000000', '999999999'],
])('a price field keeps of %s: %s', (typed, kept) => {
  expect(formatPriceInput(typed)).toBe(kept)
})

it('keeps a price below its own limit', () => {
  expect(formatPriceInput('100.01', 2, { max: 100 })).toBe('100')
})

// All but digits is dropped before reading, so the point in 1.5 vanishes and 15 remains.
test.each([
  ['12a3', 123],
  [-5, 5],
  ['1.5', 15],
  ['12e3', 123],
  ['', 0],
  ['12345678901', 999999999],
])('a whole number read from %s is %i', (typed, number) => {
  expect(onlyPositiveInteger(typed)).toBe(number)
})

it('cleans codes', () => {
  expect(removeChinese('春A-01款')).toBe('A-01')
  expect(symbolFormatter('春 A_-01')).toBe('A-01')
  expect([padLeft(12, 4), padLeft('12345', 4)]).toEqual(['0012', '2345'])
})

// The leading 86 goes only when eleven digits starting with 1 follow; the last number is too short
// for that and stays whole.
test.each([
  ['+86 139-0000-1111', '13900001111'],
  ['１３９００００１１１１', '13900001111'],
  ['8613900001', '8613900001'],
])('a pasted phone number %s is %s', (pasted, phone) => {
  expect(phoneDigits(pasted)).toBe(phone)
})

test.each([
  ['13900001111', '', true],
  ['12900001111', undefined, false],
  ['139000011112', '', false],
  ['0987654321', '00886', true],
  ['1234567', '00886', false],
])('phone %s with the prefix "%s": %s', (phone, prefix, valid) => {
  expect(cellphoneValidate(phone, prefix)).toBe(valid)
})

// The failing ones lack a special character, hold a blank, have seven characters, or lack a
// capital.
test.each([
  ['Abcdef1_', true],
  ['Abcdefg1', false],
  ['Abc 12_x', false],
  ['Abc12_x', false],
  ['abcdef1_', false],
])('password %s: %s', (password, valid) => {
  expect(validateStrongPassword(password)).toBe(valid)
})
