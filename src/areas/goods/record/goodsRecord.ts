import type { NodeAudit, WorkProcessNode, WorkProcessNodeBody } from '@/areas/nodes'
import type { AttachmentRecord } from '@/common/attachments'
import type { AttributeValue } from '../attributes/attributes.api'
import type { GoodsMaterial, GoodsMaterialBody } from '../bom/bom.api'
import type { StoredLocations } from '../goodsLists.api'
import type { GoodsPart, GoodsTechnique } from '../instructions/instructions'

type Reference =
  | 'client'
  | 'bland'
  | 'category'
  | 'season'
  | 'ranges'
  | 'patternMaker'
  | 'follower'
  | 'factory'
  | 'executeStandard'
  | 'securityType'

/** What a style points to. The names come with the record and are not sent. */
type References = { [Name in Reference as `${Name}Id`]?: number } & {
  [Name in Reference as `${Name}Name`]?: string
}

/** Absent for who may not see them, and when they are not set. */
export interface GoodsPrices {
  tagPrice?: number
  retailPriceFactory?: number
  costPrice?: number
  tradePrice?: number
  retailPriceArea?: number
}

/** The head of a style, as it is loaded and as it is saved. */
export interface GoodsHeader extends References, GoodsPrices {
  id?: number
  name: string
  goodsSn: string
  barCode?: string
  designSn?: string
  supplierSn?: string
  /** 1 own design, 2 bought, 3 from outside, 4 a changed style. */
  sampleSource?: number
  devTime?: number
  /** 0 for everybody, 1 men, 2 women. */
  sex?: number
  /** Loaded as text; the second half of a year ends in ".5". */
  year?: number | string
  designer?: number
  designerName?: string
  gramWeight?: number | string
  composition?: string
  remark?: string
  /** Of the first picture. */
  imgUrl?: string
  /** 1 enabled, 0 disabled. */
  isOnSale?: number
  /** 1 when each SKU has a barcode of its own. */
  enableSkuBarCode?: number
  /** 1 when locations are kept by SKU. */
  enableSkuStorageLocation?: number
}

/** What only the server writes into the head. */
export interface GoodsHistory {
  /** 1 while nobody may change the bill of material. */
  bomState?: number
  createBy?: string
  createTime?: number
  updateBy?: string
  updateTime?: number
  /** Of samples alone. */
  planName?: string
  styleName?: string
  silhouette?: string
}

export interface GoodsExtra {
  /** The client's number for the style. */
  customDesignSn?: string
  firstOrderCount?: number
  firstOrderTime?: number
  reorderOrderTime?: number
  /** A text of the server's: whether the style was ordered again. */
  reorderOrderInfo?: string
}

export interface GoodsSkuLine {
  id: number
  goodsId?: number
  colorId: number
  colorName?: string
  sizeId: number
  sizeName?: string
  skuBarCode?: string
  isDisable?: number
}

export interface GoodsPicture {
  id?: number
  name?: string
  url: string
  showOrder?: number
  /** 1 for the first. */
  isMain?: number
}

export interface GoodsColorPicture {
  colorId: number
  name?: string
  url: string
  showOrder?: number
}

/** A whole style as the server gives it; a part without entries may be absent. */
export interface GoodsRecord {
  goodsDTO: GoodsHeader & GoodsHistory & { id: number }
  goodsExtra?: GoodsExtra
  goodsSkuDTOList?: GoodsSkuLine[]
  goodsImgVOList?: GoodsPicture[]
  goodsColorImgList?: GoodsColorPicture[]
  goodsAttachmentVOList?: AttachmentRecord[]
  goodsMaterialList?: GoodsMaterial[]
  goodsWorkProcessVOList?: WorkProcessNode[]
  workProcessAuditInfo?: NodeAudit
  goodsWorkProcessAttachmentList?: AttachmentRecord[]
  goodsPartList?: GoodsPart[]
  goodsTechniqueList?: GoodsTechnique[]
  goodsTechniqueAttachmentList?: AttachmentRecord[]
  storehouseStoreLocations?: StoredLocations[]
  businessAttributeValues?: AttributeValue[]
}

/** A whole style as it is sent. */
export interface GoodsBody extends Omit<
  GoodsRecord,
  | 'goodsDTO'
  | 'goodsSkuDTOList'
  | 'goodsMaterialList'
  | 'goodsWorkProcessVOList'
  | 'workProcessAuditInfo'
  | 'goodsTechniqueList'
  | 'goodsTechniqueAttachmentList'
> {
  goodsVO: GoodsHeader
  /** Only with a new style: 1 also enters it into the linked inventory system. */
  syncIs?: number
  /** All colours and sizes in their order, disabled ones too. */
  colorSortList: number[]
  sizeSortList: number[]
  /** 1 when a colour or size has taken the place of another one. */
  isEditSkuColorAndSize?: number
  goodsExtra: GoodsExtra & {
    /** 1 when the day was set by hand, which ends its keeping by the server. */
    isEditedFirstOrderTime?: number
    isEditedReorderOrderTime?: number
  }
  goodsSkuVOList: (Omit<GoodsSkuLine, 'id'> & { id?: number })[]
  deleteGoodsSkuIds: number[]
  goodsWorkProcessVOList: WorkProcessNodeBody[]
  deleteGoodsWorkProcessIds: number[]
  goodsMaterialList: GoodsMaterialBody[]
}
