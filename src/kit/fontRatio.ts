function readFontRatio(): number {
  try {
    const { size } = JSON.parse(localStorage.getItem('FontSizeItem') ?? '{}')
    return size > 0 && Number.isFinite(Number(size)) ? Number(size) : 1
  } catch {
    return 1
  }
}

/** How much larger than designed the user reads texts; a new choice holds from the next start. */
export const fontRatio = readFontRatio()
