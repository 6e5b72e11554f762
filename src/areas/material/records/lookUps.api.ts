import { endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { FabricFigures, MaterialQuery, MaterialRecord, MaterialRow, MaterialSku } from './materials.api'

/** A SKU as documents pick and scan it: with what it has from its material. */
export interface PickedMaterialSku extends MaterialSku, FabricFigures {
  materialName: string
  materialSn: string
  imgUrl?: string
  skuBarCode?: string
  materialTypeId?: number
  materialTypeName?: string
  unitId?: number
  unitName?: string
  storedNumber?: number
}

/** One material for documents, with the stock of each SKU in the warehouse, or in all. */
export interface MaterialInfo extends Omit<MaterialRecord, 'materialSkuDTOList'> {
  totalStoredNumber: number
  minSkuPrice?: number
  maxSkuPrice?: number
  materialSkuDTOList: (MaterialSku & { storedNumber?: number })[]
}

/** Whole when it was picked; a screen may know no more than id and name. */
export type ChosenMaterial = Pick<MaterialInfo, 'id' | 'name'> & Partial<MaterialInfo>

export const getMaterialInfo = endpoint<MaterialInfo, { id: number; state?: number; storehouseId?: number }>(
  'material/getMaterialInfo',
)

/** A stock check of materials: its number, and the record under which its counts are kept. */
export interface MaterialStockCheck {
  storeOrdersSn: string
  affiliationId: number
}

/** What the stock check has counted so far; absent for a material that nobody has counted. */
export interface CountedMaterial extends MaterialRow {
  sumStoreOrderSkuNumber?: number | null
  storeOrderSkuList?: { materialSkuId: number; number: number }[] | null
}

export const getMaterialListForStoreOrder = endpoint<
  PagedList<CountedMaterial>,
  MaterialQuery & MaterialStockCheck,
  Paging
>('material/getMaterialListForStoreOrder')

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

export const getMaterialImgList = listEndpoint<{ url: string }, void, { materialSn: string }>(
  'material/getMaterialImgList',
)
