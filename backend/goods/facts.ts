/*
 * Looks up what documents show of a SKU by going from the SKU to its style, its colour and its
 * size.
 */
import { colors, sizes } from '../colorsAndSizes'
import { skus, styles } from './styles'
import type { Session } from '../session'

/** What the lines of all documents tell of a SKU. */
export function goodsFacts(skuId: number) {
  const { goodsId, colorId, sizeId, skuBarCode, isDisable } = skus.get(skuId)
  // A colour or size that is not found only leaves its name undefined.
  const { goodsSn, name: goodsName, goodsImgUrl } = styles.get(goodsId)
  return {
    skuId,
    goodsId,
    goodsSn,
    goodsName,
    goodsImgUrl,
    colorId,
    colorName: colors.find(colorId)?.name,
    sizeId,
    sizeName: sizes.find(sizeId)?.name,
    skuBarCode,
    isDisable,
  }
}

/**
 * Cost is kept by style, so all SKUs of a style share it; without one it is 0.
 */
export const costOf = (skuId: number) => styles.get(skus.get(skuId).goodsId).costPrice ?? 0
export const maySeeCost = ({ permissions }: Session) => permissions.includes('goodsCostPriceGet')

/** By which a document is found, too. */
export function styleNames(skuIds: readonly number[]) {
  // The set names a style once, however many of its SKUs are given.
  const found = new Set(skuIds.map(id => skus.get(id).goodsId))
  return [...found].map(id => `${styles.get(id).name} ${styles.get(id).goodsSn}`).join(' ')
}
