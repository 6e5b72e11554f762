/*
 * Checks decimal arithmetic, rounding, cutting and strict reading of numbers, mostly as tables of
 * input and expected result. Comparison is by `toBe`, so a result must match to the last digit,
 * NaN equals NaN, and -0 does not pass for 0.
 */
import { describe, expect, it, test } from 'vitest'
import {
  accAdd,
  accDiv,
  accMod,
  accMul,
  accSub,
  accSum,
  cutDecimals,
  roundToDecimals,
  toNumberOrZero,
} from './decimals'

// The results are computed in order while the table is built, before a test runs. The order
// matters for 0.1 / 0.3: the quotients before it set the shared `Quotient.DP` to 0, and the full
// result shows that each division sets it anew.
test.each([
  ['adds tenths', accAdd(0.1, 0.2), 0.3],
  ['takes tenths away', accSub(0.3, 0.1), 0.2],
  ['multiplies', accMul(0.07, 100), 7],
  ['multiplies four places', accMul(1.0004, 3.3333), 3.33463332],
  [
    'multiplies what has too many digits for whole numbers',
    accMul(123456.789, 98765.4321),
    12193263111.263527,
  ],
  ['mixes texts and numbers', accAdd(' +1.2 ', 3), 4.2],
  ['divides to the nearest number', accDiv(1, 3), 0.3333333333333333],
  ['rounds half away from zero', accMul(2.675, 1, 2), 2.68],
  ['rounds half away from zero below it', accAdd(-1.005, 0, 2), -1.01],
  ['rounds a quotient', accDiv(10, 4, 0), 3],
  ['rounds a negative quotient', accDiv(-10, 4, 0), -3],
  ['divides in full after a rounded quotient', accDiv(0.1, 0.3), 0.3333333333333333],
  ['keeps the sign of the dividend', accMod(-7, 3), -1],
  ['leaves no remainder of decimals', accMod(0.3, 0.1), 0],
  ['knows no negative zero', accMul(-1, 0), 0],
  ['ignores places that are no number', accAdd(1, 2, '2'), 3],
  ['refuses places that are not whole', accAdd(1, 2, 2.5), undefined],
  ['refuses negative places', accAdd(0.1, 2, -1), undefined],
  ['does not read an empty text', accAdd('', 1), NaN],
  ['does not read units', accAdd('12件', 1), NaN],
  ['does not read nothing', accSub(undefined, 1), NaN],
  ['divides by zero', accDiv(-2.5, 0), -Infinity],
  ['divides zero by zero', accDiv(0, '0', 2), NaN],
])('%s', (_, result, expected) => expect(result).toBe(expected))

it('sums what are numbers', () => {
  expect(accSum([0.1, '0.2', '', null, undefined, '-', 3])).toBe(3.3)
})

// -1.005 scales to exactly -100.5, which `Math.round` takes up to -100, hence -1; `accAdd` with
// two places gives -1.01 instead.
test.each([
  [1.005, 2, 1.01],
  [-1.005, 2, -1],
  [2.5, 0, 3],
  [-2.5, 0, -2],
  ['1e3', 0, 1000],
  ['12abc', 0, 0],
  [null, 2, 0],
])('%s rounded to %i places is %d', (value, places, expected) => {
  expect(roundToDecimals(value, places)).toBe(expected)
})

// Reading starts at the first character: ".5" has no digit there and gives 0, as does -5 unless a
// minus sign is allowed.
describe('cutting decimals', () => {
  test.each([
    [12.349, 2, 12.34],
    ['3.1a', 2, 3.1],
    ['12.', 2, 12],
    ['.5', 2, 0],
    [-5, 2, 0],
    [0.0000001, 4, 0],
  ])('%s to %i places gives %d', (value, places, expected) => {
    expect(cutDecimals(value, places)).toBe(expected)
  })

  it('lets negative numbers pass when asked', () => {
    expect(cutDecimals(-0.129, 2, true)).toBe(-0.12)
  })
})

it('reads numbers strictly', () => {
  expect([' 12 ', '1e3', '0x10', '1,000', true].map(toNumberOrZero)).toEqual([12, 1000, 0, 0, 0])
})
