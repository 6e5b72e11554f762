import { cutDecimals, roundToDecimals, type Operand } from '@/common/decimals'
import { limitDecimals } from '@/common/inputFilters'
import { formatterAmount, goodsPriceText, numberToCurrency, type Priced } from '@/common/numberText'
import { useDefaultConfigStore } from './defaultConfig'

/** The given decimal places, else those that the company keeps for materials. */
function placesOr(places?: number) {
  return places || useDefaultConfigStore().materialDecimal
}

export function roundDecimal(value: unknown, places?: number) {
  return roundToDecimals(value, placesOr(places))
}

/** The value cut to its decimals, not rounded; without `allowNegative` a negative one is 0. */
export function truncateDecimal(value: unknown, places?: number, allowNegative = false) {
  return cutDecimals(value, placesOr(places), allowNegative)
}

/** What may stay of a number while it is typed. */
export function limitDecimalInput(value: unknown, places?: number) {
  return limitDecimals(value, placesOr(places))
}

export function numberToCurrencyDecimal(value: Operand, noSymbol = false) {
  return numberToCurrency(value, noSymbol, placesOr())
}

export function formatterAmountDecimal(value: Operand) {
  return formatterAmount(value, placesOr())
}

export function getPriceRange(goods: Priced | null | undefined) {
  return goodsPriceText(goods, placesOr())
}
