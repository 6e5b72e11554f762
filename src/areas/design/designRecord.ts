import type {
  AttributeValue,
  GoodsExtra,
  GoodsMaterial,
  GoodsTechnique,
  StoredLocations,
} from '@/areas/goods'
import type { WorkProcessNode } from '@/areas/nodes'
import type { AttachmentRecord } from '@/common/attachments'

/** The head of a design. Names that begin with `design` tell what the server has looked up. */
export interface DesignHeader {
  id: number
  name: string
  designSn: string
  goodsSn?: string
  barCode?: string
  supplierSn?: string
  /** Absent for who may not see them. */
  tagPrice?: number
  retailPriceFactory?: number
  costPrice?: number
  /** 1 own design, 2 bought, 3 from outside, 4 a changed style. */
  sampleSource?: number
  devTime?: number
  designClientName?: string
  designPlanName?: string
  designBrandName?: string
  designCategoryName?: string
  designStyleName?: string
  designSeasonName?: string
  designRangesName?: string
  /** 0 for everybody, 1 men, 2 women. */
  sex?: number
  /** The second half of a year ends in ".5". */
  year?: string
  gramWeight?: number
  composition?: string
  silhouette?: string
  designDesignerName?: string
  designPatternMakerName?: string
  followerName?: string
  designFactoryName?: string
  executeStandardName?: string
  securityTypeName?: string
  /** Whether it has become a style for bulk production, by `convertGoodsStates`. */
  convertGoodsState?: number
  remark?: string
  /** 1 when locations are kept by SKU. */
  enableSkuStorageLocation?: number
  designHandlerName?: string
  createTime?: number
  designLastHandlerName?: string
  updateTime?: number
}

/** One colour and size of a design. */
export interface DesignSku {
  id: number
  colorId: number
  designSkuColorName: string
  sizeId: number
  designSkuSizeName: string
  designBarCode?: string
  /** Its colour or its size is switched off for the design. */
  isDisable?: boolean
}

/** What a warehouse holds of a SKU. */
export interface DesignSkuStored {
  skuId: number
  storehouseId: number
  number: number
  /** With what is lent and will come back. */
  availableNumber: number
  produceInNumber?: number
}

/** How much of a material SKU goes into one piece of a SKU of the design. */
export interface DesignMaterial extends Omit<GoodsMaterial, 'goodsSkuDTO' | 'materialSkuDTO'> {
  materialName: string
  materialUnitName?: string
  materialSkuDTO: {
    colorName?: string
    number?: number
    materialSn?: string
    materialSkuRelationPropertyDTOList?: { propertyValue?: string }[]
  }
  designSkuDTO: Pick<DesignSku, 'colorId' | 'designSkuColorName' | 'sizeId' | 'designSkuSizeName'>
}

export type DesignWorkProcess = Pick<
  WorkProcessNode,
  'id' | 'workProcessName' | 'reportType' | 'core' | 'price' | 'isHidePrice' | 'leaders'
>

/** A measured part of the garment. */
export interface DesignPart {
  name: string
  measureMethod?: string
  errorRange?: number
  gradingDifference?: string | number
  designPartSizeLengths?: { sizeId: number; length?: number }[]
}

/** A whole design; a part without entries may be absent. */
export interface DesignRecord {
  design: DesignHeader
  goodsExtra?: GoodsExtra
  designExtra?: { /** The client's number for the style. */ customDesignSn?: string }
  designSkus?: DesignSku[]
  designImgs?: { url: string }[]
  designAttachments?: AttachmentRecord[]
  designWorkProcesses?: DesignWorkProcess[]
  designWorkProcessAttachments?: AttachmentRecord[]
  designMaterials?: DesignMaterial[]
  designParts?: DesignPart[]
  designTechniques?: GoodsTechnique[]
  storehouseStoreLocations?: StoredLocations[]
  businessAttributeValues?: AttributeValue[]
  /** The warehouses whose stock is shown, in their order. */
  validStorehouses?: { id: number; name: string }[]
  designSkuStoreds?: DesignSkuStored[]
}
