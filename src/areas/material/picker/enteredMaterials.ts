import type { MaterialInfo, PickedMaterialSku } from '../records/lookUps.api'
import { fabricFigures } from '../records/fabricFigures'
import type { MaterialSku } from '../records/materials.api'

/** A line of a document. Whatever else it holds comes back with it. */
export interface MaterialLine {
  materialId: number
  materialSkuId: number
  /** In base units. */
  number: number
  /** Of a base unit. */
  price?: number
  /** The same, once somebody has changed it for this document alone. */
  newPrice?: number
}

/** A line that the document has not held before: with all that is known of the SKU, as when it is scanned. */
export interface NewMaterialLine extends MaterialLine {
  sku: PickedMaterialSku
}

function pickedSku(material: MaterialInfo, sku: MaterialSku): PickedMaterialSku {
  const { id: materialId, name: materialName, sn: materialSn, imgUrl } = material
  const { materialTypeId, materialTypeName, unitId, unitName } = material
  return {
    ...fabricFigures(material),
    materialTypeId,
    materialTypeName,
    unitId,
    unitName,
    imgUrl,
    materialSkuUnitConvertList: material.materialUnitConvertList,
    ...sku,
    materialId,
    materialName,
    materialSn,
  }
}

/** What a base unit of the SKU costs. */
export const priceOf = ({ enableSkuPrice, price }: MaterialInfo, sku: MaterialSku) =>
  enableSkuPrice ? sku.price : price

export const newLine = (
  material: MaterialInfo,
  sku: MaterialSku,
  number: number,
  price = priceOf(material, sku),
): NewMaterialLine => ({
  materialId: material.id,
  materialSkuId: sku.id,
  number,
  price,
  sku: pickedSku(material, sku),
})

/** What was entered of a material, with all that is known of its SKUs. Those that are not offered any more stay out. */
export function enteredLines(material: MaterialInfo, entered: readonly MaterialLine[]) {
  const numbers = new Map(entered.map(({ materialSkuId, number }) => [materialSkuId, number]))
  return material.materialSkuDTOList
    .filter(({ id }) => numbers.has(id))
    .map(sku => newLine(material, sku, numbers.get(sku.id) ?? 0))
}
