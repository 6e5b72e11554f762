/*
 * Fills the collections of designs and their SKUs from a seed table when the module loads, and
 * turns stored records into rows for the answers. Records keep ids of category, brand, season,
 * colour and the like; the row functions look the names up on reading, so a renamed brand shows at
 * once. Designs are inserted before their SKUs, which need the designId, and the stock entry comes
 * last.
 */
import type { Design } from '@/areas/design/designs.api'
import type { DesignHeader, DesignSku } from '@/areas/design/designRecord'
import { DAY } from '@/common/dates'
import { designStock } from '../books/books'
import { nextSn } from '../books/Documents'
import { Collection } from '../collection'
import { colors, sizes } from '../colorsAndSizes'
import { brands, ranges, seasons } from '../dictionaries'
import { idOf } from '../dictionaries/Dictionary'
import { categories } from '../goods/categories'
import { SIZE_RANGES, paintOf } from '../goods/styleSeed'
import { ean13 } from '../goods/styles'
import { staff, staffName } from '../organisation/staff'
import { pictureUrl, type Cut } from '../server/pictures'
import { scene } from '../story'
import { enter } from './sampleStock'

/** A design as it is kept; names follow from other records. */
export interface StoredDesign extends Pick<
  DesignHeader,
  | 'id'
  | 'name'
  | 'designSn'
  | 'goodsSn'
  | 'barCode'
  | 'costPrice'
  | 'sampleSource'
  | 'sex'
  | 'composition'
  | 'silhouette'
  | 'convertGoodsState'
  | 'remark'
> {
  imgUrl: string
  isOnSale: number
  categoryId: number
  blandId: number
  seasonId: number
  rangesId: number
  designer: number
  followerId: number
  year: number
  createTime: number
  updateTime: number
}

export interface StoredDesignSku extends Pick<DesignSku, 'id' | 'colorId' | 'sizeId' | 'designBarCode'> {
  designId: number
  isDisable: boolean
}

/**
 * Colours are names separated by spaces; the range is a key of SIZE_RANGES and also decides the
 * sex.
 */
type Seed = [name: string, category: string, brand: string, cut: Cut, colors: string, range: string]

/**
 * The position of a row decides its number, bar code, price, dates and staff, and offSale names
 * rows by position too, counted from 1. A new row therefore belongs at the end.
 */
const seed: Seed[] = [
  ['泡泡袖收腰连衣裙', '连衣裙', '云汀里', 'dress', '大红 玫瑰粉', '女装'],
  ['亚麻方领衬衫裙', '连衣裙', '素野集', 'dress', '亚麻色 米白', '女装'],
  ['盘扣改良短旗袍', '连衣裙', '云汀里', 'dress', '酒红', '女装'],
  ['落肩廓形风衣', '风衣', '锦程优品', 'coat', '卡其 黑色', '女装'],
  ['双面呢短大衣', '大衣', '云汀里', 'coat', '驼色 炭黑', '女装'],
  ['拼接牛仔工装裤', '牛仔裤', '岸北工装', 'trousers', '牛仔蓝', '裤码'],
  ['童装拼色卫裤', '休闲裤', '小麦田童装', 'trousers', '花灰 藏青', '童装'],
  ['不对称百褶半裙', '半身裙', '素野集', 'skirt', '炭黑', '女装'],
  ['罗纹短款针织上衣', '短袖T恤', '锦程优品', 'tshirt', '燕麦色 鹅黄 黑色', '女装'],
  ['恐龙印花童装T恤', '短袖T恤', '小麦田童装', 'tshirt', '薄荷绿 漂白', '童装'],
  ['立领提花衬衫', '长袖衬衫', '云汀里', 'shirt', '珍珠白', '女装'],
  ['反光条防静电工作衬衫', '长袖衬衫', '岸北工装', 'shirt', '深蓝', '工装'],
]

/** Given up after the first sample. */
const offSale = [11, 12]

export const designs = new Collection<StoredDesign>('设计款')
export const designSkus = new Collection<StoredDesignSku>('设计款单品')

// Traced for the third row, index 2: designSn SJ260003, costPrice 38 + 34 = 72, created 48 days
// ago and updated 2 days ago. The remainder keeps prices from 38 to 97, and convertGoodsState is 1
// for indexes 0, 4 and 8.
seed.forEach(([name, category, brand, cut, colorNames, range], index) => {
  // The first colour paints the picture; the others only lead to SKUs.
  const [firstColor] = colorNames.split(' ')
  const createTime = Date.now() - (index * 4 + 40) * DAY
  const { id: designId } = designs.insert({
    name,
    designSn: `SJ26${String(index + 1).padStart(4, '0')}`,
    barCode: ean13(5001 + index),
    imgUrl: pictureUrl(cut, paintOf(firstColor)),
    costPrice: 38 + ((index * 17) % 60),
    categoryId: idOf(categories, category),
    blandId: idOf(brands, brand),
    seasonId: idOf(seasons, '秋季'),
    rangesId: idOf(ranges, index % 2 ? '秋二波' : '秋一波'),
    designer: idOf(staff, index % 2 ? '吴丽华' : '郑家辉'),
    followerId: idOf(staff, index % 2 ? '何晓琳' : '周敏'),
    sampleSource: 1 + (index % 4),
    sex: range === '女装' ? 2 : 0,
    year: 2026.5,
    convertGoodsState: index % 4 ? 0 : 1,
    isOnSale: offSale.includes(index + 1) ? 0 : 1,
    createTime,
    updateTime: Date.now() - index * DAY,
  })
  // Makes one SKU for each pair of colour and size: two colours in four sizes give eight.
  for (const color of colorNames.split(' ')) {
    for (const size of (SIZE_RANGES[range] ?? '').split(' ')) {
      // The count is read before the insert, so the first SKU gets its bar code from 6001, the
      // second from 6002, running on across designs without repeats.
      designSkus.insert({
        designId,
        colorId: idOf(colors, color),
        sizeId: idOf(sizes, size),
        designBarCode: ean13(6001 + designSkus.all().length),
        isDisable: false,
      })
    }
  }
})

export const skusOfDesign = (designId: number) => designSkus.where({ designId })

/**
 * Reads name straight from the result of get, so the colour and size of a SKU have to exist.
 * designRow is more lenient: a category or brand that isn't found leaves its name undefined.
 */
export const designSkuRow = (sku: StoredDesignSku): DesignSku & StoredDesignSku => ({
  ...sku,
  designSkuColorName: colors.get(sku.colorId).name,
  designSkuSizeName: sizes.get(sku.sizeId).name,
})

/** Under the names that category and brand bear now. */
export const designRow = (
  design: StoredDesign,
): StoredDesign & Design & Pick<DesignHeader, 'designSeasonName' | 'designRangesName'> => ({
  ...design,
  designCategoryName: categories.find(design.categoryId)?.name,
  designBrandName: brands.find(design.blandId)?.name,
  designSeasonName: seasons.find(design.seasonId)?.name,
  designRangesName: ranges.find(design.rangesId)?.name,
  designDesignerName: staffName(design.designer),
})

// Has to stand after the loop above: the callback reads designSkus, which would still be empty if
// it ran earlier.
scene(-90, 'zhengjiahui', () => enter(designStock, nextSn('SJKPD'), designSkus.all()), 'SJKPD260301')
