/** A measured part of the garment, with its length in each size. */
export interface GoodsPart {
  id?: number
  goodsId?: number
  name: string
  measureMethod?: string
  /** Allowed either way. */
  errorRange?: number
  errorRangeStr?: string
  /** From one size to the next. */
  gradingDifference?: string | number
  /** Some have no measures yet. */
  goodsPartSizeLengthList?: GoodsPartSizeLength[]
}

export interface GoodsPartSizeLength {
  sizeId: number
  sizeName: string
  length?: number
  /** The length again, as it is sent. */
  lengthStr?: string
}

export interface GoodsTechnique {
  name: string
  description?: string
}
