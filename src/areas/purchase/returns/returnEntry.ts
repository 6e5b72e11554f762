import type { MaterialLine, NewMaterialLine, PickedMaterialSku } from '@/areas/material'
import { accAdd } from '@/common/decimals'
import { addedLine, follow, type ReturnLine } from './purchaseReturnLines'

/** Pickers know one quantity and one price of a line. */
export interface EntryLine extends MaterialLine {
  line: ReturnLine
}
export const entryLines = (lines: readonly ReturnLine[]): EntryLine[] =>
  lines.map(line => ({
    materialId: line.materialId,
    materialSkuId: line.materialSkuId,
    number: line.quantity || 0,
    price: line.basePrice || 0,
    line,
  }))

const sameAs = (lines: readonly ReturnLine[], { materialSkuId }: MaterialLine) =>
  lines.find(line => line.materialSkuId === materialSkuId)

function withQuantity(line: ReturnLine, quantity: number) {
  const changed = { ...line, quantity }
  if (quantity !== line.quantity) follow(changed, 'quantity')
  return changed
}

/** Somebody may have changed the price with the quantity. */
function changedLine({ line, number, price }: EntryLine) {
  const changed = withQuantity(line, number)
  if (price === undefined || price === (line.basePrice || 0)) return changed
  changed.basePrice = price
  follow(changed, 'basePrice')
  return changed
}

/** Picked or scanned. A SKU of the linked purchase goes back on the terms of that, unless somebody has set a price. */
export function pickedLine(entered: EntryLine | NewMaterialLine, bought: readonly ReturnLine[]) {
  if ('line' in entered) return changedLine(entered)
  const line = sameAs(bought, entered)
  if (line) return changedLine({ ...entered, line, price: entered.newPrice })
  const added = addedLine(entered)
  // The supplier's price is that of the record until then.
  if (entered.newPrice !== undefined) follow(added, 'basePrice')
  return added
}

/** In the order of entry, without what came down to 0. */
export const pickedLines = (
  entered: readonly (EntryLine | NewMaterialLine)[],
  bought: readonly ReturnLine[],
) => entered.filter(({ number }) => number).map(line => pickedLine(line, bought))

/** One more of a SKU that was scanned. */
export const withOneMore = (
  lines: readonly ReturnLine[],
  sku: PickedMaterialSku,
  bought: readonly ReturnLine[],
) =>
  lines.some(({ materialSkuId }) => materialSkuId === sku.id)
    ? lines.map(line =>
        line.materialSkuId === sku.id ? withQuantity(line, accAdd(line.quantity || 0, 1)) : line,
      )
    : [
        ...lines,
        pickedLine(
          { materialId: sku.materialId, materialSkuId: sku.id, number: 1, price: sku.price, sku },
          bought,
        ),
      ]
