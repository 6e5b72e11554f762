import { accAdd, accDiv, accMul, accSub, toNumberOrZero } from '@/common/decimals'
import { gramsOfOunces, isAtRate, isKnitByKilo, metersPerKilo, netWeight, rateOf } from '@/common/fabric'
import { hasFigure } from '../columns/fabricColumns'

type Figure = number | ''

/** What can be typed of a purchased SKU as it is stored in. */
export interface ReceiptFigures {
  fabricTypeName: string
  unitName?: string
  purchaseUnitName: string
  /** Now, in purchase units; of knit fabric by the kilogram with its tubes. */
  purchaseInNumber: Figure
  /** Now, in base units. */
  inNumber: Figure
  conversionRate: Figure
  /** Rolls. */
  horsepowerNumber: Figure
  paperBucket: Figure
  emptyGap: Figure
  weight: Figure
  fabricWidth: Figure
  gramWeight: Figure
  qunce: Figure
  meterOutput: Figure
}

/** Now in purchase units, and in base units. */
export type Quantity = 'purchaseInNumber' | 'inNumber'

const WEIGHED = ['horsepowerNumber', 'paperBucket', 'emptyGap', 'purchaseInNumber', 'inNumber']
const MEASURED = ['fabricWidth', 'gramWeight']

/** Which figures of a line can be typed; knit fabric by the kilogram is converted as it weighs. */
export const isTyped = (line: ReceiptFigures, field: string) =>
  field === 'conversionRate' ? !isKnitByKilo(line) : hasFigure(line.fabricTypeName, field)

/** Without its metres per kilogram such fabric cannot be converted. */
export const lacksOutput = (line: ReceiptFigures) => isKnitByKilo(line) && !(Number(line.meterOutput) > 0)

type Quantities = Pick<ReceiptFigures, Quantity | 'fabricTypeName' | 'unitName' | 'purchaseUnitName'>
export const lacksQuantity = (line: Quantities) =>
  isKnitByKilo(line) && !(Number(line.purchaseInNumber) > 0 && Number(line.inNumber) > 0)

/** Knit fabric is bought with its tubes by the kilogram, and kept by the metre. */
function followKnit(line: ReceiptFigures, edited: string) {
  const { horsepowerNumber: rolls } = line
  if (MEASURED.includes(edited)) {
    line.meterOutput = metersPerKilo(line.gramWeight, line.fabricWidth) ?? line.meterOutput
  }
  const output = toNumberOrZero(line.meterOutput)
  if (edited === 'inNumber') {
    const tubes = accSub(0, netWeight(0, line, rolls))
    line.purchaseInNumber = output ? accAdd(accDiv(line.inNumber || 0, output, 4), tubes) : ''
  }
  if (WEIGHED.includes(edited) && line.purchaseInNumber !== '') {
    line.weight = Math.max(0, netWeight(line.purchaseInNumber, line, rolls))
  }
  if (edited !== 'inNumber') line.inNumber = accMul(line.weight || 0, output, 4)
  if (line.purchaseInNumber) line.conversionRate = accDiv(line.inNumber || 0, line.purchaseInNumber, 4)
}

/** Makes net weight and rate follow the quantities, where both of these were set at once. */
export function followBoth(line: ReceiptFigures) {
  const { purchaseInNumber, inNumber, conversionRate, meterOutput } = line
  if (isKnitByKilo(line) && !lacksOutput(line)) line.weight = accDiv(inNumber || 0, meterOutput, 4)
  if (purchaseInNumber && !isAtRate(inNumber, purchaseInNumber, conversionRate))
    line.conversionRate = accDiv(inNumber || 0, purchaseInNumber, 4)
}

/** Makes the other figures of a line follow the one that was typed. */
export function follow(line: ReceiptFigures, edited: string) {
  if (edited === 'qunce') line.gramWeight = gramsOfOunces(line.qunce)
  else if (isKnitByKilo(line)) followKnit(line, edited)
  else if (edited === 'inNumber') {
    line.purchaseInNumber = accDiv(line.inNumber || 0, rateOf(line.conversionRate), 4)
  } else if (edited === 'purchaseInNumber' || edited === 'conversionRate') {
    line.inNumber = accMul(line.purchaseInNumber || 0, rateOf(line.conversionRate), 4)
  }
}
