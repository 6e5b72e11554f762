const MOST = 999_999

/** What can be typed as a quantity: into a field or a column, and into a table by colour and size. */
export const PIECES = { places: 2, max: MOST }
export const SKU_PIECES = {
  places: PIECES.places,
  pipeEditFn: (text: string) => (Number(text) > MOST ? MOST : text),
}
