import { accSum } from '@/common/decimals'
import { specText } from '@/common/specText'
import type { DeliveryLine } from './deliveries.api'

/** A SKU of a delivery in its table; field names are those of the columns. */
export interface ShownLine extends DeliveryLine {
  /** The values of its specs. */
  skuProptertyName: string
  noSpec: boolean
  /** Sent, or received, with this document. */
  nowDeliveryNumber: number | ''
  nowTakeNumber: number | ''
}

export const shownLine = (line: DeliveryLine): ShownLine => ({
  ...line,
  skuProptertyName: specText(line.propertyList),
  noSpec: !line.propertyList?.length,
  nowDeliveryNumber: '',
  nowTakeNumber: '',
})

/** What is still to be sent, all of it at first. */
export const unsentLines = (lines: readonly DeliveryLine[]): ShownLine[] =>
  lines
    .filter(({ noDeliveryNumber }) => noDeliveryNumber)
    .map(line => ({ ...shownLine(line), nowDeliveryNumber: line.noDeliveryNumber, sendRemark: '' }))

/** What was sent, to be changed. */
export const sentLines = (lines: readonly DeliveryLine[]): ShownLine[] =>
  lines.map(line => ({
    ...shownLine(line),
    number: line.purchaseNumber,
    nowDeliveryNumber: line.sendNumber ?? '',
  }))

export const sumOf = (
  lines: readonly ShownLine[],
  field: 'nowDeliveryNumber' | 'nowTakeNumber' | 'sendNumber',
) => accSum(lines.map(line => line[field]))

/** Everything that was sent, but no more than was ordered and has not come yet. */
const allOf = ({ sendNumber = 0, storeWinNumber }: ShownLine) => Math.min(sendNumber, storeWinNumber)
export const fillTaken = (lines: readonly ShownLine[]): ShownLine[] =>
  lines.map(line => ({ ...line, nowTakeNumber: allOf(line) }))

/** The lines as they are now, with what was typed before; where that was everything, it still is. */
export const renewTaken = (now: readonly ShownLine[], before: readonly ShownLine[]): ShownLine[] =>
  now.map(line => {
    const typed = before.find(({ materialSkuId }) => materialSkuId === line.materialSkuId)
    if (!typed) return line
    const { nowTakeNumber, takeRemark } = typed
    return {
      ...line,
      takeRemark,
      nowTakeNumber: nowTakeNumber === allOf(typed) ? allOf(line) : nowTakeNumber,
    }
  })
