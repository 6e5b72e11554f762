import type { DesignNode } from '../nodes/designNode'

export const DESIGN_ORDER_STATUS = {
  DIDNTSTART: 1,
  PROCESSING: 2,
  COMPLETE: 3,
  PAPER_TRASH: 4,
  REVOKE: 9,
  AUDITING: 10,
  AUDIT_REJECT: 12,
} as const

/** What is late: the pattern, or the sewing of the sample. */
export const OVERDUE = { PATTERN: 1, VEHICLE: 2 } as const

export const DESIGN_ORDER_TYPES = [
  { value: 1, text: '客订' },
  { value: 2, text: '开发款' },
]

export const DESIGN_ORDER_MODES = [
  { value: 1, text: '自主打样' },
  { value: 2, text: '外发打样' },
  { value: 3, text: '共同打样' },
]

/** What orders and their designs are told by. */
interface DesignNames {
  designDesignerName?: string
  designBrandName?: string
  designSeasonName?: string
  designRangesName?: string
}

interface DesignOrderHead {
  id: number
  designOrderSn: string
  /** See `DESIGN_ORDER_STATUS`. */
  state: number
  /** See `DESIGN_ORDER_TYPES`; 0 for none. */
  type?: number
  designOrderSerialName?: string
  designOrderImgUrl?: string
  /** When the order was given. */
  businessTime?: number
  /** When it is expected to be done. */
  finishTime?: number
  clientName?: string
  followUserName?: string
  remark?: string
  /** Why it was scrapped. */
  abolishExplain?: string
}

/** Asks the design room for the sample of one design. */
export interface DesignOrder extends DesignOrderHead, DesignNames {
  designName?: string
  designGoodsSn?: string
  designNodeList?: DesignNode[]
}

/** How many samples are wanted of one SKU of the design. */
export interface DesignOrderLine {
  designId: number
  /** Both are the id of the design's SKU. */
  designSkuId: number
  skuId: number
  colorId: number
  colorName: string
  sizeId: number
  sizeName: string
  number: number
}

export interface DesignOrderDetail {
  designOrder: DesignOrderHead & { /** See `DESIGN_ORDER_MODES`; 0 for none. */ designOrderMode?: number }
  design: DesignNames & { name?: string; goodsSn?: string }
  designOrderDtList?: DesignOrderLine[]
}

/** The order as lists have it, with the names that stand on its design. */
export function orderOfDetail({ designOrder, design }: DesignOrderDetail): DesignOrder {
  // The design comes whole: its own id, remark and client are not those of the order.
  return {
    ...designOrder,
    designName: design.name,
    designGoodsSn: design.goodsSn,
    designDesignerName: design.designDesignerName,
    designBrandName: design.designBrandName,
    designSeasonName: design.designSeasonName,
    designRangesName: design.designRangesName,
  }
}
