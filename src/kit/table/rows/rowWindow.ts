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
  /** Whether a spanning cell keeps the row from being the first one. */
  isJoined(index: number): boolean
}

/** The rows to draw around those in view. */
export function rowsAround(inView: RowRange, { count, buffer, atLeast, isJoined }: Surroundings): RowRange {
  let first = Math.max(0, Math.min(inView.first - buffer, count - atLeast))
  while (first > 0 && isJoined(first)) first--
  return { first, end: Math.min(count, Math.max(inView.end + buffer, first + atLeast)) }
}

/** Whether the rows drawn reach far enough beyond those in view. To draw several at once is cheaper than one by one. */
export function areEnough(drawn: RowRange, inView: RowRange, { count, buffer }: Surroundings) {
  const spare = Math.ceil(buffer / 2)
  const isAbove = drawn.first === 0 || drawn.first <= inView.first - spare
  return isAbove && (drawn.end === count || (drawn.end < count && drawn.end >= inView.end + spare))
}
