import type { Purchase } from '../order/purchase'
import type { PurchaseRow } from '../order/purchaseRow'
import { ruleQuantity } from './countRules'

export interface ShownPurchase {
  purchase: Purchase
  /** Of its rows, those that are seen, counted and sent. */
  rows: PurchaseRow[]
}

interface View {
  isGroup: boolean
  countRule: number
  /** Also what need not be bought. */
  withZero: boolean
  /** Material types; none stands for all. */
  typeIds: readonly number[]
  /** Rows of any type that were picked or scanned since these were chosen. */
  picked?: ReadonlySet<PurchaseRow>
}

/** What was typed by hand is never hidden. */
const isWanted = (row: PurchaseRow, countRule: number) =>
  !row.need || Boolean(row.purchaseNumber) || ruleQuantity(row, countRule) > 0

/** Of a group, purchases without a line that is wanted are not made; when nothing is needed, the first stays whole. */
export function shownPurchases(
  purchases: readonly Purchase[],
  { isGroup, countRule, withZero, typeIds, picked }: View,
  before: readonly ShownPurchase[] = [],
): readonly ShownPurchase[] {
  const all = purchases.map(purchase => ({ purchase, rows: purchase.rows }))
  const isNeeded = (row: PurchaseRow) => row.need && ruleQuantity(row, countRule) > 0
  // Also once somebody buys some of it: the other lines must not go while he types.
  const whole = isGroup && !all.some(({ rows }) => rows.some(isNeeded)) ? all[0] : undefined
  const wanted = all
    .map(one => (one === whole ? one : { ...one, rows: one.rows.filter(row => isWanted(row, countRule)) }))
    .filter(({ purchase, rows }) => !isGroup || rows.length || !purchase.rows.length)
  const shown = withZero ? all : wanted
  const isOfType = (row: PurchaseRow) =>
    !typeIds.length || typeIds.includes(row.materialTypeId ?? -1) || picked?.has(row)
  const now = shown.map(({ purchase, rows }) => {
    const seen = rows.filter(isOfType)
    // What is typed in one purchase leaves the tables of the others as they are.
    const same = before.find(old => old.purchase === purchase)
    const isSame = same?.rows.length === seen.length && seen.every((row, index) => row === same.rows[index])
    return isSame ? same : { purchase, rows: seen }
  })
  const isSame = now.length === before.length && now.every((one, index) => one === before[index])
  return isSame ? before : now
}
