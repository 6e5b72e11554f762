import type { ChosenSupplier } from '@/areas/partner'
import { accAdd, accDiv } from '@/common/decimals'
import { groupBy, named } from '@/common/lists'
import { weighNeed } from '../order/purchaseFigures'
import { neededRow, type PurchaseRow } from '../order/purchaseRow'
import type { MaterialNeed } from '../purchases.api'

/** Only part of a fabric can be used: so much more is needed. */
const withLoss = (number: number, emptyGapRate?: number) =>
  emptyGapRate ? accDiv(number, accDiv(emptyGapRate, 100), 4) : number

/** One for each SKU. Their needs add up; the stock is the same for all of them. */
function merged(needs: readonly MaterialNeed[], isWithLoss: boolean): MaterialNeed[] {
  const bySku = new Map<number, MaterialNeed>()
  for (const need of needs) {
    const number = isWithLoss ? withLoss(need.number, need.emptyGapRate) : need.number
    const same = bySku.get(need.materialSkuId)
    // Below 0 it has been taken for that order: the others lack no less.
    const lacking = Math.max(0, need.lackPickNumber ?? 0)
    bySku.set(need.materialSkuId, {
      ...(same ?? need),
      number: accAdd(same?.number ?? 0, number),
      lackPickNumber: accAdd(same?.lackPickNumber ?? 0, lacking),
    })
  }
  return [...bySku.values()]
}

export const neededRows = (needs: readonly MaterialNeed[], isWithLoss: boolean) =>
  merged(needs, isWithLoss).map(neededRow)

export interface SupplierNeeds {
  supplier?: ChosenSupplier
  produceSns: string[]
  rows: PurchaseRow[]
}

/** One purchase for each supplier. */
export const needsBySupplier = (needs: readonly MaterialNeed[], isWithLoss: boolean): SupplierNeeds[] =>
  [...groupBy(needs, ({ supplierId }) => supplierId || 0)].map(([supplierId, own]) => ({
    supplier: named(supplierId, own[0]?.supplierName),
    produceSns: [...new Set(own.map(({ produceOrdersSn }) => produceOrdersSn))],
    rows: neededRows(own, isWithLoss),
  }))

/**
 * Tells the lines of a saved purchase what its production orders need by now; their quantities stay. Of a group, each
 * supplier is asked for his own.
 */
export function refreshNeeds(
  rows: readonly PurchaseRow[],
  needs: readonly MaterialNeed[],
  isWithLoss: boolean,
  supplierId?: number,
) {
  const own = needs.filter(need => (need.supplierId || 0) === supplierId)
  const needed = [needs, own].flatMap(some => neededRows(some, isWithLoss))
  const bySku = new Map(needed.map(row => [row.materialSkuId, row]))
  for (const row of rows) {
    const { number, need } = bySku.get(row.materialSkuId) ?? {}
    if (!need) continue
    Object.assign(row, { number, need })
    weighNeed(row)
  }
}
