import { accAdd } from './decimals'

interface OfMaterial {
  materialId: number
}

/** The lines of a document with these of one material, in the place of what it had; a new material comes last. */
export function withMaterial<Line extends OfMaterial, Own extends OfMaterial>(
  lines: readonly Line[],
  materialId: number,
  own: readonly Own[],
): (Line | Own)[] {
  const first = lines.findIndex(line => line.materialId === materialId)
  if (first < 0) return [...lines, ...own]
  const others = lines.slice(first).filter(line => line.materialId !== materialId)
  return [...lines.slice(0, first), ...own, ...others]
}

/** One more of a SKU that was scanned; a new one stands behind the others of its material. */
export function withOneMore<
  Line extends OfMaterial & { materialSkuId: number; number: number },
  Sku extends OfMaterial & { id: number; price?: number },
>(lines: readonly Line[], sku: Sku) {
  const { id: materialSkuId, materialId, price } = sku
  const isThere = lines.some(line => line.materialSkuId === materialSkuId)
  if (!isThere) {
    const own = lines.filter(line => line.materialId === materialId)
    return withMaterial(lines, materialId, [...own, { materialId, materialSkuId, price, number: 1, sku }])
  }
  return lines.map(line =>
    line.materialSkuId === materialSkuId ? { ...line, number: accAdd(line.number, 1) } : line,
  )
}
