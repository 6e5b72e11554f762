import type { MaterialLine, NewMaterialLine, PickedMaterialSku } from '@/areas/material'
import { accAdd } from '@/common/decimals'

type Changed<Line> = readonly (Line | NewMaterialLine)[]

/** The lines with what there is to be of one material, in its place; a new material comes last. */
export function withMaterial<Line extends MaterialLine>(
  lines: readonly Line[],
  materialId: number,
  entered: Changed<Line>,
): Changed<Line> {
  const own = entered.filter(({ number }) => number)
  const place = lines.findIndex(line => line.materialId === materialId)
  if (place < 0) return [...lines, ...own]
  const others = (line: Line) => line.materialId !== materialId
  return [...lines.slice(0, place), ...own, ...lines.slice(place).filter(others)]
}

/** One more of a SKU that was scanned; lines that still wait for their quantity stay. */
export function withOneMore<Line extends MaterialLine>(
  lines: readonly Line[],
  sku: PickedMaterialSku,
): Changed<Line> {
  const { id: materialSkuId, materialId, price } = sku
  if (lines.some(line => line.materialSkuId === materialSkuId))
    return lines.map(line =>
      line.materialSkuId === materialSkuId ? { ...line, number: accAdd(line.number, 1) } : line,
    )
  const added = { materialId, materialSkuId, price, number: 1, sku }
  const last = lines.findLast(line => line.materialId === materialId)
  return last ? lines.flatMap(line => (line === last ? [line, added] : [line])) : [...lines, added]
}
