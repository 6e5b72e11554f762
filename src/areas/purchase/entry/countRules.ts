import { accSub, toNumberOrZero } from '@/common/decimals'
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

const stockOf = ({ storehouseAvailableNumber, need }: PurchaseRow, countRule: number) => {
  if (goesByStock(countRule)) return toNumberOrZero(storehouseAvailableNumber)
  return countRule === 3 || countRule === 6 ? toNumberOrZero(need?.storedNumber) : 0
}

/** In base units. What a cutting lacks says nothing of the fabric that is still to be bought. */
export function ruleQuantity(row: PurchaseRow, countRule: number) {
  const goesByShortage = countRule >= 4 && countRule <= 6
  if (goesByShortage && row.materialTypeName === '面料') return 0
  const wanted = goesByShortage ? row.need?.lackPickNumber : row.number
  return Math.max(0, accSub(toNumberOrZero(wanted), stockOf(row, countRule)))
}

/** Lines that were added by hand follow no rule. */
export function applyRule(rows: readonly PurchaseRow[], countRule: number, places: Places) {
  for (const row of rows) if (row.need) buy(row, ruleQuantity(row, countRule), places)
}
