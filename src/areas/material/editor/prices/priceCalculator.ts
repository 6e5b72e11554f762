import { accDiv, accMul, roundToDecimals } from '@/common/decimals'
import { FABRIC_TYPE, gramsOfOunces, metersPerKilo, netWeight, rateOf } from '@/common/fabric'
import type { MaterialDraft, Prices } from '../materialDraft'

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

/** Of what the net weight of a roll is made. */
const ROLL: readonly PricedField[] = ['rollWeight', 'paperBucket', 'emptyGap']
/**
 * What the net price of a knit fabric follows. Without the base price among them, the next figure of the roll would
 * bring the former one back, and with it a wrong rate.
 */
const KNIT_SOURCES: readonly PricedField[] = [...ROLL, 'weight', 'purchaseUnit', 'purchasePrice', 'price']
const OTHER_SOURCES: readonly PricedField[] = ['purchasePrice', 'conversionRate', 'emptyGapRate']
/** Woven fabric is converted as its units say. */
const WOVEN_SOURCES: readonly PricedField[] = [...OTHER_SOURCES, 'purchaseUnit', 'unit']

/** Knit or woven, if it is a fabric. */
export const fabricTypeOf = ({ enableFabricType, fabricType }: MaterialDraft) =>
  enableFabricType ? fabricType : 0

const isKnit = (material: MaterialDraft) => fabricTypeOf(material) === FABRIC_TYPE.KNIT
const isWoven = (material: MaterialDraft) => fabricTypeOf(material) === FABRIC_TYPE.WOVEN

/** In other units, nobody knows how a knit fabric is converted. */
const canReckon = (material: MaterialDraft) =>
  !isKnit(material) || (material.purchaseUnit?.name === 'kg' && material.unit?.name === '米')

/** What is really there of a metre or yard of woven fabric, in metres; nothing for other units. */
export function trueLength(material: MaterialDraft) {
  const metres = { 米: 1, 码: METRES_IN_YARD }[material.purchaseUnit?.name ?? '']
  if (!isWoven(material) || material.unit?.name !== '米' || !metres) return undefined
  return accMul(accDiv(material.emptyGapRate || 0, 100), metres)
}

/** What of a roll is fabric; below 0 when tube and shortfall are said to weigh more. */
export function netRollWeight({ rollWeight, paperBucket, emptyGap }: MaterialDraft) {
  const isKnown = rollWeight && paperBucket !== '' && emptyGap !== ''
  return isKnown ? netWeight(rollWeight, { paperBucket, emptyGap }) : undefined
}

const product = (a: number, b: number, places: number) => roundToDecimals(accMul(a, b), places)
const quotient = (a: number, b: number, places: number) => roundToDecimals(accDiv(a, b), places)

function priceKnit(material: MaterialDraft, prices: Prices, field: PricedField, places: number) {
  const { rollWeight, weight, meterOutput } = material
  const rate = rateOf(material.conversionRate)
  if (field === 'price') prices.purchasePrice = product(prices.price || 0, rate, places)
  const { purchasePrice } = prices
  if (KNIT_SOURCES.includes(field) && purchasePrice && rollWeight && weight) {
    prices.fabricPrice = product(purchasePrice, accDiv(rollWeight, weight), 4)
  }
  const { fabricPrice } = prices
  if (field === 'conversionRate' && purchasePrice) prices.price = quotient(purchasePrice, rate, places)
  else if (field !== 'price')
    prices.price = fabricPrice && meterOutput ? quotient(fabricPrice, meterOutput, places) : ''

  if (field === 'fabricPrice' && fabricPrice && rollWeight) {
    const net = Math.max(0, netWeight(rollWeight, material))
    prices.purchasePrice = quotient(accMul(fabricPrice, net), rollWeight, places)
  }
}

function priceOthers(material: MaterialDraft, prices: Prices, field: PricedField, places: number) {
  const rate = trueLength(material) ?? rateOf(material.conversionRate)
  const { purchasePrice } = prices
  if (field === 'meterPrice') prices.price = prices.meterPrice
  if (field === 'purchasePrice' && !purchasePrice) prices.price = ''
  if (rate && purchasePrice && (isWoven(material) ? WOVEN_SOURCES : OTHER_SOURCES).includes(field)) {
    prices.price = quotient(purchasePrice, rate, places)
  }
  if (rate && (field === 'price' || field === 'meterPrice')) {
    prices.purchasePrice = product(prices.price || 0, rate, places)
  }
  // The price of a full metre is that of the base unit.
  if (isWoven(material)) prices.meterPrice = prices.price
}

const priceOf = (material: MaterialDraft) => (isKnit(material) ? priceKnit : priceOthers)

/**
 * Knit fabric is converted as its prices say. A purchase price that was just reckoned from the base price says nothing
 * new: rounded, it would bend the rate a little with each number that is typed. As long as there is no price, or for
 * whoever may not see it, the roll says the same: a kilogram would else count as a metre.
 */
function convertKnit(material: MaterialDraft, { purchasePrice, price }: Prices) {
  const { meterOutput, rollWeight, weight } = material
  if (purchasePrice && price) material.conversionRate = accDiv(purchasePrice, price, 4)
  else if (!purchasePrice && meterOutput && rollWeight && weight)
    material.conversionRate = accDiv(accMul(meterOutput, weight), rollWeight, 4)
}

function followFigures(material: MaterialDraft, field: PricedField) {
  if (isWoven(material)) {
    if (field === 'qunce') material.gramWeight = gramsOfOunces(material.qunce)
    const length = trueLength(material)
    if (length !== undefined) material.conversionRate = roundToDecimals(length, 4) || 1
  }
  if (isKnit(material)) {
    if (ROLL.includes(field)) material.weight = netRollWeight(material) ?? material.weight
    if (field !== 'gramWeight' && field !== 'fabricWidth') return
    material.meterOutput = metersPerKilo(material.gramWeight, material.fabricWidth) ?? material.meterOutput
  }
}

/**
 * What follows from a field that was edited: in the material, and in its SKUs if these have prices of their own.
 * False when tube and shortfall weigh more than the roll; nothing has changed then.
 */
export function followUp(material: MaterialDraft, skus: Prices[], field: PricedField, places: number) {
  if (!canReckon(material)) return true
  if (isKnit(material) && ROLL.includes(field) && (netRollWeight(material) ?? 0) < 0) return false

  followFigures(material, field)
  const price = priceOf(material)
  if (material.enableSkuPrice) {
    for (const sku of skus) price(material, sku, field, places)
    return true
  }
  price(material, material, field, places)
  if (!isKnit(material)) return true
  const { fabricPrice } = material
  if (field === 'conversionRate') {
    // Who may not see prices can convert otherwise too.
    if (fabricPrice) material.meterOutput = quotient(fabricPrice, material.price || 1, 2)
  } else if (field !== 'price') convertKnit(material, material)
  return true
}

/** The same for a price of a single SKU. */
export function followSkuPrice(
  material: MaterialDraft,
  skus: Prices[],
  index: number,
  field: keyof Prices,
  places: number,
) {
  const sku = skus[index]
  if (!sku || !canReckon(material)) return
  priceOf(material)(material, sku, field, places)
  // The first speaks for all.
  if (isKnit(material) && index === 0 && field === 'purchasePrice') convertKnit(material, sku)
}
