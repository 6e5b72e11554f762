/*
 * Turns the colours and spec choices of a material into axes of one shape. A caller can then list
 * the values of an axis and read a SKU's place on it through `valueOf`, without telling colour
 * from spec. Both sides meet by id, names being for display.
 */
import { uniqueIdNamePairs } from '@/common/lists'
import type { MaterialInfo } from '../records/lookUps.api'
import type { MaterialSku } from '../records/materials.api'

export interface AxisValue {
  id: number
  name?: string
  isDefault?: number
}

/** What the SKUs of a material differ in: colour, or one of its specs. */
export interface SkuAxis {
  name: string
  values: AxisValue[]
  valueOf(sku: MaterialSku): number | undefined
}

/** Colour first, then the specs in their order. */
export function skuAxes({
  materialRelationColorDTOList: colors,
  materialRelationPropertyDTOList: choices,
}: Pick<MaterialInfo, 'materialRelationColorDTOList' | 'materialRelationPropertyDTOList'>): SkuAxis[] {
  const color: SkuAxis = {
    name: '颜色',
    values: uniqueIdNamePairs(colors, 'colorId', 'colorName'),
    valueOf: sku => sku.colorId,
  }
  const specs = uniqueIdNamePairs(choices, 'propertyNameId', 'propertyName').map(
    ({ id: spec, name = '' }): SkuAxis => ({
      name,
      values: choices
        .filter(({ propertyNameId }) => propertyNameId === spec)
        .map(({ propertyValueId: id, propertyValue, isDefault }) => ({ id, name: propertyValue, isDefault })),
      // Undefined when the SKU has no choice for this spec.
      valueOf: sku =>
        sku.materialSkuRelationPropertyDTOList.find(({ propertyNameId }) => propertyNameId === spec)
          ?.propertyValueId,
    }),
  )
  // Colour is there even without specs, so the result is never empty.
  return [color, ...specs]
}
