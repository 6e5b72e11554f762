import Decimal from 'big.js'

/** A number, or a text that holds one. */
export type Operand = number | string | null | undefined

const DECIMAL = /^\s*[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d{1,3})?\s*$/i

function toNumber(value: unknown) {
  if (typeof value === 'number') return value
  return typeof value === 'string' && DECIMAL.test(value) ? Number(value) : NaN
}

/** Nothing for what is not a finite number. */
export function toDecimal(value: unknown) {
  if (!Number.isFinite(toNumber(value))) return undefined
  return new Decimal(String(value).trim().replace('+', ''))
}

/** The value as a number; 0 when it is none. */
export function toNumberOrZero(value: unknown) {
  return toNumber(value) || 0
}

/** The value as it reads. A number never has an exponent: 1e-7 is not 1. */
export function plainText(value: unknown) {
  return (typeof value === 'number' && toDecimal(value)?.toFixed()) || String(value ?? '')
}

type Places = 0 | 1 | 2 | 3 | 4 | 5 | 6

const MANY = 1e15

/** So many units of which `scale` make one; nothing when it is no whole number of them, or has too many digits. */
function unitsOf(value: number, scale: number) {
  const units = Math.round(value * scale)
  return Math.abs(units) < MANY && units / scale === value ? units : NaN
}
const inUnits = (units: number, scale: number) => (Math.abs(units) < MANY ? units / scale : NaN)

/**
 * Exact on decimals, rounded half away from zero when `places` are given. Whatever has no exact result, such as
 * a division by zero or an operand that is not a number, follows the rules of floating point.
 */
function arithmetic(
  inexact: (x: number, y: number) => number,
  exact: (x: Decimal, y: Decimal, places?: number) => Decimal,
  /** The same in whole numbers, many times as fast; nothing for operands with too many digits. */
  quick: (x: number, y: number) => number = () => NaN,
) {
  function calculate(a: Operand, b: Operand, places?: Places): number
  /** No value when `places` is a number but not a whole one from 0 upward. */
  function calculate(a: Operand, b: Operand, places: unknown): number | undefined
  function calculate(a: Operand, b: Operand, places?: unknown) {
    const rounding = typeof places === 'number' ? places : undefined
    if (rounding !== undefined && !(Number.isInteger(rounding) && rounding >= 0)) return undefined

    const near = inexact(toNumber(a), toNumber(b))
    // Most quantities are whole, and those need no decimals. Adding 0 turns -0 into 0.
    if (Number.isSafeInteger(a) && Number.isSafeInteger(b) && Number.isSafeInteger(near)) return near + 0
    const whole = rounding === undefined ? quick(toNumber(a), toNumber(b)) : NaN
    if (!Number.isNaN(whole)) return whole + 0

    const x = toDecimal(a)
    const y = toDecimal(b)
    if (!x || !y || !Number.isFinite(near)) return near
    const result = exact(x, y, rounding)
    return Number((rounding === undefined ? result : result.round(rounding)).toFixed())
  }
  return calculate
}

const Quotient = Decimal()

export const accAdd = arithmetic(
  (x, y) => x + y,
  (x, y) => x.plus(y),
  (x, y) => inUnits(unitsOf(x, 1e6) + unitsOf(y, 1e6), 1e6),
)
export const accSub = arithmetic(
  (x, y) => x - y,
  (x, y) => x.minus(y),
  (x, y) => inUnits(unitsOf(x, 1e6) - unitsOf(y, 1e6), 1e6),
)
export const accMul = arithmetic(
  (x, y) => x * y,
  (x, y) => x.times(y),
  (x, y) => inUnits(unitsOf(x, 1e4) * unitsOf(y, 1e4), 1e8),
)
export const accDiv = arithmetic(
  (x, y) => x / y,
  (x, y, places = 20) => {
    Quotient.DP = places
    return new Quotient(x).div(y)
  },
)
/** The remainder has the sign of the dividend. */
export const accMod = arithmetic(
  (x, y) => x % y,
  (x, y) => x.mod(y),
)

/** What is not a number counts as 0. */
export function accSum(values: Iterable<unknown>) {
  let sum = 0
  for (const value of values) sum = accAdd(sum, toNumberOrZero(value))
  return sum
}

/** Ties go up: 2.5 becomes 3, -2.5 becomes -2. */
export function roundToDecimals(value: unknown, places = 0) {
  const scale = 10 ** places
  return accDiv(Math.round(accMul(toNumberOrZero(value), scale)), scale)
}

/** The number at the start of the value, cut and not rounded; 0 when there is none. */
export function cutDecimals(value: unknown, places: number, allowNegative = false) {
  const start = new RegExp(`^${allowNegative ? '-?' : ''}\\d+(\\.\\d{0,${places}})?`)
  return Number(start.exec(plainText(value))?.[0]) || 0
}

export function cutTwoDecimal(value: unknown) {
  return cutDecimals(value, 2)
}
