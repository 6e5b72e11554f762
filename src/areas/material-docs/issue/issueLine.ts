import type { NewMaterialLine } from '@/areas/material'
import type { ProduceOrderRecord } from '@/areas/production'
import { accSub } from '@/common/decimals'
import { addedFactoryLine, savedLine, type FactoryLine } from '../factory/factoryLine'
import type { FactoryOrderLine } from '../factory/factoryOrders.api'
import { isFabric } from '../lines/documentLine'

/** A line of an issue, with what its production order says about the material. */
export interface IssueLine extends FactoryLine {
  /** What the order needs: by what was ordered, and by what was cut. */
  orderNumber?: number
  predictNumber?: number
  purchaseNumber?: number
  /** Pieces that the quantity is enough for, as the server keeps it. */
  issuedPreCutNumber?: number
}

export const savedIssueLine = (line: FactoryOrderLine): IssueLine => ({
  ...savedLine(line),
  issuedPreCutNumber: line.issuedPreCutNumber,
})

export const addedIssueLine = (added: NewMaterialLine): IssueLine => addedFactoryLine(added)

/** What the order says about each line now; a new line begins with what can be issued of it. */
export function withOrder(
  lines: readonly IssueLine[],
  { materialList }: Pick<ProduceOrderRecord, 'materialList'>,
  isNew: boolean,
): IssueLine[] {
  const needs = new Map(materialList.map(need => [need.materialSkuId, need]))
  return lines.map(line => {
    const need = needs.get(line.materialSkuId)
    if (!need) return line
    const { number: orderNumber, predictNumber, purchaseNumber, ableIssueNumber = 0 } = need
    const number = isNew ? ableIssueNumber : line.number
    return { ...line, orderNumber, predictNumber, purchaseNumber, number }
  })
}

/** From what an issue can be filled, each less what was issued before. */
export const FILL_BASES = [
  { id: 'orderNumber', name: '下单数 - 已发数' },
  { id: 'cutBedNumber', name: '裁床数 - 已发数' },
  { id: 'purchaseNumber', name: '采购数 - 已发数' },
] as const

export type FillBase = (typeof FILL_BASES)[number]['id']

export function issueQuantity(line: IssueLine, base: FillBase, issued = 0) {
  // Fabric is there before anything is cut.
  if (base === 'cutBedNumber' && isFabric(line)) return 0
  const wanted = line[base === 'cutBedNumber' ? 'predictNumber' : base] ?? 0
  return Math.max(0, Math.min(wanted, accSub(wanted, issued)))
}
