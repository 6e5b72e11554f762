import { accAdd, accSum } from '@/common/decimals'
import type { StoredProduceInfo } from './goodsStock.api'

/** What a table of stock tells: what is there, what can still be promised, what is being made. */
export type Measure = 'number' | 'availableNumber' | 'produceInNumber'

const STALLS = { id: -1, name: '档口仓库' }

/** One colour in one warehouse, or in all; under the id of each size its pieces. */
export interface StockRow {
  storehouseId: number
  store: string
  color: string
  /** Of all sizes. */
  total: number
  [sizeId: number]: number
}

export interface StockView {
  measure: Measure
  /** All warehouses in one. */
  isMerged: boolean
  withStalls: boolean
  /** Leaves out warehouses that have nothing. */
  hidesEmpty: boolean
}

type Sku = StoredProduceInfo['goodsSkuList'][number]
type Numbers = Map<number, number>

/** By warehouse, then by SKU. */
function numbersOf(info: Partial<StoredProduceInfo>, measure: Measure) {
  const byStorehouse = new Map<number, Numbers>()
  const { goodsStoredList = [], goodsProduceList = [], goodsSkuIsStoredList = [] } = info
  const entries = measure === 'produceInNumber' ? goodsProduceList : goodsStoredList
  const ofStalls = goodsSkuIsStoredList.map(entry => ({ ...entry, storehouseId: STALLS.id }))
  for (const { storehouseId, skuId, [measure]: number = 0 } of [...entries, ...ofStalls]) {
    const numbers: Numbers = byStorehouse.get(storehouseId) ?? new Map<number, number>()
    byStorehouse.set(storehouseId, numbers.set(skuId, accAdd(numbers.get(skuId) ?? 0, number)))
  }
  return byStorehouse
}

function colorRows(skus: readonly Sku[], storehouse: { id: number; name: string }, numbers: Numbers[]) {
  const rows = new Map<number, StockRow>()
  const inUse = new Set(skus.flatMap(({ colorId, isDisable }) => (isDisable ? [] : colorId)))
  for (const { id, colorId, colorName = '', sizeId } of skus) {
    const row = rows.get(colorId) ?? {
      storehouseId: storehouse.id,
      store: storehouse.name,
      color: colorName,
      total: 0,
    }
    const number = accSum(numbers.map(held => held.get(id)))
    row[sizeId] = accAdd(row[sizeId] ?? 0, number)
    row.total = accAdd(row.total, number)
    rows.set(colorId, row)
  }
  const sizeIds = [...new Set(skus.map(({ sizeId }) => sizeId))]
  // What is out of use shows as long as there is some of it.
  return [...rows].flatMap(([colorId, row]) =>
    inUse.has(colorId) || sizeIds.some(sizeId => row[sizeId]) ? row : [],
  )
}

export function stockRows(info: Partial<StoredProduceInfo>, view: StockView): StockRow[] {
  const { storehouseList = [], goodsSkuList: skus = [] } = info
  const numbers = numbersOf(info, view.measure)
  const storehouses = [...storehouseList, ...(view.withStalls ? [STALLS] : [])]
  const heldIn = ({ id }: { id: number }) => numbers.get(id) ?? new Map<number, number>()
  if (view.isMerged) return colorRows(skus, { id: 0, name: '' }, storehouses.map(heldIn))
  return storehouses.flatMap(storehouse => {
    const held = heldIn(storehouse)
    const isEmpty = [...held.values()].every(number => number === 0)
    return view.hidesEmpty && isEmpty ? [] : colorRows(skus, storehouse, [held])
  })
}

/** The sizes in use, and those of which some are left. */
export function shownSizes(
  { goodsSkuList: skus = [] }: Partial<StoredProduceInfo>,
  rows: readonly StockRow[],
) {
  const inUse = new Set(skus.flatMap(({ sizeId, isDisable }) => (isDisable ? [] : sizeId)))
  const sizes = new Map(skus.map(({ sizeId, sizeName = '' }) => [sizeId, sizeName]))
  return [...sizes].filter(([sizeId]) => inUse.has(sizeId) || rows.some(row => row[sizeId]))
}

/** Of each size, and of all. */
export const sumRow = (rows: readonly StockRow[], sizeIds: readonly number[]) =>
  Object.fromEntries(
    [...sizeIds, 'total' as const].map(field => [field, accSum(rows.map(row => row[field as 'total']))]),
  )
