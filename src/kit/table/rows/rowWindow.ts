export interface RowRange {
  first: number
  /** The row after the last one. */
  end: number
}

interface Surroundings {
  count: number
  /** Rows kept ready on either side. */
  buffer: number
  /** At least as many rows, so that each one that leaves hands its place to one that enters. */
  atLeast: number
  /** Whether a spanning cell joins the row to the one before it. */
  isJoined(index: number): boolean
}

/** The rows to draw around those in view. */
export function rowsAround(inView: RowRange, { count, buffer, atLeast, isJoined }: Surroundings): RowRange {
  let first = Math.max(0, Math.min(inView.first - buffer, count - atLeast))
  while (first > 0 && isJoined(first)) first--
  let end = Math.min(count, Math.max(inView.end + buffer, first + atLeast))
  while (end < count && isJoined(end)) end++
  return { first, end }
}
