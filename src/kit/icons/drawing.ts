/**
 * An icon is the inside of an SVG of 24 × 24, drawn with a round line in the text's colour.
 * A shape is drawn once and shown as a line or solid; its details are then lines in the colour of the ground.
 */
export type Shape = readonly [body: string, details?: string]

export const line = ([body, details = '']: Shape) => `<path d="${body}${details}"/>`

export const solid = ([body, details]: Shape) =>
  `<path fill="currentColor" d="${body}"/>` +
  (details ? `<path style="stroke:var(--icon-ground,#fff)" d="${details}"/>` : '')

export const disc = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`

export const box = (x: number, y: number, width: number, height: number, r = 1) => {
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`
  const [w, h] = [width - 2 * r, height - 2 * r]
  return `M${x + r} ${y}h${w}${corner(r, r)}v${h}${corner(-r, r)}h${-w}${corner(-r, -r)}v${-h}${corner(r, -r)}z`
}
