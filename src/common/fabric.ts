import { accAdd, accDiv, accMul, accSub, toNumberOrZero } from './decimals'

export const FABRIC_TYPE = { KNIT: 1, WOVEN: 2 } as const

const NAMES: Record<number, string> = { [FABRIC_TYPE.KNIT]: '针织', [FABRIC_TYPE.WOVEN]: '梭织' }

/** The kind of a fabric as tables show it; "-" for other materials. */
export function fabricTypeName(fabricType: number | null | undefined) {
  return NAMES[fabricType ?? 0] ?? '-'
}

interface MaterialLine {
  fabricTypeName?: string | null
  purchaseUnitName?: string | null
  /** The base unit, which some documents call `materialUnit`. */
  unitName?: string | null
  materialUnit?: string | null
}

/** Knit fabric bought by weight and used by length: its quantities are converted through the weight. */
export function isKnitByKilo(line: MaterialLine) {
  return (
    line.fabricTypeName === NAMES[FABRIC_TYPE.KNIT] &&
    line.purchaseUnitName?.toLowerCase() === 'kg' &&
    (line.unitName || line.materialUnit) === '米'
  )
}

/** Of one roll, in kg. */
interface RollAllowance {
  paperBucket?: unknown
  emptyGap?: unknown
}

/** What is left of a gross weight without tubes and shortfall, in kg; below 0 when these weigh more. */
export function netWeight(weight: unknown, { paperBucket, emptyGap }: RollAllowance, rolls: unknown = 1) {
  const perRoll = accAdd(toNumberOrZero(paperBucket), toNumberOrZero(emptyGap))
  return accSub(toNumberOrZero(weight), accMul(perRoll, toNumberOrZero(rolls)), 4)
}

/** From g/m² and a width in cm; nothing while one of them is missing. */
export function metersPerKilo(gramWeight: unknown, fabricWidth: unknown) {
  const area = accMul(toNumberOrZero(gramWeight), toNumberOrZero(fabricWidth))
  return area ? accDiv(100_000, area, 2) : undefined
}

/** Woven fabric is also sold by ounces. */
export function gramsOfOunces(qunce: unknown) {
  return accMul(toNumberOrZero(qunce), 33.9, 2)
}

/** A rate of conversion; one that is not set counts as 1. */
export function rateOf(value: unknown) {
  return toNumberOrZero(value) || 1
}

/** Whether quantities in both units go with a rate. Each delivery was rounded by itself: that is no other rate. */
export const isAtRate = (inBaseUnits: unknown, inPurchaseUnits: unknown, rate: unknown) =>
  Math.abs(accSub(accDiv(toNumberOrZero(inBaseUnits), rateOf(rate), 4), toNumberOrZero(inPurchaseUnits))) <
  0.001

/**
 * Converts between base and purchase units. Quantities that go together tell how exactly, where the rate is only what
 * they come to when rounded: several parts would else be more or less than the whole.
 */
export function unitsAt(rate: unknown, inBaseUnits = 0, inPurchaseUnits = 0) {
  const isRounded = inPurchaseUnits && accDiv(inBaseUnits, inPurchaseUnits, 4) === rateOf(rate)
  const [base, purchase] = isRounded ? [inBaseUnits, inPurchaseUnits] : [rateOf(rate), 1]
  return {
    toBase: (quantity: number | '') => accDiv(accMul(quantity || 0, base), purchase, 4),
    toPurchase: (quantity: number | '') => accDiv(accMul(quantity || 0, purchase), base, 4),
  }
}
