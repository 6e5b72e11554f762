import { endpoint } from '@/api/endpoint'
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

export const queryMaterialStored = endpoint<MaterialStoreGroup[], { materialId: number }>(
  'material/stored/queryMaterialStored',
)

export interface MaterialSkuStock {
  materialSkuId: number
  /** In all warehouses. */
  totalAvailableNumber: number
  /** In the one that was asked for. */
  storehouseAvailableNumber: number
}

export const selectMaterialStoredList = endpoint<
  MaterialSkuStock[],
  { materialSkuIds: number[]; storehouseId?: number }
>('material/stored/selectMaterialStoredList')
