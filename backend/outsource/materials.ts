import type { MaterialPieces } from '@/areas/outsource/outward'
import { makePicking, revokeBrought } from '../material-docs/pickings'

/** Material leaves with the work, or comes back, if there is any; gives the number of the picking or its return. */
function move(
  type: 'LL' | 'TL',
  businessSn: string,
  storehouseId: number,
  materials: readonly MaterialPieces[],
) {
  const lines = materials.flatMap(({ materialSkuId: skuId, number }) => (number > 0 ? { skuId, number } : []))
  return lines.length && storehouseId ? makePicking({ type, businessSn, storehouseId, lines }) : undefined
}

export const take = (produceOrdersSn: string, from: number, materials: readonly MaterialPieces[]) =>
  move('LL', produceOrdersSn, from, materials)

/** What is left of a picking. */
export const bringBack = (pickSn = '', into: number, materials: readonly MaterialPieces[]) =>
  move('TL', pickSn, into, materials)

/** The picking or return goes with the work that brought it. */
export function giveBack(sn: string | undefined) {
  if (sn) revokeBrought(sn)
}
