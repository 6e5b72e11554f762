import { accAdd } from '@/common/decimals'
import { numberToCurrency } from '@/common/numberText'
import { hasRight } from '@/store/authority'
import type { Goods, StoredLocations } from '../goodsLists.api'

/** Whose stock a list tells: of all warehouses and stalls, of the stalls, or of one warehouse. */
export type StockScope = 'all' | 'stalls' | 'storehouse'

type Stock = Pick<Goods, 'storedNumber' | 'availableNumber' | 'isStoredNumber' | 'isAvailableNumber'>

export function stockOf(goods: Stock, scope: StockScope) {
  const { storedNumber = 0, availableNumber = 0, isStoredNumber = 0, isAvailableNumber = 0 } = goods
  if (scope === 'stalls') return { stored: isStoredNumber, available: isAvailableNumber }
  if (scope === 'storehouse') return { stored: storedNumber, available: availableNumber }
  return {
    stored: accAdd(storedNumber, isStoredNumber),
    available: accAdd(availableNumber, isAvailableNumber),
  }
}

interface CardFact {
  label: string
  value: number | string
  /** Stands out among its neighbours. */
  isMarked?: boolean
}

/** What is being made of a style, and what it costs, as far as the user may know. */
export function workFacts(goods: Goods, scope: StockScope): CardFact[] {
  const { produceOrderNumber = 0, produceNumber = 0, iePrice = 0, costPrice = 0 } = goods
  return [
    ...(scope === 'stalls'
      ? []
      : [
          { label: '生产单', value: produceOrderNumber },
          { label: '生产中', value: produceNumber, isMarked: true },
        ]),
    ...(hasRight('goodsDataAccountItemGet') ? [{ label: 'IE核价', value: numberToCurrency(iePrice) }] : []),
    ...(hasRight('goodsCostPriceGet')
      ? [{ label: '成本价', value: numberToCurrency(costPrice), isMarked: true }]
      : []),
  ]
}

export const locationText = (stored: readonly StoredLocations[] = []) =>
  stored
    .map(({ storehouseName, storeLocations }) => {
      const names = storeLocations.map(({ storageLocationName }) => storageLocationName)
      return `${storehouseName}：${names.join('、')}`
    })
    .join('；')
