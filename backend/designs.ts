/*
 * Keeps a seeded collection of designs and answers the page query over them. A stored row holds
 * the ids of its category and brand but not their names; designRows looks the names up at every
 * call. The handler narrows those rows by sale state, then by search text, and cuts the page last.
 */
import { queryDesignPage, type Design } from '@/areas/basedata/warehouses/locations/designs.api'
import { Collection, page, search } from './collection'
import { brands } from './dictionaries'
import { idOf } from './dictionaries/Dictionary'
import { categories } from './goods/categories'
import { pictureUrl, type Cut } from './server/pictures'
import { serve } from './serve'

interface StoredDesign extends Omit<Design, 'designCategoryName' | 'designBrandName'> {
  categoryId: number
  blandId: number
  isOnSale: number
  updateTime: number
}

/**
 * Category and brand must be spelled as in their own seeds, since idOf turns an unknown name into
 * 0.
 */
const seed: [name: string, category: string, brand: string, cut: Cut, colour: string][] = [
  ['泡泡袖收腰连衣裙', '连衣裙', '云汀里', 'dress', '#c98a9b'],
  ['亚麻方领衬衫裙', '连衣裙', '素野集', 'dress', '#b8a88a'],
  ['盘扣改良短旗袍', '连衣裙', '云汀里', 'dress', '#7d2f3a'],
  ['落肩廓形风衣', '风衣', '锦程优品', 'coat', '#b59a72'],
  ['双面呢短大衣', '大衣', '云汀里', 'coat', '#6b5a4b'],
  ['拼接牛仔工装裤', '牛仔裤', '岸北工装', 'trousers', '#3c5a7d'],
  ['童装拼色卫裤', '休闲裤', '小麦田童装', 'trousers', '#7a8f5a'],
  ['不对称百褶半裙', '半身裙', '素野集', 'skirt', '#4a4f57'],
  ['罗纹短款针织上衣', '短袖T恤', '锦程优品', 'tshirt', '#d8c7a3'],
  ['恐龙印花童装T恤', '短袖T恤', '小麦田童装', 'tshirt', '#5b8f86'],
  ['立领提花衬衫', '长袖衬衫', '云汀里', 'shirt', '#9fb4c7'],
  ['反光条防静电工作衬衫', '长袖衬衫', '岸北工装', 'shirt', '#2f4a6b'],
]

const DAY = 24 * 60 * 60 * 1000

/** Given up after the first sample. */
const offSale = [11, 12]

/**
 * The position in the seed decides the id, the number and the sale state: the first row becomes id
 * 1 and SJ260001, and rows 11 and 12 are off sale. Inserting a row in the middle shifts all three.
 */
const designs = new Collection<StoredDesign>(
  '设计款',
  seed.map(([name, category, brand, cut, colour], index) => ({
    id: index + 1,
    name,
    designSn: `SJ26${String(index + 1).padStart(4, '0')}`,
    imgUrl: pictureUrl(cut, colour),
    categoryId: idOf(categories, category),
    blandId: idOf(brands, brand),
    isOnSale: offSale.includes(index + 1) ? 0 : 1,
    updateTime: Date.now() - index * DAY,
  })),
)

/** Under the names that category and brand bear now. */
export const designRows = () =>
  designs.all().map(design => ({
    ...design,
    designCategoryName: categories.find(design.categoryId)?.name,
    designBrandName: brands.find(design.blandId)?.name,
  }))

serve(queryDesignPage, ({ body, query }) => {
  // The comparison is strict, so the body has to send 0 or 1 as a number.
  const offered = designRows().filter(({ isOnSale }) => isOnSale === body.isOnSale)
  return page(search(offered, body.searchKey, 'name', 'designSn'), query)
})
