import { accAdd, accSub, toNumberOrZero } from '@/common/decimals'
import type { Purchase } from '../order/purchase'
import { buy, type Places } from '../order/purchaseFigures'
import type { PurchaseRow } from '../order/purchaseRow'

export interface CountRule {
  name: string
  countRule: number
  /** Stands over it and those that follow. */
  subTitle?: string
}

/** How much of what production orders need is bought. */
export const PURCHASE_COUNT_RULES: readonly CountRule[] = [
  { countRule: 1, name: '预计总用量（下单数）', subTitle: '按预计总用量（下单数）计算' },
  { countRule: 2, name: '预计总用量（下单数）- 接收仓库存' },
  { countRule: 3, name: '预计总用量（下单数）- 所有仓库总库存' },
  { countRule: 4, name: '本单缺料数', subTitle: '按本单缺料数计算' },
  { countRule: 5, name: '本单缺料数 - 接收仓库存' },
  { countRule: 6, name: '本单缺料数 - 所有仓库总库存' },
]

/** It needs to know what the warehouse holds that gets the material. */
export const goesByStock = (countRule: number) => countRule === 2 || countRule === 5

function stockOf({ storehouseAvailableNumber, need }: PurchaseRow, countRule: number) {
  const isOfAll = countRule === 3 || countRule === 6
  const stock = goesByStock(countRule) ? storehouseAvailableNumber : isOfAll ? need?.storedNumber : 0
  const taken = need?.takenNumber
  // What is missing from stock is bought once, by the first, even if that needs nothing else.
  return taken === undefined ? toNumberOrZero(stock) : Math.max(0, accSub(toNumberOrZero(stock), taken))
}

const goesByShortage = (countRule: number) => countRule >= 4 && countRule <= 6
const wantedOf = ({ need, number }: PurchaseRow, countRule: number) =>
  toNumberOrZero(goesByShortage(countRule) ? need?.lackPickNumber : number)

/** Several suppliers may be asked for one SKU: what the first of these purchases takes from stock is gone for the next. */
export function shareStock(purchases: readonly Pick<Purchase, 'store' | 'rows'>[], countRule: number) {
  const taken = new Map<string, number>()
  for (const { store, rows } of purchases) {
    for (const row of rows) {
      if (!row.need) continue
      const stock = `${goesByStock(countRule) ? store?.id : ''}/${row.materialSkuId}`
      row.need.takenNumber = taken.get(stock)
      taken.set(stock, accAdd(taken.get(stock) ?? 0, Math.max(0, wantedOf(row, countRule))))
    }
  }
}

/** In base units. What a cutting lacks says nothing of the fabric that is still to be bought. */
export function ruleQuantity(row: PurchaseRow, countRule: number) {
  if (goesByShortage(countRule) && row.materialTypeName === '面料') return 0
  return Math.max(0, accSub(wantedOf(row, countRule), stockOf(row, countRule)))
}

/** Lines that were added by hand follow no rule. */
export function applyRule(rows: readonly PurchaseRow[], countRule: number, places: Places) {
  for (const row of rows) if (row.need) buy(row, ruleQuantity(row, countRule), places)
}
