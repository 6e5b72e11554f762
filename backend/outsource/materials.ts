import type { MaterialPieces } from '@/areas/outsource/outward'
import { materialRecords } from '../books/books'
import { nextSn } from '../books/Documents'

const moved = (materials: readonly MaterialPieces[]) =>
  materials.filter(({ number }) => number > 0).map(({ materialSkuId: skuId, number }) => ({ skuId, number }))

/** Material leaves with the work; gives the number of its picking, if there is any. */
export function take(from: number, materials: readonly MaterialPieces[]) {
  const lines = moved(materials)
  if (!lines.length || !from) return
  const businessSn = nextSn('LL')
  materialRecords.submit({ businessSn, businessItem: 3, from, lines })
  return businessSn
}

/** What is left of it comes back. */
export function bringBack(into: number, materials: readonly MaterialPieces[]) {
  const lines = moved(materials)
  if (!lines.length || !into) return
  const businessSn = nextSn('TL')
  materialRecords.submit({ businessSn, businessItem: 7, into, lines })
  return businessSn
}

/** Takes a picking or its return back. */
export function giveBack(sn: string | undefined) {
  if (sn) materialRecords.revokeSource(sn)
}
