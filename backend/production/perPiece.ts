/*
 * Adds up, from an order's material links, what a piece of each SKU takes of each material, which
 * SKUs use a material, and how many pieces each SKU has. It serves this both as a request and to
 * code in the backend.
 */
import { getMaterialPerPiece, type MaterialPerPiece } from '@/areas/production/record/orders.api'
import { Tally } from '../books/lines'
import { serve } from '../serve'
import { orders } from './orders'

/** What one piece takes of each material. */
export function materialPerPiece(ordersSn: string): MaterialPerPiece {
  const { id, content } = orders.bySn(ordersSn)
  const uses = new Tally<string>()
  const users = new Map<string, Set<number>>()
  for (const { goodsSkuId, materialSkuId, number } of content.produceOrderGoodsMaterialList) {
    // Keys begin with the order's id: order 7, SKU 12 and material SKU 30 make "7-12-30". Repeated
    // links for the same pair add up.
    uses.add(`${id}-${goodsSkuId}-${materialSkuId}`, Number(number))
    const key = `${id}-${materialSkuId}`
    // The Set names a SKU once even if several links repeat it.
    users.set(key, new Set([...(users.get(key) ?? []), goodsSkuId]))
  }
  return {
    materialSkuIdPerUseNumberMap: Object.fromEntries(uses),
    goodSkuUseMaterialSku: {
      materialSkuIdGoodSkuIdMap: Object.fromEntries([...users].map(([key, skuIds]) => [key, [...skuIds]])),
    },
    produceGoodSkuNumber: Object.fromEntries(
      content.orderGoodsList.map(({ skuId, number }) => [`${id}-${skuId}`, number]),
    ),
  }
}

serve(getMaterialPerPiece, ({ query }) => materialPerPiece(query.orderSn))
