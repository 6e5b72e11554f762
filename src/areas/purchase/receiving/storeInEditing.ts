import { accDiv, accMul } from '@/common/decimals'
import { gramsOfOunces, isKnitByKilo, metersPerKilo, netWeight, rateOf } from '@/common/fabric'
import { followBoth, type ReceiptLine } from '@/areas/warehouse-docs'

const WEIGHED = ['purchaseInNumber', 'horsepowerNumber', 'paperBucket', 'emptyGap']

/** Lines of which nobody has typed how much has come in purchase units: that follows from the base units. */
const counted = new WeakSet<ReceiptLine>()

/**
 * Makes the other figures of a SKU follow the one that was typed. False when the tubes of a knit fabric weigh as much
 * as all that has come: its quantity then stays.
 */
export function follow(line: ReceiptLine, edited: string) {
  const isByKilo = isKnitByKilo(line)
  if (edited === 'qunce') line.gramWeight = gramsOfOunces(line.qunce) || line.gramWeight
  if (edited === 'fabricWidth' || edited === 'gramWeight')
    line.meterOutput = metersPerKilo(line.gramWeight, line.fabricWidth) ?? line.meterOutput

  if (edited === 'purchaseInNumber') counted.delete(line)
  const { purchaseInNumber, horsepowerNumber, meterOutput } = line
  if (edited === 'inNumber') {
    if (!line.inNumber) return true
    // In one and the same unit, less in stock is less that has come, and not another rate.
    if (purchaseInNumber && !counted.has(line) && line.purchaseUnitName !== line.unitName)
      line.conversionRate = accDiv(line.inNumber, purchaseInNumber, 4)
    else {
      line.purchaseInNumber = accDiv(line.inNumber, rateOf(line.conversionRate), 4)
      counted.add(line)
      followBoth(line)
    }
  } else if (
    edited === 'conversionRate' ||
    (edited === 'purchaseInNumber' && !isByKilo) ||
    !purchaseInNumber
  ) {
    line.inNumber = accMul(purchaseInNumber || 0, rateOf(line.conversionRate), 4)
  } else if (isByKilo && edited !== 'qunce') {
    if (WEIGHED.includes(edited)) {
      const weight = netWeight(purchaseInNumber, line, horsepowerNumber)
      line.weight = Math.max(0, weight)
      if (weight <= 0) return false
    }
    line.inNumber = meterOutput
      ? accMul(line.weight || 0, meterOutput, 4)
      : accMul(purchaseInNumber, rateOf(line.conversionRate), 4)
    if (meterOutput && edited !== 'weight')
      line.conversionRate = accDiv(line.inNumber, purchaseInNumber, 4) || 1
  }
  return true
}

/** All that waits has come, or nothing: then in both units, so that what is typed next begins at the rate of the line. */
export function fillIn(line: ReceiptLine, isAll: boolean) {
  counted.delete(line)
  line.purchaseInNumber = isAll ? line.winNumber : 0
  line.inNumber = isAll ? line.baseWinNumber : 0
  if (isAll) followBoth(line)
}
