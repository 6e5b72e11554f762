/**
 * Groups flat lines by colour and size in a single pass, relying on maps to keep the order of
 * insertion. Missing ids are gathered under 0, and the first name seen for an id stays.
 */
interface Line {
  colorId?: number
  colorName?: string
  sizeId?: number
  sizeName?: string
}

export interface PivotColor<Of> {
  id: number
  name: string
  lines: Of[]
  bySize: Map<number, Of>
}

export interface SizePivot<Of> {
  sizes: { id: number; name: string }[]
  colors: PivotColor<Of>[]
}

/** Lines by colour, and within it by size, both in the order in which they first come. */
export function pivotBySize<Of extends Line>(lines: readonly Of[]): SizePivot<Of> {
  const sizes = new Map<number, string>()
  const colors = new Map<number, PivotColor<Of>>()
  for (const line of lines) {
    const { colorId = 0, colorName = '', sizeId = 0, sizeName = '' } = line
    if (!sizes.has(sizeId)) sizes.set(sizeId, sizeName)
    const color = colors.get(colorId) ?? {
      id: colorId,
      name: colorName,
      lines: [],
      bySize: new Map<number, Of>(),
    }
    color.lines.push(line)
    // A second line of the same colour and size replaces the first here, while `lines` keeps both.
    color.bySize.set(sizeId, line)
    colors.set(colorId, color)
  }
  return { sizes: Array.from(sizes, ([id, name]) => ({ id, name })), colors: [...colors.values()] }
}
