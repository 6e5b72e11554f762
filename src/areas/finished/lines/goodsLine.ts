import { groupBy } from '@/common/lists'
import type { LineGroup } from '@/kit/document/itemLines'

/** One colour and size of a style, as documents about finished goods tell it. */
export interface GoodsLineFacts {
  goodsId: number
  goodsSn?: string
  goodsName?: string
  goodsImgUrl?: string
  /** The same, from some lists. */
  imgUrl?: string
  skuId: number
  colorId?: number
  colorName?: string
  sizeId?: number
  sizeName?: string
  skuBarCode?: string
}

/** The styles in the order of their first line, each with its lines. */
export function byGoods<Line extends GoodsLineFacts>(lines: readonly Line[]): LineGroup<Line>[] {
  return [...groupBy(lines, ({ goodsId }) => goodsId).values()].flatMap(own => {
    const [first] = own
    if (!first) return []
    const { goodsId: key, goodsName: name = '', goodsSn: sn, imgUrl, goodsImgUrl: picture = imgUrl } = first
    return { key, name, sn, picture, lines: own }
  })
}

export const COLOR_AND_SIZE = [
  { title: '颜色', of: ({ colorName }: GoodsLineFacts) => colorName },
  { title: '尺码', of: ({ sizeName }: GoodsLineFacts) => sizeName },
]
export const WITH_BARCODE = [
  ...COLOR_AND_SIZE,
  { title: '单品条码', of: ({ skuBarCode }: GoodsLineFacts) => skuBarCode, small: true },
]
