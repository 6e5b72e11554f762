import type { OrderMaterialLine } from '@/areas/production'
import { accAdd, accMul, toNumberOrZero } from '@/common/decimals'
import type { GoodsMaterialLink } from '../bom/bom.api'

/** A colour and size of a production order. */
export interface OrderSku {
  skuId: number
  number?: number | string
}

/** What an order needs of each material, and how it spreads over its SKUs, now that the style takes other amounts. */
export function orderMaterials(links: readonly GoodsMaterialLink[], skus: readonly OrderSku[]) {
  const pieces = new Map(skus.map(({ skuId, number }) => [skuId, toNumberOrZero(number)]))
  const needs = new Map<number, OrderMaterialLine>()

  const own = links.flatMap(link => {
    const ordered = pieces.get(link.goodsSkuId)
    if (ordered === undefined) return []
    const { supplierId = 0, materialId, materialSkuId, price, purchasePrice, convertRate } = link
    const used = accMul(toNumberOrZero(link.number), ordered)
    const number = accAdd(needs.get(materialSkuId)?.number ?? 0, used)
    const amountOf = (number: number) => (price === undefined ? undefined : accMul(number, price))
    const amount = amountOf(number)
    needs.set(materialSkuId, {
      supplierId,
      materialId,
      materialSkuId,
      price,
      purchasePrice,
      convertRate,
      number,
      amount,
    })
    return { ...link, amount: amountOf(used) }
  })
  return { materialList: [...needs.values()], produceOrderGoodsMaterialList: own }
}
