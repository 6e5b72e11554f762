/**
 * Where the pages of a long picture begin, each at most `pageHeight` below the one before. Blocks are told
 * from top to bottom.
 */
export function createPageStarts(pageHeight: number) {
  const starts = [0]
  const last = () => starts.at(-1) ?? 0
  return {
    /** A block that may be cut. */
    pass(top: number) {
      while (top - last() > pageHeight) starts.push(last() + pageHeight)
    },
    /** A block that opens a page rather than being cut, unless it is longer than one. */
    keepTogether(top: number, height: number) {
      this.pass(top)
      if (top + height - last() > pageHeight && top !== last()) starts.push(top)
    },
    finish(height: number) {
      this.pass(height)
      return starts
    },
  }
}
