/** How high the rows are: as measured, and for rows not seen yet as high as the others on average. */
export class RowHeights {
  private readonly known: number[] = []
  private enough = 0

  constructor(private typical: number) {}

  private of(index: number) {
    return this.known[index] ?? this.typical
  }

  /** Height of the rows from `first` up to `end`, which does not count. */
  between(first: number, end: number) {
    let height = 0
    for (let index = first; index < end; index++) height += this.of(index)
    return height
  }

  /** The row at a distance from the top of the first one; beyond either end, the one at that end. */
  at(distance: number, count: number) {
    let index = 0
    let rest = distance - this.of(0)
    while (rest >= 0 && index < count - 1) rest -= this.of(++index)
    return index
  }

  /** Answers whether rows not seen yet are now taken to be higher or lower. */
  learn(first: number, heights: number[]) {
    const isNews = heights.some((height, index) => Math.abs(height - this.of(first + index)) > 0.1)
    heights.forEach((height, index) => (this.known[first + index] = height))
    // A better guess moves all that follows: it is worth that only after twice as many rows.
    if (!isNews || this.known.length < this.enough) return false
    this.enough = 2 * this.known.length
    const seen = Object.values(this.known)
    this.typical = seen.reduce((sum, height) => sum + height, 0) / seen.length
    return true
  }
}
