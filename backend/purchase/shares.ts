/*
 * Splits the lines of a purchase among the production orders it is bought for, so that each
 * resulting line names the order it belongs to.
 */
import type { PurchaseLineSave } from '@/areas/purchase/purchases.api'
import { ALLOCATION_RULES } from '@/areas/warehouse-docs/columns/allocationRules'
import { allocate } from '@/areas/warehouse-docs/storeIn/materialAllocation'
import { accSum } from '@/common/decimals'
import type { Line } from '../books/lines'
import { orders } from '../production/orders'

const BY_NEED = ALLOCATION_RULES[1]

const needOf = (produceOrdersSn: string, skuId: number) => {
  // A SKU on two lines of an order's material list counts with both: 30 and 20 make a need of 50.
  // An order that is not found needs nothing and so takes no share.
  const materials = orders.where({ ordersSn: produceOrdersSn }).flatMap(({ content }) => content.materialList)
  return accSum(materials.filter(line => line.materialSkuId === skuId).map(line => line.number))
}

/** Each production order gets its part of what it needs; what none of them needs is for the stock. */
export function sharedLines(lines: readonly PurchaseLineSave[], produceSns: readonly string[]): Line[] {
  return lines.flatMap(({ materialSkuId: skuId, purchaseNumber, purchaseUnitNumber }) => {
    const takers = produceSns
      .map(produceOrdersSn => ({ produceOrdersSn, number: needOf(produceOrdersSn, skuId) }))
      .filter(({ number }) => number > 0)
      .map(taker => ({ ...taker, purchaseNumber: taker.number, waiting: taker.number }))
    // No order needs this SKU, so the line stays whole and names no order.
    if (!takers.length) return [{ skuId, number: purchaseNumber, purchaseNumber: purchaseUnitNumber }]
    // Base and purchase quantities are split separately over the same takers, in the same order.
    // That is why one index fits both results and the taker.
    const split = (number: number) => allocate({ number, waiting: number }, takers, BY_NEED)
    const [base, bought] = [split(purchaseNumber), split(purchaseUnitNumber)]
    return takers.map(({ produceOrdersSn }, index) => ({
      skuId,
      produceOrdersSn,
      number: base[index] ?? 0,
      purchaseNumber: bought[index] ?? 0,
    }))
  })
}
