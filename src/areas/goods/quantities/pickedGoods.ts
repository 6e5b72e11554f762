import { accSum } from '@/common/decimals'
import type { ChosenGoods, GoodsSku } from '../goodsLists.api'

/** A colour and size with the quantity that was entered for it. */
export interface PickedSku extends Partial<GoodsSku> {
  id: number
  num: number
  /** Somebody has entered it, so that 0 counts too; only where a quantity may be 0. */
  isShowZero?: boolean
}

/** What can be entered of one thing, and what a piece of it costs. */
export interface SkusToPick {
  skus: readonly Omit<PickedSku, 'num'>[]
  costPrice?: number
}

/** A style with its quantities by colour and size, and their sum. */
export interface PickedGoods extends ChosenGoods {
  num: number
  skuList: PickedSku[]
  isShowZero?: boolean
}

export function withQuantities(goods: ChosenGoods, skuList: readonly PickedSku[]): PickedGoods {
  const isShowZero = skuList.some(sku => sku.isShowZero)
  return {
    ...goods,
    num: accSum(skuList.map(({ num }) => num)),
    skuList: skuList.map(sku => ({ ...sku })),
    ...(isShowZero && { isShowZero }),
  }
}

/** What there is something of. */
export const aboveZero = (goods: readonly PickedGoods[]) =>
  goods
    .filter(({ num }) => num > 0)
    .map(one => ({ ...one, skuList: one.skuList.filter(({ num }) => num > 0) }))
