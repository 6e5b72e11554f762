import type { Goods, GoodsQuery } from '@/areas/basedata/goods/goods.api'
import { search } from '../collection'
import { branchOf } from '../dictionaries/Dictionary'
import { categories } from './categories'
import { goodsRow } from './rows'
import { styles, type StoredStyle } from './styles'

/** Conditions that a style meets when its own field is the same. */
const EXACT = [
  'id',
  'goodsSn',
  'barCode',
  'blandId',
  'year',
  'sex',
  'seasonId',
  'rangesId',
  'designer',
  'followerId',
  'clientId',
] as const

export function isWanted(query: GoodsQuery) {
  const { categoryId, isOnSale, remark = '' } = query
  const branch = categoryId ? branchOf(categories, categoryId) : []
  return (style: StoredStyle) =>
    EXACT.every(field => !query[field] || style[field] === query[field]) &&
    (!categoryId || branch.includes(style.categoryId ?? 0)) &&
    (isOnSale == null || style.isOnSale === isOnSale) &&
    (style.remark ?? '').includes(remark)
}

export const hasWantedStock =
  ({ showZero, warnNumberLow = '', warnNumberTop = '' }: GoodsQuery) =>
  ({ storedNumber = 0 }: Pick<Goods, 'storedNumber'>) =>
    (showZero !== 0 || storedNumber !== 0) &&
    (warnNumberLow === '' || storedNumber >= warnNumberLow) &&
    (warnNumberTop === '' || storedNumber <= warnNumberTop)

/** The latest first. */
export function found(query: GoodsQuery) {
  const { searchKey, searchKeyScopes, storehouseId } = query
  const fields = searchKeyScopes ?? (['name', 'goodsSn', 'barCode'] as const)
  return search(styles.all().filter(isWanted(query)), searchKey, ...fields)
    .toSorted((a, b) => b.updateTime - a.updateTime)
    .map(style => goodsRow(style, storehouseId))
    .filter(hasWantedStock(query))
}
