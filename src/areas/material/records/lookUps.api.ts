import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { MaterialQuery, MaterialRecord, MaterialSku } from './materials.api'

/** A SKU as documents pick and scan it. */
export interface PickedMaterialSku extends MaterialSku {
  materialName: string
  materialSn: string
  imgUrl?: string
  skuBarCode?: string
  unitName?: string
  storedNumber: number
}

/** For documents: with the stock of each SKU in the warehouse, or in all. */
export const getMaterialInfo = endpoint<
  MaterialRecord & { totalStoredNumber: number; materialSkuDTOList: PickedMaterialSku[] },
  { id: number; state?: number; storehouseId?: number }
>('material/getMaterialInfo')

export const getMaterialSkuList = endpoint<
  PagedList<PickedMaterialSku>,
  MaterialQuery & { skuBarcode?: string },
  Paging
>('material/getMaterialSkuList')

/** Nothing when no material has the barcode; 0 is an id. */
export const getMaterialIdByBarcode = endpoint<number, void, { barcode: string }>(
  'material/getMaterialIdByBarcode',
  { optional: true },
)

export const getMaterialImgList = endpoint<{ url: string }[], void, { materialSn: string }>(
  'material/getMaterialImgList',
)
