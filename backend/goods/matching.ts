/*
 * Finds the styles that a query asks for and turns them into list rows. Conditions and search work
 * on the stored style, but the stock filter must follow `goodsRow`, which supplies `storedNumber`
 * for the chosen warehouse.
 */
import type { Goods, GoodsQuery } from '@/areas/goods/goodsLists.api'
import { search } from '../collection'
import { hasWantedStock, isWanted } from './conditions'
import { goodsRow } from './rows'
import { styles } from './styles'

export function hasStock({ showZero, warnNumberLow, warnNumberTop }: GoodsQuery) {
  const isEnough = hasWantedStock(showZero, warnNumberLow, warnNumberTop)
  return ({ storedNumber }: Pick<Goods, 'storedNumber'>) => isEnough(storedNumber)
}

/** The latest first. */
export function found(query: GoodsQuery) {
  const { searchKey, searchKeyScopes, storehouseId } = query
  // Without scopes the key is looked for in name, number and bar code.
  const fields = searchKeyScopes ?? (['name', 'goodsSn', 'barCode'] as const)
  return search(styles.all().filter(isWanted(query)), searchKey, ...fields)
    .toSorted((a, b) => b.updateTime - a.updateTime)
    .map(style => goodsRow(style, storehouseId))
    .filter(hasStock(query))
}
