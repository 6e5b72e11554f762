import { accDiv, accMul, roundToDecimals } from '@/common/decimals'
import { FABRIC_TYPE, gramsOfOunces, metersPerKilo, netWeight, rateOf } from '@/common/fabric'
import type { Amount, MaterialDraft, Prices } from './materialDraft'

const METRES_IN_YARD = 0.9144

/** The fields from which others follow. */
export const PRICED_FIELDS = [
  'purchaseUnit',
  'unit',
  'purchasePrice',
  'price',
  'fabricPrice',
  'meterPrice',
  'conversionRate',
  'emptyGapRate',
  'fabricWidth',
  'gramWeight',
  'qunce',
  'meterOutput',
  'rollWeight',
  'paperBucket',
  'weight',
  'emptyGap',
] as const

export type PricedField = (typeof PRICED_FIELDS)[number]

export const isPricedField = (field: unknown): field is PricedField =>
  PRICED_FIELDS.includes(field as PricedField)

/** Of what the net price of a knit fabric is made. */
const KNIT_SOURCES: PricedField[] = [
  'purchaseUnit',
  'purchasePrice',
  'rollWeight',
  'emptyGap',
  'paperBucket',
  'weight',
]

/** Knit or woven, if it is a fabric. */
export const fabricTypeOf = ({ enableFabricType, fabricType }: MaterialDraft) =>
  enableFabricType ? fabricType : 0

/** The part of the stated length that is really there, in metres for a metre or a yard; nothing for other units. */
export function trueLength(material: MaterialDraft) {
  const { purchaseUnit, unit, emptyGapRate } = material
  const metres = { 米: 1, 码: METRES_IN_YARD }[purchaseUnit?.name ?? '']
  if (fabricTypeOf(material) !== FABRIC_TYPE.WOVEN || unit?.name !== '米' || !metres) return undefined
  return accMul(accDiv(emptyGapRate || 0, 100), metres)
}

const isBoughtByKilo = ({ purchaseUnit, unit }: MaterialDraft) =>
  purchaseUnit?.name === 'kg' && unit?.name === '米'

/** Prices are rounded as the company keeps them; those of net fabric and all rates have four decimals. */
interface Rules {
  material: MaterialDraft
  places: number
}

function priceKnit(prices: Prices, field: PricedField, { material, places }: Rules) {
  const { rollWeight, weight, paperBucket, emptyGap, meterOutput } = material
  const rate = rateOf(material.conversionRate)
  const { purchasePrice } = prices
  if (KNIT_SOURCES.includes(field) && purchasePrice && rollWeight && weight) {
    prices.fabricPrice = roundToDecimals(accMul(purchasePrice, accDiv(rollWeight, weight)), 4)
  }
  if (field === 'conversionRate' && purchasePrice) {
    prices.price = roundToDecimals(accDiv(purchasePrice, rate), places)
  } else if (field !== 'price') {
    const { fabricPrice } = prices
    prices.price = fabricPrice && meterOutput ? roundToDecimals(accDiv(fabricPrice, meterOutput), places) : ''
  }
  if (field === 'price') prices.purchasePrice = roundToDecimals(accMul(prices.price || 0, rate), places)
  if (field === 'fabricPrice' && prices.fabricPrice && rollWeight) {
    const net = Math.max(0, netWeight(rollWeight, { paperBucket, emptyGap }))
    prices.purchasePrice = roundToDecimals(accDiv(accMul(prices.fabricPrice, net), rollWeight), places)
  }
}

function priceOthers(prices: Prices, field: PricedField, { material, places }: Rules) {
  const rate = trueLength(material) ?? rateOf(material.conversionRate)
  const isSource = ['purchasePrice', 'conversionRate', 'emptyGapRate'].includes(field)
  if (field === 'purchasePrice' && !prices.purchasePrice) prices.price = prices.purchasePrice
  else if (isSource && prices.purchasePrice && rate) {
    prices.price = roundToDecimals(accDiv(prices.purchasePrice, rate), places)
  }
  if (field === 'meterPrice') prices.price = prices.meterPrice
  if ((field === 'price' || field === 'meterPrice') && rate) {
    prices.purchasePrice = roundToDecimals(accMul(prices.price || 0, rate), places)
  }
  // The price of a full metre is that of the base unit.
  if (fabricTypeOf(material) === FABRIC_TYPE.WOVEN) prices.meterPrice = prices.price
}

const rateBetween = ({ purchasePrice, price }: Prices, otherwise: Amount) =>
  purchasePrice && price ? accDiv(purchasePrice, price, 4) : otherwise

/** What of a roll is fabric; below 0 when tube and shortfall are said to weigh more. */
export function netRollWeight({ rollWeight, paperBucket, emptyGap }: MaterialDraft) {
  const isKnown = rollWeight && paperBucket !== '' && emptyGap !== ''
  return isKnown ? netWeight(rollWeight, { paperBucket, emptyGap }) : undefined
}

function followFigures(material: MaterialDraft, field: PricedField) {
  if (fabricTypeOf(material) === FABRIC_TYPE.WOVEN) {
    if (field === 'qunce') material.gramWeight = gramsOfOunces(material.qunce)
    const length = trueLength(material)
    if (length !== undefined) material.conversionRate = roundToDecimals(length, 4) || 1
    return
  }
  if (['rollWeight', 'paperBucket', 'emptyGap'].includes(field)) {
    material.weight = netRollWeight(material) ?? material.weight
  }
  if (field === 'gramWeight' || field === 'fabricWidth') {
    material.meterOutput = metersPerKilo(material.gramWeight, material.fabricWidth) ?? material.meterOutput
  }
}

/**
 * What follows from a field that was edited: in the material, and in its SKUs if these have prices of their own.
 * False when tube and shortfall weigh more than the roll; nothing has changed then.
 */
export function followUp(material: MaterialDraft, skus: Prices[], field: PricedField, places: number) {
  const isKnit = fabricTypeOf(material) === FABRIC_TYPE.KNIT
  // In other units, nobody knows how a knit fabric is converted.
  if (isKnit && !isBoughtByKilo(material)) return true
  const isRoll = ['rollWeight', 'paperBucket', 'emptyGap'].includes(field)
  if (isKnit && isRoll && (netRollWeight(material) ?? 0) < 0) return false

  const rules = { material, places }
  const price = isKnit ? priceKnit : priceOthers
  if (fabricTypeOf(material)) followFigures(material, field)
  if (material.enableSkuPrice) {
    for (const sku of skus) price(sku, field, rules)
    return true
  }
  price(material, field, rules)
  if (isKnit && field !== 'conversionRate') {
    material.conversionRate = rateBetween(material, material.conversionRate)
  }
  if (isKnit && field === 'conversionRate') {
    material.meterOutput = accDiv(material.fabricPrice || 0, material.price || 1, 2)
  }
  return true
}

/** The same for a price of a single SKU; that of the first says how a knit fabric is converted. */
export function followSkuPrice(
  material: MaterialDraft,
  skus: Prices[],
  index: number,
  field: keyof Prices,
  places: number,
) {
  const sku = skus[index]
  const isKnit = fabricTypeOf(material) === FABRIC_TYPE.KNIT
  if (!sku || (isKnit && !isBoughtByKilo(material))) return
  ;(isKnit ? priceKnit : priceOthers)(sku, field, { material, places })
  if (isKnit && index === 0 && (field === 'price' || field === 'purchasePrice')) {
    material.conversionRate = rateBetween(sku, material.conversionRate)
  }
}
