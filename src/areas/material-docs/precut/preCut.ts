import type { MaterialPerPiece } from '@/areas/production'
import { accDiv, accMul, accSum } from '@/common/decimals'

/** What the pieces of one SKU take of a material. */
interface Use {
  perPiece: number
  pieces: number
}

/** Who takes a material SKU in a production order, by the id of the material SKU. */
export type MaterialUses = ReadonlyMap<number, readonly Use[]>

export function materialUses(data: MaterialPerPiece): MaterialUses {
  const { materialSkuIdPerUseNumberMap: perPiece, produceGoodSkuNumber: pieces } = data
  const takers = Object.entries(data.goodSkuUseMaterialSku.materialSkuIdGoodSkuIdMap ?? {})
  return new Map(
    takers.map(([key, skuIds]) => {
      const [order, materialSkuId] = key.split('-')
      const uses = skuIds.map(skuId => ({
        perPiece: perPiece[`${order}-${skuId}-${materialSkuId}`] ?? 0,
        pieces: pieces[`${order}-${skuId}`] ?? 0,
      }))
      return [Number(materialSkuId), uses.filter(use => use.perPiece)]
    }),
  )
}

/**
 * How many pieces so much of a material is enough for, when every SKU gets as much as it has of the pieces. Nothing
 * where the order does not use the material.
 */
export function preCutNumber(uses: MaterialUses, materialSkuId: number, number: number) {
  const takers = uses.get(materialSkuId)
  if (!takers) return undefined
  const total = accSum(takers.map(({ pieces }) => pieces))
  return accSum(
    takers.map(({ perPiece, pieces }) =>
      pieces ? Math.trunc(accDiv(accMul(number, pieces), accMul(total, perPiece))) : 0,
    ),
  )
}
