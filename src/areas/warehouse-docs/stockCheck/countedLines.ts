import type { PickedMaterialSku } from '@/areas/material'
import { accSum } from '@/common/decimals'
import type { StockCheckLine } from './stockChecks.api'

/** The lines of each material, in the order in which the materials were first counted. */
export type CountedMaterials = ReadonlyMap<number, readonly StockCheckLine[]>

export function countedLine(
  sku: PickedMaterialSku,
  number: number,
  beforeNumber = sku.storedNumber ?? 0,
): StockCheckLine {
  return {
    materialId: sku.materialId,
    materialSkuId: sku.id,
    materialName: sku.materialName,
    materialSn: sku.materialSn,
    materialImgUrl: sku.imgUrl,
    colorName: sku.colorName,
    skuPropertyList: sku.materialSkuRelationPropertyDTOList,
    beforeNumber,
    number,
  }
}

/** A SKU that was counted before takes its new line; materials without a change stay the very same. */
export function withLines(materials: CountedMaterials, lines: readonly StockCheckLine[]): CountedMaterials {
  const next = new Map(materials)
  for (const line of lines) {
    const own = next.get(line.materialId) ?? []
    const isSame = ({ materialSkuId }: StockCheckLine) => materialSkuId === line.materialSkuId
    next.set(line.materialId, own.some(isSame) ? own.map(old => (isSame(old) ? line : old)) : [...own, line])
  }
  return next
}

export function withoutLines(materials: CountedMaterials, gone: readonly StockCheckLine[]): CountedMaterials {
  const next = new Map(materials)
  for (const { materialId, materialSkuId } of gone) {
    const left = (next.get(materialId) ?? []).filter(line => line.materialSkuId !== materialSkuId)
    if (left.length) next.set(materialId, left)
    else next.delete(materialId)
  }
  return next
}

export const sumOfCounts = (lines: readonly { number: number }[]) => accSum(lines.map(({ number }) => number))

export const skuNameOf = ({ colorName, skuPropertyList }: StockCheckLine) =>
  [colorName, ...skuPropertyList.map(({ propertyValue }) => propertyValue)].filter(Boolean).join('-')
