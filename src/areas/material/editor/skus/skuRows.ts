import type { SelectedValueRow } from '@/areas/basedata'
import { MAXSKUNUM } from '@/common/constants'
import { FABRIC_TYPE } from '@/common/fabric'
import type { MaterialDetail, MaterialSku, MaterialSpecChoice } from '../../records/materials.api'
import type { ChosenSpec } from '../../specs/chosenSpec'
import { noPrices, type Prices } from '../materialDraft'

/** A SKU in the editor: new ones have no id. */
export interface SkuRow extends Prices {
  id?: number
  colorId: number
  colorName: string
  materialSkuRelationPropertyDTOList: MaterialSpecChoice[]
  supplierColor: string
  barcode: string
  /** Another one has its barcode. */
  isTaken?: boolean
  /** 1 enabled, 0 disabled. */
  state: number
}

export const specText = ({
  materialSkuRelationPropertyDTOList: choices,
}: Pick<MaterialSku, 'materialSkuRelationPropertyDTOList'>) =>
  (choices ?? []).map(({ propertyValue }) => propertyValue).join('-')

/** Each value of the first spec with each of the second, and so on. */
function combinations([spec, ...others]: readonly ChosenSpec[]): MaterialSpecChoice[][] {
  if (!spec) return [[]]
  const rest = combinations(others)
  return spec.selectSpecValueList.flatMap(({ id: propertyValueId, value: propertyValue }) =>
    rest.map(choices => [{ propertyNameId: spec.id, propertyValueId, propertyValue }, ...choices]),
  )
}

/** A SKU for each colour in each combination of values. */
export function skuRows(colors: readonly SelectedValueRow[], specs: readonly ChosenSpec[]): SkuRow[] {
  const variants = combinations(specs)
  return colors.flatMap(({ id: colorId, name: colorName }) =>
    variants.map(materialSkuRelationPropertyDTOList => ({
      ...noPrices(),
      colorId,
      colorName,
      materialSkuRelationPropertyDTOList,
      supplierColor: '',
      barcode: '',
      state: 1,
    })),
  )
}

export const isOverSkuLimit = (colors: readonly unknown[], specs: readonly ChosenSpec[]) =>
  specs.reduce((count, { selectSpecValueList }) => count * selectSpecValueList.length, colors.length) >
  MAXSKUNUM

export const specIdsOf = ([row]: readonly SkuRow[]) =>
  row?.materialSkuRelationPropertyDTOList.map(({ propertyNameId }) => propertyNameId) ?? []

/** Tells SKUs apart by their colour and their values in these specs. */
const keyOf = ({ colorId, materialSkuRelationPropertyDTOList: choices }: SkuRow, specIds: number[]) =>
  `${colorId} ${choices
    .filter(({ propertyNameId }) => specIds.includes(propertyNameId))
    .map(({ propertyValueId }) => propertyValueId)
    .sort((a, b) => a - b)
    .join('-')}`

/**
 * The new SKUs, with all that is known of the former ones: these go on under the same colour and values. Where a spec
 * is new, each goes on in the first SKU that extends it; where one is gone, none can.
 */
export function mergeSkuRows(rows: SkuRow[], former: readonly SkuRow[]): SkuRow[] {
  const specIds = specIdsOf(former)
  if (specIds.some(id => !specIdsOf(rows).includes(id))) return rows
  const known = new Map(former.map(row => [keyOf(row, specIds), row]))
  return rows.map(row => {
    const key = keyOf(row, specIds)
    const { colorName, materialSkuRelationPropertyDTOList } = row
    const same = known.get(key)
    known.delete(key)
    return same ? { ...same, colorName, materialSkuRelationPropertyDTOList } : row
  })
}

/** The SKUs of a saved material. */
export function skuRowsOf({ fabricType, materialSkuDTOList }: MaterialDetail): SkuRow[] {
  return materialSkuDTOList.map(sku => {
    const [convert] = sku.materialSkuUnitConvertList ?? []
    const price = sku.price ?? ''
    return {
      id: sku.id,
      colorId: sku.colorId,
      colorName: sku.colorName ?? '',
      materialSkuRelationPropertyDTOList: sku.materialSkuRelationPropertyDTOList,
      supplierColor: sku.supplierColor ?? '',
      barcode: sku.barcode ?? '',
      state: sku.state,
      price,
      purchasePrice: convert?.purchasePrice ?? '',
      fabricPrice: convert?.cleanClothPrice ?? '',
      meterPrice: fabricType === FABRIC_TYPE.WOVEN ? price : '',
    }
  })
}
