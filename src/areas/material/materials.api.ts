import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** How a material is bought: prices are those of a purchase unit. */
export interface MaterialUnitConvert {
  purchaseUnitId?: number
  purchaseUnitName?: string
  /** Base units in one purchase unit. */
  convertRate: number
  purchasePrice?: number
  /** Knit only: a kilogram without tube and shortfall. */
  cleanClothPrice?: number
}

/** The value that a material or one of its SKUs has in a spec. */
export interface MaterialSpecChoice {
  propertyNameId: number
  propertyName?: string
  propertyValueId: number
  propertyValue?: string
}

export interface MaterialColor {
  colorId: number
  colorName?: string
}

/** One colour of a material, with one value of each of its specs. */
export interface MaterialSku {
  id: number
  materialId: number
  colorId: number
  colorName?: string
  supplierColor?: string
  barcode?: string
  /** 1 enabled, 0 disabled. */
  state: number
  /** Of a base unit. */
  price?: number
  materialSkuRelationPropertyDTOList: MaterialSpecChoice[]
  materialSkuUnitConvertList?: MaterialUnitConvert[]
}

/** What only fabrics have: widths in cm, weights in kg, thickness in g/m². */
export interface FabricFigures {
  /** 1 knit, 2 woven. */
  fabricType?: number
  fabricWidth?: number
  gramWeight?: number
  composition?: string
  part?: string
  postProcess?: string
  /** Woven, in ounces. */
  qunce?: number
  /** Woven: the true length in percent of the stated one. */
  emptyGapRate?: number
  rollWeight?: number
  paperBucket?: number
  emptyGap?: number
  netWeight?: number
  /** Metres in a kilogram. */
  meterOutput?: number
}

export interface MaterialRecord extends FabricFigures {
  id: number
  name: string
  /** Its number. */
  sn: string
  barcode?: string
  imgUrl?: string
  /** 1 enabled, 2 disabled. */
  state: number
  remark?: string
  materialTypeId: number
  materialTypeName?: string
  /** Of its type: 1 when it is knit or woven. */
  enableFabricType?: number
  categoryId?: number
  categoryName?: string
  /** The base unit, in which stock is kept. */
  unitId?: number
  unitName?: string
  defaultSupplierId?: number
  defaultSupplierName?: string
  /** 1 when its SKUs have prices of their own. */
  enableSkuPrice: number
  /** Of a base unit. */
  price?: number
  materialUnitConvertList: MaterialUnitConvert[]
  materialRelationColorDTOList: MaterialColor[]
  materialRelationPropertyDTOList: MaterialSpecChoice[]
  materialSkuDTOList: MaterialSku[]
}

/** What a list of materials is asked for; unset conditions are left out. */
export interface MaterialQuery {
  /** In names, numbers and barcodes. */
  searchKey?: string
  id?: number
  barcode?: string
  /** 1 enabled, 2 disabled. */
  state?: number
  materialTypeId?: number
  categoryId?: number
  defaultSupplierId?: number
  /** 0 for those that have none. */
  fabricType?: number
  remark?: string
  /** Stock is that of this warehouse. */
  storehouseId?: number
}

/** Quantities in base units. */
export interface MaterialRow extends Omit<
  MaterialRecord,
  'materialRelationColorDTOList' | 'materialRelationPropertyDTOList' | 'materialSkuDTOList'
> {
  /** 1 fabric, 0 trim. */
  type: number
  /** The category at the top of its branch. */
  rootCategoryName?: string
  stockNumber: number
  sumAvailableNumber: number
  sumCost: number
}

export interface MaterialSums {
  sumStoredNumber: number
  sumAvailableNumber: number
  sumCost: number
}

/** A SKU as documents pick and scan it. */
export interface PickedMaterialSku extends MaterialSku {
  materialName: string
  materialSn: string
  imgUrl?: string
  skuBarCode?: string
  unitName?: string
  storedNumber: number
}

export const getMaterialList = endpoint<PagedList<MaterialRow>, MaterialQuery, Paging>(
  'material/getMaterialList',
)
export const getMaterialSum = endpoint<MaterialSums, MaterialQuery, Paging>('material/sum')
export const getMaterialDetail = endpoint<MaterialRecord, { id: number }>('material/getMaterialDetail')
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
