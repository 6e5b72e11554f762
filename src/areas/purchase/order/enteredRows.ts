import type { MaterialLine, NewMaterialLine } from '@/areas/material'
import { toNumberOrZero } from '@/common/decimals'
import { inOrder } from './purchase'
import { buyAtRate, follow, type Places } from './purchaseFigures'
import { addedRow, type PurchaseRow } from './purchaseRow'

/** A row as the pickers take it and give it back: their quantity is what comes into stock. */
export interface PickedRow extends MaterialLine {
  row: PurchaseRow
  /** The quantity that the picker was given. */
  before: number
}

/** Of a row that is not seen nothing seems to be bought: whoever enters some sees it again. */
export function pickedRow(row: PurchaseRow, isSeen: boolean): PickedRow {
  const { materialId, materialSkuId, price } = row
  const before = isSeen ? toNumberOrZero(row.waitIssueStoreIn) : 0
  return { materialId, materialSkuId, number: before, price: price || undefined, row, before }
}

function buyEntered(line: PickedRow | NewMaterialLine, places: Places) {
  const { newPrice } = line
  const isSame = 'row' in line && line.number === line.before
  if (isSame && newPrice === undefined) return line.row
  const row = 'row' in line ? { ...line.row } : addedRow(line)
  if (!isSame) buyAtRate(row, line.number, places)
  if (newPrice !== undefined) follow(Object.assign(row, { price: newPrice }), 'price', places)
  return row
}

/**
 * The rows with what somebody has entered of all materials, or of one. What production orders need stays, also when
 * nothing of it is bought.
 */
export function withEntered(
  rows: readonly PurchaseRow[],
  entered: readonly (PickedRow | NewMaterialLine)[],
  places: Places,
  materialId?: number,
) {
  const others = rows.filter(row => materialId !== undefined && row.materialId !== materialId)
  const own = entered.map(line => buyEntered(line, places))
  return inOrder([...others, ...own.filter(row => row.waitIssueStoreIn || row.need)])
}
