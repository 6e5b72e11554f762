import type { OrderSku } from '@/areas/production'
import type { CutRow } from './numbering'

/** The rows with so many bundles more of each of these SKUs; bundles of other sizes stand in rows of their own. */
export function withBundles(
  rows: readonly CutRow[],
  skus: readonly OrderSku[],
  number: number,
  bundles: number,
): CutRow[] {
  const next = [...rows]
  for (const { skuId, goodsId, colorId, colorName = '', sizeId, sizeName = '' } of skus) {
    const index = next.findIndex(row => row.skuId === skuId && row.number === number)
    const bundleNumber = bundles + (next[index]?.bundleNumber ?? 0)
    const row = { skuId, goodsId, colorId, colorName, sizeId, sizeName, number, bundleNumber }
    if (index < 0) next.push(row)
    else next[index] = row
  }
  return next
}
