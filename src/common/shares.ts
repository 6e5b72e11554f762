/**
 * A whole total in whole parts: each its share rounded, at most what is left; the last takes the rest. Pieces cannot
 * be cut, and none may be lost or invented.
 */
export function wholeShares(total: number, shares: readonly number[]) {
  let rest = total
  return shares.map((share, index) => {
    const part = index === shares.length - 1 ? rest : Math.min(Math.round(share), rest)
    rest -= part
    return part
  })
}
