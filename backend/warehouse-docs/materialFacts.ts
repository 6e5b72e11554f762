/*
 * Gathers the description of one SKU that stock checks and store-in details put beside their
 * quantities. The supplier's number is read from the material, the rest from the SKU.
 */
import type { SpecValue, StoredMaterialFacts } from '@/areas/warehouse-docs'
import { materials, materialSkus } from '../material/materials'
import { pickedSku } from '../material/rows'

/** What the lines of warehouse documents tell of their material. */
export function materialFacts(skuId: number): StoredMaterialFacts & { specs: SpecValue[] } {
  const sku = pickedSku(materialSkus.get(skuId))
  // One entry for each property, even without a value, while propertyValueList below runs the
  // values together and skips the missing ones.
  const specs = sku.materialSkuRelationPropertyDTOList.map(({ propertyValue }) => ({ propertyValue }))
  return {
    materialId: sku.materialId,
    materialSkuId: skuId,
    materialName: sku.materialName,
    materialSn: sku.materialSn,
    materialSupplierSn: materials.get(sku.materialId).supplierSn,
    materialImgUrl: sku.imgUrl,
    materialTypeName: sku.materialTypeName,
    materialSkuSupplierColor: sku.supplierColor,
    materialComposition: sku.composition,
    fabricType: sku.fabricType,
    colorName: sku.colorName,
    unitName: sku.unitName,
    propertyValueList: specs.flatMap(({ propertyValue = [] }) => propertyValue),
    specs,
  }
}
