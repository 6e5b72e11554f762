import { endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { MaterialSku } from './materials.api'

/** What one warehouse holds of a material. */
export interface MaterialStoreGroup {
  storehouseName: string
  materialStoredDTOList: {
    storehouseId: number
    materialSkuId: number
    number: number
    availableNumber: number
    materialSkuDTO: MaterialSku
  }[]
}

export const queryMaterialStored = listEndpoint<MaterialStoreGroup, { materialId: number }>(
  'material/stored/queryMaterialStored',
)

export interface MaterialSkuStock {
  materialSkuId: number
  /** In all warehouses. */
  totalAvailableNumber: number
  /** In the one that was asked for. */
  storehouseAvailableNumber: number
}

export const selectMaterialStoredList = listEndpoint<
  MaterialSkuStock,
  { materialSkuIds: number[]; storehouseId?: number }
>('material/stored/selectMaterialStoredList')

/** What lies in one warehouse, whatever is still to come in or to go out. */
export const selectMaterialStoredInfoList = listEndpoint<
  { materialSkuId: number; number: number },
  { materialSkuIds: number[]; storehouseId: number }
>('material/stored/selectMaterialStoredInfoList')

/** What went into a warehouse or out of it. */
export interface MaterialStoredRecord {
  id: number
  colorName?: string
  /** The values of its specs, if it has any. */
  skuProperty?: string[]
  businessItemName: string
  /** The document that moved it. */
  businessSn: string
  number: number
  /** Left behind. */
  numberStored: number
  createTime: number
}

export const queryMaterialStoredRecords = endpoint<
  PagedList<MaterialStoredRecord>,
  {
    storehouseId: number
    materialId: number
    businessTimeBegin: Date | string
    businessTimeEnd: Date | string
    /** Empty for all. */
    colorIds: number[]
    propertyValueIds: number[]
  },
  Paging
>('material/stored/queryMaterialStoredRecords')
