/*
 * Turns stored styles and SKUs into the rows that lists show. Names come from the ids, and
 * quantities are added up over the style's SKUs through the stock functions. The warehouse
 * argument is passed on with the meaning stockOf gives it: a positive id is one warehouse, 0 the
 * company's own together, a negative number the stalls.
 */
import type { Goods, GoodsSku } from '@/areas/goods/goodsLists.api'
import { accSum } from '@/common/decimals'
import { colors, sizes } from '../colorsAndSizes'
import { brands, ranges, seasons } from '../dictionaries'
import { staffName } from '../organisation/staff'
import { clients } from '../partner/clients'
import { categories } from './categories'
import { locationsOf } from './locations'
import { styleNodes } from './nodes'
import { productionOf } from './production'
import { availableIn, stockOf } from './stock'
import { skusOf, styles, type StoredSku, type StoredStyle } from './styles'

/** A style as lists show it, with the figures of one warehouse or of all. */
export function goodsRow(style: StoredStyle, storehouseId = 0): Goods {
  const ids = skusOf(style.id).map(({ id }) => id)
  // Sums the stock of all the style's SKUs at one place, so the same helper serves the chosen
  // warehouse and the stalls.
  const stored = (where: number) => accSum(ids.map(id => stockOf(id, where)))
  const { produceOrderNumber, produceInNumber } = productionOf(style.id)
  // For the stalls the available number is simply their stock. availableIn has no branch for a
  // negative id and would answer for the company's own warehouses instead.
  return {
    ...style,
    clientName: clients.find(style.clientId)?.clientName,
    brandName: brands.find(style.blandId)?.name,
    categoryName: categories.find(style.categoryId)?.name,
    seasonName: seasons.find(style.seasonId)?.name,
    rangesName: ranges.find(style.rangesId)?.name,
    designerName: staffName(style.designer),
    followerName: staffName(style.followerId),
    storedNumber: stored(storehouseId),
    availableNumber: storehouseId < 0 ? stored(-1) : accSum(ids.map(availableIn(storehouseId))),
    isStoredNumber: stored(-1),
    isAvailableNumber: stored(-1),
    iePrice: accSum(styleNodes.where({ goodsId: style.id }).map(({ price }) => price)),
    storehouseStoreLocations: locationsOf(style.id),
    produceOrderNumber,
    produceNumber: produceInNumber,
  }
}

/**
 * Cost price, number and picture belong to the style, so all its SKUs share them. An unknown
 * colour or size gives an empty name, not undefined.
 */
export const skuRow = (sku: StoredSku, style: StoredStyle, storehouseId = 0): GoodsSku => ({
  ...sku,
  goodsSn: style.goodsSn,
  goodsName: style.name,
  goodsImgUrl: style.goodsImgUrl,
  colorName: colors.find(sku.colorId)?.name ?? '',
  sizeName: sizes.find(sku.sizeId)?.name ?? '',
  storedNumber: stockOf(sku.id, storehouseId),
  costPrice: style.costPrice,
})

/** One picture for each colour; a style has but its own. */
export const colorPictures = (lines: readonly { goodsId: number; colorId: number }[]) =>
  [...new Map(lines.map(line => [line.colorId, line])).values()].map(({ goodsId, colorId }) => ({
    colorId,
    url: styles.get(goodsId).goodsImgUrl ?? '',
  }))
