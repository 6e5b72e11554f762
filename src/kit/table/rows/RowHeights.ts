/** How high the rows are: as measured, and for rows not seen yet as high as the others on average. */
export class RowHeights {
  private readonly known: number[] = []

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

  /** Answers whether this is news. */
  learn(first: number, heights: number[]) {
    const isNews = heights.some((height, index) => Math.abs(height - this.of(first + index)) > 0.1)
    heights.forEach((height, index) => (this.known[first + index] = height))
    if (isNews) {
      const seen = Object.values(this.known)
      this.typical = seen.reduce((sum, height) => sum + height, 0) / seen.length
    }
    return isNews
  }
}
