import type { GoodsRecord } from '@/areas/goods/record/goodsRecord'
import { Collection } from '../collection'
import { skusOf, styles } from './styles'
import { sizes } from '../colorsAndSizes'

/** What a style holds beside its head, SKUs, materials and nodes; by the style's id. */
export interface StyleBlocks extends Omit<
  GoodsRecord,
  'goodsDTO' | 'goodsSkuDTOList' | 'goodsMaterialList' | 'goodsWorkProcessVOList' | 'storehouseStoreLocations'
> {
  id: number
  /** The order in which colours and sizes are shown. */
  colorSortList?: number[]
  sizeSortList?: number[]
  /** The SKUs that lie at a location, by its id, where locations are kept by SKU. */
  locationSkus?: Record<number, number[]>
}

export const styleBlocks = new Collection<StyleBlocks>('商品')

/** From the smallest size on, in cm. */
const MEASURES: [part: string, method: string, length: number, step: number][] = [
  ['衣长', '肩颈点至下摆', 58, 2],
  ['胸围', '腋下 2.5 cm 处，一周', 84, 4],
]

for (const { id, imgUrl = '' } of styles.all()) {
  const sizeIds = [...new Set(skusOf(id).map(({ sizeId }) => sizeId))]
  styleBlocks.put({
    id,
    goodsImgVOList: [{ id, url: imgUrl, isMain: 1, showOrder: 0 }],
    goodsPartList:
      sizeIds.length < 2
        ? []
        : MEASURES.map(([name, measureMethod, length, gradingDifference], index) => ({
            id: id * 10 + index,
            name,
            measureMethod,
            errorRange: 1,
            gradingDifference,
            goodsPartSizeLengthList: sizeIds.map((sizeId, place) => ({
              sizeId,
              sizeName: sizes.get(sizeId).name,
              length: length + place * gradingDifference,
            })),
          })),
    goodsTechniqueList: [
      { name: '针距', description: '平车 3 cm 12 针，锁边 3 cm 14 针' },
      { name: '整烫', description: '中温蒸汽，不得有极光' },
    ],
  })
}
