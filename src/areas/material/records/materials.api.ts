import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'

/** How a material is bought: prices are those of a purchase unit. */
export interface MaterialUnitConvert {
  purchaseUnitId?: number
  purchaseUnitName?: string
  /** Base units in one purchase unit. */
  convertRate: number
  /** Sent empty by who may not see it: the server keeps its own. */
  purchasePrice?: number | ''
  /** Knit only: a kilogram without tube and shortfall. */
  cleanClothPrice?: number
}

/** The value that a material or one of its SKUs has in a spec. */
export interface MaterialSpecChoice {
  /** Of the choice itself. */
  id?: number
  propertyNameId: number
  propertyName?: string
  propertyValueId: number
  propertyValue?: string
  propertyValueGroupId?: number
  isDefault?: number
  /** Of the value: 1 enabled, 0 disabled. */
  state?: number
}

export interface MaterialColor {
  /** Of the choice itself. */
  id?: number
  colorId: number
  colorName?: string
  colorGroupId?: number
  /** 1 enabled, 0 disabled. */
  colorState?: number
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
  /** The first of its pictures. */
  imgUrl?: string
  /** 1 enabled, 2 disabled. */
  state: number
  remark?: string
  /** -1 for none; 0 is an id. */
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
  /** What the supplier calls it. */
  supplierSn?: string
  /** In percent of what an order needs, when it is picked. */
  multiplyingPower?: number
  /** How picked quantities are rounded up: 1 to tens, 2 to hundreds, 3 to thousands. */
  roundWay?: number
  /** 1 when its SKUs have prices of their own. */
  enableSkuPrice: number
  /** Of a base unit. */
  price?: number
  materialUnitConvertList: MaterialUnitConvert[]
  materialRelationColorDTOList: MaterialColor[]
  materialRelationPropertyDTOList: MaterialSpecChoice[]
  materialSkuDTOList: MaterialSku[]
  materialImgDTOList?: AttachmentRecord[]
  materialAttachmentDTOList?: AttachmentRecord[]
}

/** One material, whole. */
export interface MaterialDetail extends MaterialRecord {
  /** Its values spec by spec, in the order in which they are shown. */
  materialRelationPropertySortDTOList: MaterialSpecChoice[][]
  /** Ordered, but not sent yet. */
  waitSendNumber: number
  /** Sent, but not received yet. */
  waitTakeNumber: number
  /** Production orders to which it is being issued. */
  issueUnderwayOrderCount: number
}

export const getMaterialDetail = endpoint<MaterialDetail, { id: number }>('material/getMaterialDetail')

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
  storehouseName?: string
  /** Those that a production order needs. */
  produceOrdersSn?: string
  /** 1 for those that are being issued, or that can be. */
  isUnderwayIssue?: 1
  isAbleIssue?: 1
  /** Bounds of the stock; 0 hides what is out of stock. */
  storeNumberLow?: number
  storeNumberTop?: number
  showZero?: number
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
  minSkuPrice?: number
  maxSkuPrice?: number
  stockNumber: number
  sumAvailableNumber: number
  /** Waiting to be stored in, and out. */
  sumWinNumber: number
  sumWoutNumber: number
  waitSendNumber: number
  waitTakeNumber: number
  sumCost?: number
}

export interface MaterialSums {
  sumStoredNumber: number
  sumAvailableNumber: number
  sumCost?: number
  /** Materials that are being issued, and that can be. */
  underwayIssueCount: number
  ableIssueCount: number
}

export const getMaterialList = endpoint<PagedList<MaterialRow>, MaterialQuery, Paging>(
  'material/getMaterialList',
)
export const getMaterialSum = endpoint<MaterialSums, MaterialQuery>('material/sum')
