import { accAdd, accDiv, accMul, accSub, toNumberOrZero } from '@/common/decimals'
import { gramsOfOunces, isKnitByKilo, metersPerKilo, netWeight, rateOf } from '@/common/fabric'

type Figure = number | ''

/** What can be typed of a purchased SKU, and what follows from it. */
export interface PurchaseFigures {
  fabricTypeName: string
  purchaseUnitName?: string
  /** The base unit. */
  materialUnit?: string
  /** What production orders need, in base units. */
  number?: number
  /** In purchase units, of knit fabric by the kilogram with its tubes; and in base units. */
  purchaseNumber: Figure
  waitIssueStoreIn: Figure
  /** Of a purchase unit, and of a base unit. */
  purchasePrice: Figure
  price: Figure
  purchaseUnitAmount: number
  /** Base units in a purchase unit. */
  conversionRate: Figure
  /** Rolls; then of one roll, in kg. */
  horsepowerNumber: Figure
  paperBucket: Figure
  emptyGap: Figure
  /** Without tubes and gaps. */
  weight: Figure
  fabricWidth: Figure
  gramWeight: Figure
  qunce: Figure
  /** Metres in a kilogram. */
  meterOutput: Figure
  /** The need in kilograms. */
  waitIssueWeight?: number
}

const MEASURED = ['fabricWidth', 'gramWeight']
const WEIGHED = ['purchaseNumber', 'horsepowerNumber', 'paperBucket', 'emptyGap']

/** Money has as many decimals as the company wants. */
export type Places = 2 | 3 | 4

const netOf = (line: PurchaseFigures) => netWeight(line.purchaseNumber, line, line.horsepowerNumber || 0)

/** The need in kilograms, of knit fabric that is bought by them. */
export function weighNeed(line: PurchaseFigures) {
  if (isKnitByKilo(line) && line.number !== undefined)
    line.waitIssueWeight = accDiv(line.number, rateOf(line.conversionRate), 4)
}

function sumUp(line: PurchaseFigures, places: Places) {
  line.purchaseUnitAmount = accMul(line.purchaseNumber || 0, line.purchasePrice || 0, places)
}

/** Both prices make the same amount. */
function priceBase(line: PurchaseFigures, places: Places) {
  if (line.waitIssueStoreIn && line.purchasePrice !== '')
    line.price = accDiv(accMul(line.purchaseNumber || 0, line.purchasePrice), line.waitIssueStoreIn, places)
}

/** Without a quantity, which may still follow, it goes by the rate. */
function pricePurchase(line: PurchaseFigures, places: Places) {
  const { purchaseNumber, price } = line
  const rate = (isKnitByKilo(line) && line.meterOutput) || rateOf(line.conversionRate)
  line.purchasePrice = purchaseNumber
    ? accDiv(accMul(line.waitIssueStoreIn || 0, price || 0), purchaseNumber, places)
    : accMul(price || 0, rate, places)
}

/** What follows from both quantities. */
function settle(line: PurchaseFigures, places: Places) {
  if (isKnitByKilo(line)) line.weight = Math.max(0, netOf(line))
  weighNeed(line)
  sumUp(line, places)
}

/** Buys so much in base units, at the rate of the line. */
export function buyAtRate(line: PurchaseFigures, number: number, places: Places) {
  line.waitIssueStoreIn = number
  line.purchaseNumber = accDiv(number, rateOf(line.conversionRate), 4)
  settle(line, places)
}

/** Buys so much in base units; of knit fabric by the kilogram with the weight of its tubes. */
export function buy(line: PurchaseFigures, number: number, places: Places) {
  if (isKnitByKilo(line) && line.meterOutput && number) {
    const tubes = accSub(0, netWeight(0, line, line.horsepowerNumber || 0))
    line.waitIssueStoreIn = number
    line.purchaseNumber = accAdd(accDiv(number, line.meterOutput, 4), tubes)
    line.conversionRate = accDiv(number, line.purchaseNumber, 4)
    settle(line, places)
  } else buyAtRate(line, number, places)
  priceBase(line, places)
}

/** False when the tubes weigh more than the whole. */
function followPurchase(line: PurchaseFigures, edited: string, places: Places) {
  if (MEASURED.includes(edited))
    line.meterOutput = metersPerKilo(line.gramWeight, line.fabricWidth) ?? line.meterOutput
  if (!line.purchaseNumber) {
    line.waitIssueStoreIn = 0
    return true
  }
  if (isKnitByKilo(line)) {
    if (WEIGHED.includes(edited)) {
      line.weight = Math.max(0, netOf(line))
      if (netOf(line) < 0) return false
    }
    if (line.meterOutput) {
      line.waitIssueStoreIn = accMul(line.weight || 0, line.meterOutput, 4)
      line.conversionRate = accDiv(line.waitIssueStoreIn, line.purchaseNumber, 4)
      weighNeed(line)
    } else line.waitIssueStoreIn = accMul(line.purchaseNumber, rateOf(line.conversionRate), 4)
  } else if (edited === 'purchaseNumber')
    line.waitIssueStoreIn = accMul(line.purchaseNumber, rateOf(line.conversionRate), 4)
  priceBase(line, places)
  return true
}

/** Makes the other figures of a line follow the one that was typed; false when the net weight would be below 0. */
export function follow(line: PurchaseFigures, edited: string, places: Places) {
  let isSound = true
  if (edited === 'purchasePrice') priceBase(line, places)
  else if (edited === 'price') pricePurchase(line, places)
  else if (edited === 'waitIssueStoreIn') buy(line, toNumberOrZero(line.waitIssueStoreIn), places)
  else if (edited === 'conversionRate') {
    weighNeed(line)
    line.waitIssueStoreIn = accMul(line.purchaseNumber || 0, rateOf(line.conversionRate), 4)
    if (line.purchasePrice !== '')
      line.price = accDiv(line.purchasePrice, rateOf(line.conversionRate), places)
  } else if (edited === 'weight') {
    if (isKnitByKilo(line) && line.meterOutput)
      line.waitIssueStoreIn = accMul(line.weight || 0, line.meterOutput, 4)
  } else if (edited === 'qunce') line.gramWeight = gramsOfOunces(line.qunce)
  else isSound = followPurchase(line, edited, places)
  sumUp(line, places)
  return isSound
}
