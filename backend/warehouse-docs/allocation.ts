/*
 * Proposes how much of an arriving delivery each waiting production order should get. The waiting
 * shares of the pending record are narrowed to one SKU at a time and divided by the chosen rule,
 * once in the base unit and once in the purchase unit. Nothing is stored: the reply is only a
 * proposal.
 */
import {
  ALLOCATION_RULES,
  getMaterialAllocation,
  getMaterialAllocations,
  type AllocatedLine,
  type MaterialAllocation,
} from '@/areas/warehouse-docs'
import { allocate } from '@/areas/warehouse-docs/storeIn/materialAllocation'
import { accSum } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { refuse, serve } from '../serve'
import { waitingShares } from './produceShares'

/** Spreads what is stored in over the production orders that wait for it. */
function spread(winSn: string, lines: AllocatedLine[], code: number, firstSn?: string): MaterialAllocation[] {
  const rule = ALLOCATION_RULES.find(rule => rule.code === Number(code)) ?? refuse('请选择分配规则')
  const waiting = waitingShares(materialRecords.pending('in', winSn))
  return lines.map(({ materialId, materialSkuId, storeInNumber, purchaseInNumber = 0 }) => {
    const shares = waiting.filter(share => share.materialSkuId === materialSkuId)
    const split = (number: number, field: 'winNumber' | 'winPurchaseNumber') => {
      // The inner number is what the order needs of the material and hides the outer one, which is
      // the quantity to divide. The takers keep the order of the shares, because the results are
      // matched to them by index below.
      const takers = shares.map(
        ({ producePurchaseUnitNumber: purchaseNumber = 0, number = 0, ...share }) => ({
          ...share,
          purchaseNumber,
          number,
          waiting: share[field] ?? 0,
        }),
      )
      return allocate({ number, waiting: accSum(takers.map(taker => taker.waiting)) }, takers, rule, firstSn)
    }
    const base = split(storeInNumber, 'winNumber')
    const purchase = split(purchaseInNumber, 'winPurchaseNumber')
    const produceMaterialStoreInDtList = shares.map((share, index) => ({
      ...share,
      storeInNumber: base[index],
      producePurchaseUnitNumber: purchase[index],
    }))
    return { materialId, materialSkuId, produceMaterialStoreInDtList }
  })
}

serve(getMaterialAllocation, ({ body, query }) => {
  const allocated = spread(query.ordersSn, body, query.allocationRule, query.priorityProduceOrdersSn)
  // One entry for each material.
  const ids = [...new Set(allocated.map(({ materialId }) => materialId))]
  // Spread answers line by line, so a material that came in two SKUs has two entries; here their
  // shares are put together under one.
  return ids.map(materialId => ({
    materialId,
    produceMaterialStoreInDtList: allocated
      .filter(entry => entry.materialId === materialId)
      .flatMap(entry => entry.produceMaterialStoreInDtList ?? []),
  }))
})
serve(getMaterialAllocations, ({ body }) =>
  body.map(({ ordersSn, materialList, allocationRule }) => ({
    winOrdersSn: ordersSn,
    materialList: spread(ordersSn, materialList, allocationRule),
  })),
)
