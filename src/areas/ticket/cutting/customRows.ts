import type { OrderSku } from '@/areas/production'
import { accMul } from '@/common/decimals'
import type { CutRow } from './numbering'

/** Pieces of one colour and size in bundles of one size; other bundle sizes stand in rows of their own. */
export interface CustomRow extends CutRow {
  rowSumTotal: number
}

/** The rows with so many bundles more of each of these SKUs. */
export function withBundles(
  rows: readonly CustomRow[],
  skus: readonly OrderSku[],
  number: number,
  bundles: number,
): CustomRow[] {
  const next = [...rows]
  for (const { skuId, goodsId, colorId, colorName = '', sizeId, sizeName = '' } of skus) {
    const index = next.findIndex(row => row.skuId === skuId && row.number === number)
    const bundleNumber = bundles + (next[index]?.bundleNumber ?? 0)
    const named = { skuId, goodsId, colorId, colorName, sizeId, sizeName, number, bundleNumber }
    const row = {
      ...named,
      rowSumTotal: accMul(bundleNumber, number),
    }
    if (index < 0) next.push(row)
    else next[index] = row
  }
  return next
}
