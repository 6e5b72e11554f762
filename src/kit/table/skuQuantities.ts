/** One colour and size of a style, as quantity tables show it. */
export interface QuantitySku {
  skuId: number
  colorId?: number
  colorName?: string
  sizeId?: number
  sizeName?: string
  skuBarCode?: string
  goodsImgUrl?: string
}

/** Pieces by SKU id; a SKU without an entry has none. */
export type Quantities = Map<number, number>
