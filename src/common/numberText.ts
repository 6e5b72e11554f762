import { CURRENCYSYMBOL } from './constants'
import { cutDecimals, plainText, toDecimal, type Operand } from './decimals'
import { isFiniteNumber } from './values'

/** The digits of an amount, however it is written: ￥1,234.50 is 1234.50. */
function digitsOf(value: Operand) {
  return plainText(value).replace(CURRENCYSYMBOL, '').replaceAll(',', '').trim()
}

/** Money with thousands separators: ￥1,234.50. */
export function numberToCurrency(value: Operand, noSymbol = false, places = 2) {
  const symbol = noSymbol ? '' : CURRENCYSYMBOL
  const text = digitsOf(value)
  const amount = toDecimal(text)
  if (!value || !amount) return `${symbol}0.00`

  // Decimals stay as they were written, but there are at least two and no more than allowed.
  const written = text.split('.')[1]?.length ?? 0
  const shown = written === 0 ? places : written === 1 ? 2 : Math.min(written, places)
  const [whole = '', fraction] = amount.toFixed(shown).split('.')
  const plus = text.startsWith('+') && amount.gte(1) ? '+' : ''
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',')
  return symbol + plus + (fraction ? `${grouped}.${fraction}` : grouped)
}

/** Money as it is typed: decimals are cut, a point at the end stays, and a negative amount empties the field. */
export function formatterAmount(value: Operand, places = 2) {
  const text = digitsOf(value)
  const amount = toDecimal(text)
  if (text === '' || amount?.lt(0)) return ''
  if (!amount) return `${CURRENCYSYMBOL}0`
  const fraction = text.split('.')[1]
  const whole = amount.round(0, 0).toFixed()
  return CURRENCYSYMBOL + (fraction === undefined ? whole : `${whole}.${fraction.slice(0, places)}`)
}

type NoText = '' | null | undefined

/** Puts the currency sign before a price or, with `add` off, reads the price behind it. An empty value stays. */
export function handleCurrencySymbol(value: Operand, add?: true): string | NoText
export function handleCurrencySymbol(value: Operand, add: false): number | NoText
export function handleCurrencySymbol(value: Operand, add = true) {
  const text = plainText(value)
  if (text === '') return value
  if (add) return text.includes(CURRENCYSYMBOL) ? text : CURRENCYSYMBOL + text
  return Number.parseFloat(digitsOf(value)) || 0
}

const UNITS = [
  { size: 10_000_000, name: '千万' },
  { size: 10_000, name: '万' },
]

/** A large amount in short: 1.23万. */
export function formatNumber(value: Operand) {
  const amount = toDecimal(value)
  if (!amount) return '0'
  const size = amount.abs()
  const unit = UNITS.find(unit => size.gte(unit.size))
  const text = unit ? size.div(unit.size).toFixed(2) + unit.name : size.toFixed()
  return amount.lt(0) ? `-${text}` : text
}

export interface PriceRange {
  priceRange: string
  /** The distinct prices, ascending. */
  priceList: number[]
  minPrice: number
  maxPrice: number
}

export function getListPriceRange(prices: readonly unknown[]): PriceRange {
  const priceList = [...new Set(prices.filter(isFiniteNumber))]
  priceList.sort((a, b) => a - b)
  const minPrice = priceList[0] ?? 0
  const maxPrice = priceList.at(-1) ?? 0
  const shown = priceList.length > 1 ? [minPrice, maxPrice] : priceList
  return {
    priceRange: shown.map(price => CURRENCYSYMBOL + plainText(price)).join(' ~ '),
    priceList,
    minPrice,
    maxPrice,
  }
}

export interface Priced {
  price?: number | string | null
  /** Set when each SKU has a price of its own. */
  enableSkuPrice?: number | boolean | null
  minSkuPrice?: number | null
  maxSkuPrice?: number | null
}

/** The price line of a style or material card. */
export function goodsPriceText(goods: Priced | null | undefined, places = 2) {
  const text = (price: Operand) => CURRENCYSYMBOL + plainText(cutDecimals(price, places))
  if (!goods?.enableSkuPrice) return text(goods?.price)
  const { minSkuPrice, maxSkuPrice } = goods
  return (minSkuPrice ?? 0) === (maxSkuPrice ?? 0)
    ? text(minSkuPrice)
    : `${text(minSkuPrice)} ~ ${text(maxSkuPrice)}`
}
