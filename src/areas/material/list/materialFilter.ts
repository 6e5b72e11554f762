import type { Storehouse } from '@/api/defaults.api'
import type { ChosenSupplier } from '@/areas/partner'
import type { ChosenCategory } from '@/kit/tree/category'
import type { MaterialCategory, MaterialType } from '../classes/classes.api'
import type { MaterialQuery } from '../records/materials.api'

/** What the user fills in; whole rows where a picker gave them. */
export interface MaterialFilterValues {
  storehouse?: Storehouse
  type?: MaterialType
  /** 1 knit, 2 woven, 0 neither; -1 for any. */
  fabricType: number
  category?: ChosenCategory<MaterialCategory>
  supplier?: ChosenSupplier
  remark: string
  /** 1 enabled, 2 disabled; 3 for either. */
  state: number
  lowestStock: number | ''
  highestStock: number | ''
  /** 0 hides what is out of stock. */
  showZero: number
}

const EITHER = 3
const ANY = -1

export const FABRIC_TYPES = [
  { value: ANY, text: '全部' },
  { value: 1, text: '针织' },
  { value: 2, text: '梭织' },
  { value: 0, text: '未设置' },
]
export const MATERIAL_STATES = [
  { value: EITHER, text: '全部' },
  { value: 1, text: '启用' },
  { value: 2, text: '禁用' },
]

/** Enabled materials, whatever they are. */
export const noMaterialFilter = (): MaterialFilterValues => ({
  fabricType: ANY,
  remark: '',
  state: 1,
  lowestStock: '',
  highestStock: '',
  showZero: 1,
})

const unless = <Value>(unset: Value, value: Value) => (value === unset ? undefined : value)

/** The conditions that are set, as a request takes them; those of the stock only where the user is asked for them. */
export function materialConditions(filter: MaterialFilterValues, ofStock = false): MaterialQuery {
  const { storehouse, type, category, supplier, remark, lowestStock, highestStock } = filter
  return {
    state: unless(EITHER, filter.state),
    materialTypeId: type?.id,
    fabricType: unless(ANY, filter.fabricType),
    categoryId: category?.id,
    defaultSupplierId: supplier?.id,
    remark: remark || undefined,
    ...(storehouse?.id && { storehouseId: storehouse.id, storehouseName: storehouse.name }),
    ...(ofStock && {
      storeNumberLow: lowestStock === '' ? undefined : lowestStock,
      storeNumberTop: highestStock === '' ? undefined : highestStock,
      showZero: filter.showZero,
    }),
  }
}
