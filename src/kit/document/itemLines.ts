/** A material or style of a document, and what it says of each of its colours. */
export interface LineGroup<Line> {
  key: number
  name: string
  sn?: string
  picture?: string
  /** After its number. */
  note?: string
  lines: readonly Line[]
}

export interface LineColumn<Line> {
  title: string
  of: (line: Line) => string | number | undefined
  /** For long codes. */
  small?: boolean
  danger?: boolean
}

/** The quantity that the user enters. */
export interface LineEntry<Line> {
  title: string
  of: (line: Line) => number
  enter: (line: Line, number: number) => void
  /** Decimals. */
  places?: number
  /** What is left empty is as it was again, not 0. */
  keepsEmptied?: boolean
}
