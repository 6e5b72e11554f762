/*
 * Keeps the styles and their SKUs, and fills both collections from styleSeed as the module loads.
 * Each seed row becomes one style, and its colours times its sizes become the SKUs. The position
 * in the collection drives the style's number, barcode and dates, so the order of the seed
 * matters. At the end the module registers checks with the collections that styles and SKUs refer
 * to, so that these can tell whether a record is in use.
 */
import type { Goods, GoodsSku } from '@/areas/goods/goodsLists.api'
import type { GoodsHeader, GoodsHistory } from '@/areas/goods/record/goodsRecord'
import { DAY } from '@/common/dates'
import { withCheckDigit } from '../server/checkDigit'
import { Collection } from '../collection'
import { colors, sizes } from '../colorsAndSizes'
import { userId } from '../company'
import { brands, ranges, seasons } from '../dictionaries'
import { idOf } from '../dictionaries/Dictionary'
import { staff, staffName } from '../organisation/staff'
import { pictureUrl } from '../server/pictures'
import { clients } from '../partner/clients'
import { categories } from './categories'
import { paintOf, SIZE_RANGES, styleSeed } from './styleSeed'

/** A style as it is kept; names and figures of its rows follow from other records. */
export type StoredStyle = Goods & GoodsHeader & GoodsHistory & { updateTime: number }

export type StoredSku = Pick<GoodsSku, 'id' | 'goodsId' | 'colorId' | 'sizeId' | 'skuBarCode' | 'isDisable'>

/** A code of the company's own range. */
export const ean13 = (number: number) => withCheckDigit(`6971234${String(number).padStart(5, '0')}`)

/** Brand, season and category make the number, as the company's rule says, and then they are counted. */
function goodsSnOf({ blandId, seasonId, categoryId }: Goods, index: number) {
  // A missing record adds nothing to the number. The position is padded to three digits: index 4
  // gives '005', and index 1234 gives '1235', simply longer.
  const codes = [brands.find(blandId), seasons.find(seasonId), categories.find(categoryId)]
  return codes.map(record => record?.code ?? '').join('') + String(index + 1).padStart(3, '0')
}

/** Shops ask seven times the cost, a little less than round. */
const pricesFor = (costPrice: number) => ({
  costPrice,
  tradePrice: Math.ceil(costPrice * 1.15),
  retailPriceArea: Math.ceil(costPrice * 0.45) * 10 - 1,
  retailPriceFactory: Math.ceil(costPrice * 0.5) * 10 - 1,
  tagPrice: Math.ceil(costPrice * 0.7) * 10 - 1,
})

export const styles = new Collection<StoredStyle>('商品')
export const skus = new Collection<StoredSku>('单品')

/**
 * Runs on across all styles, so no two SKUs get the same barcode.
 */
let skuCount = 0
for (const [[brand, client, year, season, wave, designer, follower], rows] of styleSeed) {
  for (const [name, category, cut, colorNames, range, composition, costPrice, isOnSale = 1] of rows) {
    // Read before the insert, so the first style has 0. Index 5 means created 35 days ago and
    // changed 5 days ago.
    const index = styles.all().length
    const [firstColor = ''] = colorNames.split(' ')
    const imgUrl = pictureUrl(cut, paintOf(firstColor))
    // All prices follow from the cost: 100 gives a tag price of 70 * 10 - 1 = 699 and a factory
    // retail price of 499.
    const made = {
      name,
      year,
      composition,
      ...pricesFor(costPrice),
      isOnSale,
      enableSkuBarCode: 1,
      imgUrl,
      goodsImgUrl: imgUrl,
      // What is made to order for one client is never sold over a counter.
      barCode: name.includes('定制') ? '' : ean13(index + 1),
      blandId: idOf(brands, brand),
      clientId: clients.all().find(({ clientName }) => clientName === client)?.id,
      seasonId: idOf(seasons, season),
      rangesId: idOf(ranges, wave),
      categoryId: idOf(categories, category),
      designer: idOf(staff, designer),
      followerId: idOf(staff, follower),
      sex: name.startsWith('男装') ? 1 : range === '女装' ? 2 : 0,
      enableSkuStorageLocation: 0,
      createBy: designer,
      createTime: Date.now() - (index + 30) * DAY,
      updateBy: follower,
      updateTime: Date.now() - index * DAY,
    }
    // The zero id and empty number only complete the type; goodsSnOf reads the brand, season and
    // category.
    const { id: goodsId } = styles.insert({
      ...made,
      goodsSn: goodsSnOf({ ...made, id: 0, goodsSn: '' }, index),
    })
    for (const color of colorNames.split(' ')) {
      // Three colours in five sizes make fifteen SKUs. A range without sizes still gives one round
      // per colour, with an empty size name, because splitting an empty string yields one element.
      for (const size of (SIZE_RANGES[range] ?? '').split(' ')) {
        // SKU codes start at 1000 and style codes at 1, so the two don't meet while there are
        // fewer than a thousand styles.
        const skuBarCode = ean13(1000 + skuCount++)
        skus.insert({
          goodsId,
          colorId: idOf(colors, color),
          sizeId: idOf(sizes, size),
          skuBarCode,
          isDisable: 0,
        })
      }
    }
  }
}

/** Styles remember by name who has made and changed them. */
export const userName = () => staffName(userId())

export const skusOf = (goodsId: number) => skus.where({ goodsId })

/**
 * The styles are searched when the check is called, not when it is registered, so styles saved
 * later count as well.
 */
const isHeldIn = (field: keyof Goods) => (record: { id: number }) =>
  styles.all().some(style => style[field] === record.id)
clients.usedBy('商品', isHeldIn('clientId'))
brands.usedBy('商品', isHeldIn('blandId'))
seasons.usedBy('商品', isHeldIn('seasonId'))
ranges.usedBy('商品', isHeldIn('rangesId'))
categories.usedBy('商品', isHeldIn('categoryId'))
// Colours and sizes are held by SKUs, not by styles, so these two search the SKUs.
colors.usedBy('商品', ({ id }) => skus.all().some(({ colorId }) => colorId === id))
sizes.usedBy('商品', ({ id }) => skus.all().some(({ sizeId }) => sizeId === id))
