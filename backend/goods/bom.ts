import type { GoodsMaterialBody } from '@/areas/goods/bom/bom.api'
import { Collection } from '../collection'
import { idOf } from '../dictionaries/Dictionary'
import { brands } from '../dictionaries'
import { skusOf, styles } from './styles'

/** How much of a material SKU one piece of a SKU takes. What it does not say is as the material has it. */
export interface StoredUsage extends Omit<GoodsMaterialBody, 'goodsColorId' | 'goodsSizeId'> {
  id: number
  goodsId: number
  goodsSkuId: number
}

export const usages = new Collection<StoredUsage>('物料BOM')

/** Metres of fabric in a piece, by style; the colours of the fabric are those of the style. */
const FABRICS: [styleId: number, fabricId: number, metres: number][] = [
  [1, 1, 0.6],
  [2, 3, 0.8],
  [3, 4, 0.9],
  [4, 5, 0.6],
  [5, 14, 0.9],
  [6, 12, 0.7],
  [10, 13, 1.1],
  [17, 2, 0.6],
  [19, 9, 1.9],
  [20, 17, 1.3],
  [22, 11, 1.6],
  [24, 8, 1.2],
  [30, 15, 1.8],
  [37, 7, 1.2],
  [38, 6, 0.45],
  [40, 10, 1.5],
  [46, 16, 1.7],
  [48, 16, 1.6],
]

const [THREAD, CARE_LABEL, TAG, BAG] = [29, 39, 41, 43]
const LABELS: [brand: string, materialId: number][] = [
  ['锦程优品', 35],
  ['云汀里', 36],
  ['小麦田童装', 37],
  ['岸北工装', 38],
]
/** Of a material without specs, in the colour that all have. */
const onlySkuOf = (materialId: number) => materialId * 100 + 1

for (const [goodsId, fabricId, metres] of FABRICS) {
  const skus = skusOf(goodsId)
  const colorIds = [...new Set(skus.map(({ colorId }) => colorId))]
  const label = LABELS.find(([brand]) => idOf(brands, brand) === styles.get(goodsId).blandId)?.[1]
  // The style in thirty colours and fifteen sizes has its fabric alone.
  const trims = colorIds.length > 20 ? [] : [label ?? CARE_LABEL, CARE_LABEL, TAG, BAG]
  for (const { id: goodsSkuId, colorId } of skus) {
    const enter = (materialId: number, materialSkuId: number, number: number) =>
      usages.insert({ goodsId, goodsSkuId, materialId, materialSkuId, number })
    enter(fabricId, fabricId * 100 + 1 + colorIds.indexOf(colorId), metres)
    for (const trim of new Set(trims)) enter(trim, onlySkuOf(trim), 1)
    if (trims.length > 0) enter(THREAD, onlySkuOf(THREAD), 0.0125)
  }
}
