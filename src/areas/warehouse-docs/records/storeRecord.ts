import type { FabricFigures } from '@/areas/material'

/** What a list of pending or posted records is asked for; unset conditions are left out. */
export interface StoreRecordQuery {
  businessTimeBegin?: Date | number | null
  businessTimeEnd?: Date | number | null
  state?: number
  stateSet?: readonly number[]
  searchKey?: string
  supplierId?: number
  storehouseId?: number
  handlerId?: number
  remark?: string
}

/** Quantities in the unit of the purchase or the return, the others in base units. */
interface StoreRecordSums {
  sumStoreInNumber?: number
  sumStoreWinNumber?: number
  sumStoreOutNumber?: number
  sumStoreWoutNumber?: number
  sumPurchaseStoreInNumber?: number
  sumPurchaseStoreWinNumber?: number
  sumPurchaseStoreOutNumber?: number
  sumPurchaseStoreWoutNumber?: number
}

interface StoreRecord {
  ordersSn: string
  /** The document that it comes from, and the kind of that. */
  businessSn: string
  businessItem: number
  state: number
  supplierId?: number
  supplierName?: string
  /** Which the material enters or leaves. */
  storehouseId: number
  storehouseName?: string
  remark?: string
  businessTime: number
}

export interface StoreRecordRow extends StoreRecord, StoreRecordSums {
  materials?: { materialName: string; materialSn: string }[]
  /** For which a purchase was made. */
  purchaseProduceOrders?: { produceOrdersSn: string }[]
}

export interface StoreRecordOrder extends StoreRecord {
  updateTime: number
}

/** What a line says of its material. */
export interface StoredMaterialFacts extends Pick<FabricFigures, 'fabricType'> {
  materialId: number
  materialSkuId: number
  materialName: string
  materialSn: string
  materialSupplierSn?: string
  materialImgUrl?: string
  materialTypeName?: string
  materialSkuSupplierColor?: string
  materialComposition?: string
  colorName?: string
  /** Empty without specs. */
  propertyValueList?: string[]
  /** The base unit. */
  unitName?: string
}

export interface SpecValue {
  propertyValue?: string
}

/** What was weighed and measured of a fabric as it arrived; weights in kg, widths in cm. */
export interface ArrivedFabric {
  /** Rolls. */
  cloth?: number | ''
  /** Of one roll. */
  paperBucket?: number | ''
  emptyGap?: number | ''
  /** Without tubes and shortfall. */
  weight?: number | ''
  meterOutput?: number | ''
  fabricWidth?: number | ''
  gramWeight?: number | ''
  qunce?: number | ''
}
