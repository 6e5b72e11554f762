import type { SelectedValueRow, Unit } from '@/areas/basedata'
import type { ChosenSupplier } from '@/areas/partner'
import type { UploadItem } from '@/common/attachments'
import { FABRIC_TYPE, netWeight } from '@/common/fabric'
import { named } from '@/common/lists'
import { isEmptyValue } from '@/common/values'
import type { ChosenCategory } from '@/kit/tree/category'
import type { MaterialType } from '../classes/classes.api'
import type { MaterialDetail, MaterialSpecChoice } from '../records/materials.api'
import type { ChosenSpec } from '../specs/chosenSpec'

/** Empty as long as nobody has entered it. */
export type Amount = number | ''

const NONE = '' as Amount

/** Of a material, or of one of its SKUs. */
export const noPrices = () => ({
  /** Of a purchase unit. */
  purchasePrice: NONE,
  /** Of a base unit. */
  price: NONE,
  /** Knit: a kilogram without tube and shortfall. */
  fabricPrice: NONE,
  /** Woven: a metre that is really there. */
  meterPrice: NONE,
})

export type Prices = ReturnType<typeof noPrices>

type Named = Pick<Unit, 'id' | 'name'> | undefined

/** A material as its editor holds it. */
export const newDraft = () => ({
  ...noPrices(),
  id: undefined as number | undefined,
  name: '',
  type: undefined as MaterialType | undefined,
  /** As its type says; without a type, as the last one said. */
  enableFabricType: 0,
  /** 1 knit, 2 woven, 0 for none yet. */
  fabricType: 0,
  sn: '',
  barcode: '',
  category: undefined as ChosenCategory | undefined,
  purchaseUnit: undefined as Named,
  conversionRate: 1 as Amount,
  unit: undefined as Named,
  /** 1 when the SKUs have prices of their own. */
  enableSkuPrice: 0,
  defaultSupplier: undefined as ChosenSupplier | undefined,
  supplierSn: '',
  colors: [] as SelectedValueRow[],
  specs: [] as ChosenSpec[],

  fabricWidth: NONE,
  composition: '',
  postProcess: '',
  part: '',
  gramWeight: NONE,
  qunce: NONE,
  emptyGapRate: NONE,
  meterOutput: NONE,
  rollWeight: NONE,
  paperBucket: NONE,
  /** Net. */
  weight: NONE,
  emptyGap: NONE,

  multiplyingPower: 100 as Amount,
  roundWay: 0,
  /** 1 enabled, 2 disabled. */
  state: 1,
  remark: '',
  images: [] as UploadItem[],
  files: [] as UploadItem[],
})

export type MaterialDraft = ReturnType<typeof newDraft>

/** The specs to which chosen values belong, in the order in which they come up. */
function specsOf(choices: MaterialSpecChoice[]) {
  const specs = new Map<number, ChosenSpec>()
  for (const choice of choices) {
    const { propertyNameId, propertyName = '', propertyValueId, propertyValue = '', state = 1 } = choice
    const spec = specs.get(propertyNameId) ?? {
      id: propertyNameId,
      name: propertyName,
      selectSpecValueList: [],
    }
    spec.selectSpecValueList.push({ id: propertyValueId, value: propertyValue, state })
    specs.set(propertyNameId, spec)
  }
  return [...specs.values()]
}

export function draftOf(material: MaterialDetail): MaterialDraft {
  const { materialTypeId, materialTypeName = '', enableFabricType = 0, fabricType, rollWeight } = material
  const [convert] = material.materialUnitConvertList
  const draft: MaterialDraft = { ...newDraft(), multiplyingPower: '' }
  // Most fields have the same name on both sides.
  const same = Object.entries(material).filter(([field, value]) => field in draft && !isEmptyValue(value))
  return {
    ...draft,
    ...Object.fromEntries(same),
    type: materialTypeId < 0 ? undefined : { id: materialTypeId, name: materialTypeName, enableFabricType },
    category: named(material.categoryId, material.categoryName),
    purchaseUnit: named(convert?.purchaseUnitId, convert?.purchaseUnitName),
    unit: named(material.unitId, material.unitName),
    defaultSupplier: named(material.defaultSupplierId, material.defaultSupplierName),
    conversionRate: convert?.convertRate ?? '',
    purchasePrice: convert?.purchasePrice ?? '',
    fabricPrice: convert?.cleanClothPrice ?? '',
    meterPrice: fabricType === FABRIC_TYPE.WOVEN ? (material.price ?? '') : '',
    weight: material.netWeight ?? (rollWeight ? netWeight(rollWeight, material) : ''),
    colors: material.materialRelationColorDTOList.map(color => ({
      id: color.colorId,
      name: color.colorName ?? '',
      status: color.colorState,
      colorGroupId: color.colorGroupId,
    })),
    specs: specsOf(material.materialRelationPropertySortDTOList.flat()),
    images: material.materialImgDTOList ?? [],
    files: material.materialAttachmentDTOList ?? [],
  }
}
